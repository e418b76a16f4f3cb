/*
 * Shakes the camera, leaves footprints and halts or frees the map when the walker's clips call its
 * methods. The moments that steer the fight go on through three callbacks, which Boss3_Director
 * fills in its Appear; until then they are null and skipped. Print asks for its effect under the
 * id for which Register adds the template.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>The steps of the walker: the ground shakes and keeps its prints, and stands still while it sets its feet.</summary>
public sealed class Boss3_FootEvent : Component
{
    const int Footprint = 90012;

    public SceneObject[] posFoot1 = [], posFoot2 = [];
    public Action? onStartMap, onStartWalk, onDefeat;

    public void OnFoot1() => Print(posFoot1);
    public void OnFoot2() => Print(posFoot2);
    public void OnFootAll() => VibrateCamera.ActionVibrateStatic(15, 0.1f);
    public void OnStopMap() => SetMapSpeed(0);

    public void OnStartMap()
    {
        SetMapSpeed(1);
        onStartMap?.Invoke();
    }

    public void OnStartWalk() => onStartWalk?.Invoke();
    public void OnDefeat() => onDefeat?.Invoke();
    public void OnBoomBoom() => AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);

    static void SetMapSpeed(float speed)
    {
        // The factor is 0 from OnStopMap and 1 from OnStartMap. Without a map nothing happens.
        if (Exists(MapController.Instance))
            MapController.Instance!.multipleSpeed = speed;
    }

    static void Print(SceneObject[] points)
    {
        foreach (var point in points)
        {
            VibrateCamera.ActionVibrateStatic(15, 0.05f);
            // Hung on the ground, the print moves with it and not with the foot. It stays
            // unattached if there is no ground.
            if (Effects.Show(Footprint, point.Position) is { } print && MapController.Ground is { } ground)
                print.SetParent(ground);
        }
    }

    [Registers]
    static void Register() => Templates.Add(Footprint, () =>
    {
        var root = new SceneObject("footprint");
        root.Add<ObjectPool>().id = Footprint;
        root.Add<Effect_Timer>().poolType = PoolTypes.Border;
        var print = root.Add<Sprite>();
        (print.Art, print.Size, print.Color) = (Assets.Get<Art>("effects/footprint"), new Vector2(1.5f, 1.6f), Color.White.WithAlpha(0.5f));
        root.Add<GroundShadow>();
        return root;
    });
}
