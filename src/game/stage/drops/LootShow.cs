namespace Quorvane.Stage;

/// <summary>How a pick-up looks: it hops up when it flies out of something, and coins turn.</summary>
public sealed class LootShow : Component
{
    const float HopHeight = 0.6f, Rising = 0.2f, Sinking = 0.35f, TurnTime = 40 / 60f;

    public Item_Movement motion = null!;
    public SceneObject hopping = null!, face = null!;

    float age, turn;

    public override void OnEnable()
    {
        age = motion.isBurst ? 0 : Rising + Sinking;
        // A heap of coins doesn't turn in step.
        turn = (Position.X * 0.37f + Position.Y * 0.61f) % 1;
        Show();
    }

    public override void OnFrame()
    {
        age += Time.Delta;
        turn += Time.Delta / TurnTime;
        Show();
    }

    void Show()
    {
        if (!Host.HasPicture)
            return;
        hopping.LocalPosition = new Vector3(0, HopHeight * Height(), 0);
        if (motion.isCoin)
            face.Scale = new Vector2(0.18f + 0.82f * MathF.Abs(MathF.Cos(turn * MathF.PI)), 1);
    }

    // Fast up and slower down, like something thrown.
    float Height()
    {
        var t = age < Rising ? 1 - age / Rising : (age - Rising) / Sinking;
        return Math.Max(0, 1 - t * t);
    }
}
