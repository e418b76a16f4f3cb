using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>Small parts that several elements of the display share.</summary>
static class HudParts
{
    /// <summary>A flash of light that plays each time it is switched on.</summary>
    public static SceneObject Flash(this SceneObject parent, params EffectLayer[] layers)
    {
        var flash = parent.Group(0, 0, "Flash");
        flash.Add<EffectShow>().SetLayers(layers);
        flash.SetActive(false);
        return flash;
    }

    /// <summary>A place for a number that jumps when it changes: trigger "Pop", or "Done" at the last change.</summary>
    public static Animator Jumping(this SceneObject parent, float x, float y, out SceneObject body)
    {
        var root = parent.Group(x, y, "Jumping");
        body = Rigs.Build("hud-counter", root).Node("body");
        return root.Get<Animator>()!;
    }
}
