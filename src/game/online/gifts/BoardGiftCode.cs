/*
 * Redeems a typed code through a chain of callbacks: GetGiftCode checks the text and signs in,
 * OnAnswer judges the downloaded record, Redeem asks the server for a place, and Grant pays out
 * and hides the popup. The saved note tells an account that is listed but unpaid from one that has
 * been paid. It must therefore be stored before the place is requested, and go when the reward is
 * paid.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>
/// Takes a gift code and grants it, once an account. Before it takes its place on the code the game notes that in the profile:
/// should the answer get lost, the next try finds the place and the note, and grants then.
/// </summary>
public sealed class BoardGiftCode : Popup
{
    const string NotAvailable = "Gift code is not available.", Expired = "Gift code has expired.", Failed = "Have something errors. Please try again!";

    TextField giftCodeInput = null!;
    Label textNotice = null!;
    WaitCover loadingObj = null!;
    /// <summary>
    /// The text as typed; GetGiftCode trims it for its check, and GiftCode.Get trims it again for
    /// the path.
    /// </summary>
    string codeId = "";

    static string id => ServiceManager.user.id;

    public override void OnEnable()
    {
        base.OnEnable();
        giftCodeInput.Text = codeId = "";
        Say("Please input your gift code...", Palette.Soft);
    }

    public void OnChangeText(string text) => codeId = text;

    public void GetGiftCode()
    {
        // The button and the field's submit both lead here, so a second press during a request, or
        // while the popup leaves, must start nothing.
        if (loadingObj.IsWaiting || IsLeaving)
            return;
        giftCodeInput.Blur();
        if (!GiftCode.IsCode(codeId.Trim()) || !FirebaseDatabaseManager.CanActive())
        {
            Say(NotAvailable);
            return;
        }
        AccountPrompts.SignIn(loadingObj, isIn =>
        {
            if (isIn)
                GiftCode.Get(codeId, loadingObj.For<GiftCodeStruct?>(OnAnswer));
            else
                Say(Failed);
        });
    }

    public void HandleAction(string action)
    {
        // "BonusGems:50;BonusGold:1000" pays 50 gems, then 1000 gold. The else branch stands for
        // BonusGold only while GiftCodeAction has two values; a third needs its own branch.
        foreach (var (kind, amount) in GiftCode.Grants(action))
            if (kind == GiftCodeAction.BonusGems)
                ActionGems(amount);
            else
                ActionGold(amount);
        AudioManager.PlayOneShot(AllClipName.Sfx_Star);
        Hide();
    }

    void OnAnswer(GiftCodeStruct? record)
    {
        // An action that grants nothing is turned away here, before it can use up a place.
        if (record == null || !GiftCode.Grants(record.action).Any())
        {
            Say(NotAvailable);
            return;
        }
        var note = $"{GiftCode.NoteStem}{OnlineServer.Name} {id} {record.idCode}";
        if (!record.listReceived.ContainsKey(id))
            StartRoutine(Redeem(record, note));
        else if (Store.Has(note))
            Grant(record, note);
        else
            Say("You have already received!");
    }

    IEnumerable<Wait> Redeem(GiftCodeStruct record, string note)
    {
        // A player who isn't listed sees no receivers, so Count is 0 and the code has expired once
        // max, the places left, is 0. A note from an earlier try is then void, because that try
        // won no place.
        if (record.listReceived.Count >= record.max)
        {
            Store.Delete(note);
            Say(Expired);
            yield break;
        }
        Store.Set(note, 1);
        Store.Flush();
        var inserted = loadingObj.For<Refusal?>(refusal =>
        {
            if (refusal == null)
                Grant(record, note);
            else
                Say(refusal == Refusal.Full ? Expired : Failed);
        });
        // The note goes to the disk at the end of this frame.
        yield return Wait.Frame;
        GiftCode.InsertId(record.idCode, id, refusal =>
        {
            // Only a write without an answer may have happened all the same.
            if (refusal is not (null or Refusal.Unavailable))
                Store.Delete(note);
            // Runs after the note is settled: on success it is still stored, and Grant removes it.
            inserted(refusal);
        });
    }

    void Grant(GiftCodeStruct record, string note)
    {
        // Removing the note and raising the balances both come before the one Flush, with no wait
        // between them.
        Store.Delete(note);
        HandleAction(record.action);
        Store.Flush();
    }

    void ActionGems(int value)
    {
        GameDatas.Gems = Plus(GameDatas.Gems, value);
        Announce(TypeResource.Gems, TypeEfxGcoinExp.Gem);
    }

    void ActionGold(int value)
    {
        GameDatas.Coins = Plus(GameDatas.Coins, value);
        Announce(TypeResource.Coins, TypeEfxGcoinExp.Gcoin);
    }

    /// <summary>
    /// Adds as long, so the sum can't wrap: 2147483600 + 100 gives 2147483647, the cap, and not a
    /// negative number.
    /// </summary>
    static int Plus(long held, int more) => (int)Math.Min(held + more, int.MaxValue);

    void Announce(TypeResource resource, TypeEfxGcoinExp flight)
    {
        this.PostEvent(EventID.GRUpdate, resource);
        Sub_EfxGcoinExp.CallEffectStatic(flight, Position);
    }

    void Say(string text, Color? color = null)
    {
        textNotice.Text = text;
        textNotice.Style = TextStyles.Body with { Color = color ?? Palette.Warning };
        // Gives back the focus that GetGiftCode took away, so the player can correct the code at
        // once.
        giftCodeInput.Focus();
    }

    protected override void Layout(SceneObject window)
    {
        window.CrestedPanel(7.6f, "menu/gift", "txt_giftcode");
        // Lengths.Key is also the longest text that GiftCode.IsCode accepts.
        giftCodeInput = window.TextField(0, 0.25f, 7.4f, 1.4f, "txt_giftcode_hint", Lengths.Key, 5.6f);
        giftCodeInput.onChange = OnChangeText;
        giftCodeInput.onSubmit = _ => GetGiftCode();
        giftCodeInput.onEscape = OnPressedButtonExit;
        textNotice = window.Body(0, -1.2f, "", 3.8f, 7.4f, Align.Centre);
        window.Button(-1.95f, -2.7f, 3.6f, 1.2f, Look.Blue, "txt_close", OnPressedButtonExit);
        window.Button(1.95f, -2.7f, 3.6f, 1.2f, Look.Gold, "txt_redeem", GetGiftCode);
        loadingObj = Object.Part<WaitCover>(0, 0);
    }
}
