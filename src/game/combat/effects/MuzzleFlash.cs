namespace Quorvane.Combat;

/// <summary>The short light at a barrel that has just fired. It sits on the barrel and moves with it.</summary>
public sealed class MuzzleFlash : Component
{
    const float Bright = 2 / 60f, Gone = 4 / 60f;

    static readonly Color ally = Color.Hex("5CE3FF"), enemy = Color.Hex("FFB36A");

    Sprite? light;
    float age = Gone;

    /// <summary>Lights a barrel up; the first time it gets its light.</summary>
    public static void Show(SceneObject barrel, BulletForceType force)
    {
        if (!Host.HasPicture)
            return;
        var flash = barrel.Get<MuzzleFlash>() ?? barrel.Add<MuzzleFlash>();
        flash.light ??= flash.MakeLight();
        flash.light.Color = force == BulletForceType.Ally ? ally : enemy;
        flash.age = 0;
        flash.Draw(flash.light);
    }

    public override void OnFrame()
    {
        if (light == null || age >= Gone)
            return;
        age += Time.Delta;
        Draw(light);
    }

    void Draw(Sprite light) => light.Scale = new Vector2(age >= Gone ? 0 : age < Bright ? 0.6f : 0.35f);

    Sprite MakeLight()
    {
        var made = new SceneObject("flash", Object).Add<Sprite>();
        made.Art = Assets.Get<Art>("effects/star");
        made.Glow = 1;
        made.Order = 2;
        return made;
    }
}
