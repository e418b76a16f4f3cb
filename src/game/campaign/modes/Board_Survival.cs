/*
 * Shows the three rules of the survival mode and leads either into a run or to the tournament.
 * OnEnable prepares the lobby for this mode, and Play starts without a further question. The
 * tournament button goes through a sign-in first, with signingIn passed along as its cover.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Campaign;

/// <summary>The last screen before a run without an end.</summary>
[Board(BoardID.BoardEndless)]
public sealed class Board_Survival : RunLobby
{
    public static BoardID backBoard = BoardID.BoardMaps;

    WaitCover signingIn = null!;

    protected override BoardID Id => BoardID.BoardEndless;

    public override void OnEnable() => Prepare(PlayMode.Survival);

    public override void OnPressedButtonBack() => Open(backBoard);
    public override void OnPressedButtonPlay() => ThrowGetStrongest();

    /// <summary>
    /// The tournament opens only from the callback, once signing in has succeeded; otherwise the
    /// player stays here and sees a message.
    /// </summary>
    void OnPressedButtonTournament() => AccountPrompts.SignIn(signingIn, isIn =>
    {
        if (isIn)
            Open(BoardID.BoardTournament);
        else
            FloatingText.Show("Cannot sign in service");
    });

    protected override void Layout()
    {
        Object.World("asteroids");
        Object.Title(0, 7.6f, "txt_survival", 8);
        Object.Picture(0, 3.6f, "modes/survival");

        var panel = Object.Panel(0, -2, 10.1f, 5);
        ReadOnlySpan<(string Icon, string Text)> rules =
            [("menu/survival", "txt_survival_waves"), ("menu/speed", "txt_survival_harder"), ("menu/coin", "txt_survival_coins")];
        for (var i = 0; i < rules.Length; i++)
        {
            // Three rows land at 1.35, 0 and -1.35. A fourth would fall at -2.7, below the panel's
            // edge at -2.5.
            var row = panel.Inset(0, 1.35f * (1 - i), 9.4f, 1.2f);
            row.Icon(-4, 0, rules[i].Icon, 0.85f);
            row.Body(-3.2f, 0, rules[i].Text, 4, 7.5f);
        }
        LayoutButtons();
        var foot = Object.Edge(Anchor.Bottom);
        foot.Button(-0.55f, -8.55f, 3.4f, 1.15f, Look.Blue, "txt_tournament", OnPressedButtonTournament, "menu/trophy", size: 4);
        // Made last so that it lies above the rest of the board.
        signingIn = Object.Part<WaitCover>(0, 0);
    }

    [ProcessReset]
    static void ResetStatics() => backBoard = BoardID.BoardMaps;
}
