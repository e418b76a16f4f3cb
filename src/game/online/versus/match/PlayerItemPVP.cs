using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>A member's line in the ranking during the battle. It belongs to that member for the whole match and glides to its rank.</summary>
public sealed class PlayerItemPVP : RankRow
{
    public const float Width = 3.8f, Pitch = 0.54f;

    const float Height = 0.48f, Glide = 3, TextSize = 2.7f;

    /// <summary>The member in it; null while it is free.</summary>
    public string? id;

    [Plays("Show")] Animator animator = null!;
    SpeechBubble bubble = null!;

    protected override float NameWidth => 1.8f;

    Vector3 Place => new(0, -Pitch * Object.SiblingIndex, 0);

    public override void Setup(PlayerScore playerScore, int rank)
    {
        base.Setup(playerScore, rank);
        Object.SiblingIndex = rank - 1;
        if (id == null)
            LocalPosition = Place;
        id = playerScore.playerId;
        rankText.Color = rank == 1 ? Palette.Gold : Palette.Heading;
        rankText.SetActive(playerScore.isLife);
        playerNameText.Color = scoreText.Color = playerScore.isLife ? Color.White : Palette.Disabled;
    }

    public void Show() => animator.Trigger("Show");
    public void ShowMessage(string message) => bubble.ShowMessage(message);

    public override void OnFrame() => LocalPosition = Maths.MoveTowards(LocalPosition, Place, Glide * Time.RealDelta);

    protected override void Layout()
    {
        // The battle's camera draws it, so that everything that flies passes over it.
        Object.Layer = Layer.Default;
        var body = Rigs.Build("standing", Object).Node("body");
        animator = Get<Animator>()!;
        animator.RealTime = true;
        body.Sliced(0, 0, Width, Height, "ui/plate");
        var light = body.Sliced(0, 0, Width, Height, "ui/bar-fill");
        light.Color = Color.Hex("22A6EE70");
        mineObj = light.Object;
        rankText = body.Number(-1.56f, 0, "", TextSize);
        deadObj = body.Icon(-1.56f, 0, "menu/flag", 0.34f).Object;
        playerNameText = body.Body(-1.2f, 0, "", TextSize);
        scoreText = body.Number(Width / 2 - 0.14f, 0, "", 3, align: Align.Right);
        bubble = Make<SpeechBubble>(Object, root => (root.Layer, root.LocalPosition) = (Layer.Default, new Vector3(-Width / 2 - 0.05f, 0, 0)));
        bubble.sideways = true;
    }
}
