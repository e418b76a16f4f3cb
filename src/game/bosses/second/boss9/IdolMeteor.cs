/*
 * Registers the template of a rock with its health, picture, glow and hurting circle, and runs the
 * two ways it can end. Each enable hooks the death that shows the burst, and each physics step
 * checks whether the rock is below Bottom and goes back to the pool. Nothing here moves it, so its
 * fall must come from elsewhere.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>A glowing rock that the furnace idol calls down. It bursts when it is shot, and is gone once it is below the picture.</summary>
public sealed class IdolMeteor : Component
{
    const int Id = 80134, Explosion = 91008;
    const float Health = 6000, Bottom = -12, Size = 0.62f;

    Action<SceneObject>? died;

    /// <summary>
    /// The delegate is kept, so enabling it again makes no second one.
    /// </summary>
    public override void OnEnable() => Get<IAlive>()!.SetDieCallback(died ??= OnDied);

    public override void OnPhysics()
    {
        if (Position.Y < Bottom)
            Get<Enemy_Destroy>()!.Pool();
    }

    static void OnDied(SceneObject meteor) => Effects.Show(Explosion, meteor.Position - new Vector3(0, 0, 0.5f));

    [Registers]
    static void Register() => Templates.Add(Id, () =>
    {
        var root = EnemySet.Make("idol meteor", Id);
        root.Get<Enemy_Datas>()!.StartHealthPoint = Health;
        var body = EnemySet.AddBody(root, Assets.Get<Art>("bosses/9/meteor"), Size, 0.7f, Tag.Boss);
        var glow = new SceneObject("glow", body) { Scale = new Vector2(3.4f) }.Add<Sprite>();
        (glow.Art, glow.Color, glow.Glow, glow.Order) = (Assets.Get<Art>("effects/halo"), Color.Hex("FF6A2090"), 1, -1);
        Hazards.AddCircle(new SceneObject("touch", body), 0.5f, Hazards.Rock);
        root.Add<IdolMeteor>();
        return root;
    });
}
