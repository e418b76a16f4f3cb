namespace Quorvane.Shell;

/// <summary>Goes where another object goes, along the chosen axes only a share of the way: it seems further off.</summary>
public sealed class Follow_Transform : Component
{
    public SceneObject target = null!;
    public float ratio = 0.5f;
    public bool vertical = true, horizontal;

    public override void OnFrame() => LocalPosition = target.LocalPosition * new Vector3(horizontal ? ratio : 1, vertical ? ratio : 1, 1);
}
