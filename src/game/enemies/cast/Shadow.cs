namespace Quorvane.Enemies;

/// <summary>The shadow of a flying machine on the ground below; none where there is no ground.</summary>
public sealed class Shadow : Component
{
    const float Size = 0.9f, Alpha = 0.34f;

    static readonly Vector3 offset = new(0.46f, -0.7f, 0);

    SceneObject body = null!;
    Sprite picture = null!;

    /// <summary>Adds a shadow of the body's picture to an enemy that is being built.</summary>
    public static void Cast(SceneObject root, SceneObject body)
    {
        var on = new SceneObject("shadow", root) { LocalPosition = offset, Scale = body.Scale * Size, Layer = Layer.Default };
        on.Add<SortGroup>().Order = -1;
        var shadow = on.Add<Shadow>();
        shadow.body = body;
        shadow.picture = on.Add<Sprite>();
        shadow.picture.Art = body.Get<Sprite>()!.Art;
        shadow.picture.Color = Color.Black.WithAlpha(Alpha);
    }

    public override void OnEnable() => picture.Enabled = MapController.HasGround;
    public override void OnLate() => Angle = body.Angle;
}
