/*
 * Builds the maintainer's screen: a status line, a locked notice, and a work area with three
 * tabbed pages. The fields and switches write each change into giftCodeStruct or config, and the
 * buttons' handlers send those records as they stand. Both the notice and the work area begin
 * hidden; OnStart shows one of them when the sign-in has answered, so Layout must have made them
 * by then.
 */
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

// No player sees this screen, so its texts are not translated.
public sealed partial class GiftCodeGUI
{
    /// <summary>
    /// Left comes to -4.6, and three rows from FirstRow down lie at 3, 0.9 and -1.2.
    /// </summary>
    const float Inner = 9.2f, Left = -Inner / 2, FirstRow = 3, RowPitch = 2.1f, ActionY = -6.6f;
    /// <summary>
    /// As many digits as int.MaxValue has, 2147483647. A larger text such as 9999999999 still fits
    /// the field, but Number rejects it and keeps the old value.
    /// </summary>
    const int LongestNumber = 10;

    SceneObject work = null!, locked = null!;
    TextField inputCode = null!, idCode = null!;
    Label status = null!;
    WaitCover loading = null!;

    protected override void Layout()
    {
        Object.World("orbit");
        Object.Title(0, 7.9f, "Gift code tool", 8);
        Object.Caption(0, 7, "Server: " + Markup.Escape(OnlineServer.Name), 3.2f, 10);
        Object.Panel(0, 0.7f, 10.1f, 8.8f);
        status = Object.Inset(0, -4.6f, 10.1f, 1.3f).Body(0, 0, "", 3.8f, Inner, Align.Centre);

        locked = Object.Group(0, 0, "Locked");
        locked.Picture(0, 2.2f, "ui/lock", 2);
        locked.Body(0, -0.3f, $"Start the game with the server's key in {Account.AdministratorKeyVariable}.", 4.2f, 8, Align.Centre);
        locked.SetActive(false);

        work = Object.Group(0, 0, "Work");
        // The order must match the tab names below, because Select compares a tab's number with
        // the index here: 1 is "Look up", which opens first.
        SceneObject[] pages = [LayoutUpload(), LayoutLookUp(), LayoutConfig()];
        work.Tabs(0, 5.9f, 10.3f, 0.9f, Select, "Upload", "Look up", "Configuration").Show(1);
        Select(1);
        work.SetActive(false);
        loading = Object.Part<WaitCover>(0, 0);

        void Select(int page)
        {
            for (var i = 0; i < pages.Length; i++)
                pages[i].SetActive(i == page);
        }
    }

    SceneObject LayoutUpload()
    {
        var page = work.Group(0, 0, "Upload");
        inputCode = Row(page, FirstRow, "Code Id", "", "Letters and digits", Lengths.Key, text => giftCodeStruct.idCode = text.Trim(), 5.4f);
        page.Button(2.8f, FirstRow, 3.6f, 1.1f, Look.Blue, "Generate code", OnPressedButtonGenerate, size: 3.8f);
        Row(page, FirstRow - RowPitch, "Action", "", "BonusGems:50;BonusGold:1000", Lengths.Action, text => giftCodeStruct.action = text);
        // Number keeps the last value that parsed: deleting "50" one character at a time passes
        // "5" and then "", and leaves max at 5.
        Row(page, FirstRow - 2 * RowPitch, "Max", "0", "", LongestNumber, text => giftCodeStruct.max = Number(text, giftCodeStruct.max));
        page.SoftBody(0, -2.75f, "Uploading a code again forgets who has received it.", 3.4f, Inner, Align.Centre);
        page.Button(0, ActionY, 5.6f, 1.5f, Look.Gold, "Upload", OnPressedButtonUpload, size: 6.4f);
        return page;
    }

    SceneObject LayoutLookUp()
    {
        var page = work.Group(0, 0, "Look Up");
        // Needs no change handler, because OnPressedButtonGet reads the field itself.
        idCode = Row(page, FirstRow, "Code Id", "", "Letters and digits", Lengths.Key, null);
        idCode.onSubmit = _ => OnPressedButtonGet();
        page.SoftBody(0, 1.5f, "Takes one place of the code and grants nothing.", 3.4f, Inner, Align.Centre);
        page.Button(0, ActionY, 5.6f, 1.5f, Look.Gold, "Get gift code", OnPressedButtonGet, size: 6.4f);
        return page;
    }

    SceneObject LayoutConfig()
    {
        // Must come before the rows, which show these values and rely on both lists not being
        // null. The page starts from these defaults and not from what is published, so Publish
        // without an edit sends the defaults.
        config.SetupDatas();
        var page = work.Group(0, 0, "Configuration");
        page.Heading(Left, 4.3f, "Backup", 3.6f);
        page.Switch(-1.4f, 4.3f, isOn => config.BackupAvailable = isOn ? 1 : 0).Show(config.BackupAvailable);
        page.Heading(0.6f, 4.3f, "Restore", 3.6f);
        page.Switch(3.8f, 4.3f, isOn => config.RestoreAvailable = isOn ? 1 : 0).Show(config.RestoreAvailable);
        const float first = 2.05f;
        const string list = "38,39, or -1 for all";
        // The two lists below count only for games older than this number: with 20 here, version
        // 39 matches neither list, even for -1; from 40 on it can.
        Row(page, first, $"Latest version code (this game is {GameConfig.versionCode})", $"{config.LastestVersionCode}", "", LongestNumber,
            text => config.LastestVersionCode = Number(text, config.LastestVersionCode));
        Row(page, first - RowPitch, "Must update", config.AllVersionsAreRequiredToUpdate!, list, Lengths.Action,
            text => config.AllVersionsAreRequiredToUpdate = text);
        Row(page, first - 2 * RowPitch, "Are reminded", config.AllVersionsAreRemindedToUpdate!, list, Lengths.Action,
            text => config.AllVersionsAreRemindedToUpdate = text);
        page.Button(0, ActionY, 5.6f, 1.5f, Look.Gold, "Publish", OnPressedButtonPublish, size: 6.4f);
        return page;
    }

    /// <summary>
    /// Aligns each field's left edge with Left, whatever its width: a width of 5.4 puts the centre
    /// at -1.9 and the right edge at 0.8, which leaves room for the "Generate code" button from 1.0
    /// to 4.6.
    /// </summary>
    static TextField Row(SceneObject page, float y, string name, string text, string hint, int maxLength, Action<string>? change, float width = Inner)
    {
        page.Heading(Left, y + 0.95f, name, 3.6f);
        // The text is assigned before the handler, so filling the field doesn't report a change.
        var field = page.TextField(Left + width / 2, y, width, 1.1f, hint, maxLength);
        (field.Text, field.onChange) = (text, change);
        return field;
    }
}
