/*
 * Draws one row of the final ranking, with medal, name, state and score. Layout builds the parts
 * and must have run before Setup, which fills them through RankRow and then adds what only this
 * row shows.
 */
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>A member's line in the final ranking.</summary>
public sealed class PlayerItemPVPEndGame : RankRow
{
    public const float Pitch = 1.45f;

    const float Width = 9.4f, Height = 1.3f, NameX = -3.05f, StateY = -0.32f;
    const int Medals = 3;

    [Plays("Enter")] Animator animator = null!;
    SceneObject aliveObj = null!;
    Sprite medal = null!;

    protected override float NameWidth => 5.1f;

    public override void Setup(PlayerScore playerScore, int rank)
    {
        base.Setup(playerScore, rank);
        aliveObj.SetActive(playerScore.isLife);
        // Ranks 1 to 3 get a picture, so rank 2 asks for icons/medals/2; from rank 4 on null is
        // passed instead of a path.
        medal.Show(rank <= Medals ? $"icons/medals/{rank}" : null);
        rankText.Style = TextStyles.Number with { Color = rank <= Medals ? Palette.OnGold : Palette.Soft };
        animator.Trigger("Enter");
    }

    protected override void Layout()
    {
        var body = Rigs.Build("standing", Object).Node("body");
        animator = Get<Animator>()!;
        animator.RealTime = true;
        body.Inset(0, 0, Width, Height);
        var frame = body.Sliced(0, 0, Width + 0.2f, Height + 0.2f, "ui/select");
        frame.Color = Palette.Cyan;
        mineObj = frame.Object;
        medal = body.Icon(-3.9f, -0.02f, "", 1.2f);
        rankText = body.Number(-3.9f, 0.05f, "", 3.8f);
        playerNameText = body.Body(NameX, 0.2f, "", 4.2f);
        // Both states lie at the same spot. RankRow.Setup shows deadObj when isLife is false and
        // Setup here shows aliveObj when it is true, so one is seen at a time.
        deadObj = AddState(body, "menu/flag", "txt_versus_finished", Palette.Caption);
        aliveObj = AddState(body, "menu/ships", "txt_versus_flying", Palette.Good);
        scoreText = body.Number(4.35f, 0, "", 5.6f, 2.1f, Align.Right);
    }

    static SceneObject AddState(SceneObject body, string icon, string text, Color color)
    {
        var state = body.Group(NameX, StateY, text);
        state.Icon(0.17f, 0, icon, 0.34f);
        state.Text(0.45f, 0, text, TextStyles.Caption with { Color = color }, 2.7f, 4, Align.Left);
        return state;
    }
}
