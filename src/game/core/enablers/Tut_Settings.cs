namespace Quorvane.Core;

/// <summary>Shows a highlight each time its object is shown.</summary>
public sealed class Tut_Settings : Component
{
    public SceneObject focusEffect = null!;

    public override void OnEnable() => focusEffect.SetActive(true);
}
