namespace Quorvane.Combat;

/// <summary>A bolt, one unit long to the right, that is stretched between two moving things until its clip ends.</summary>
public sealed class LightningPlayer4 : Component
{
    Action? callBack;
    SceneObject? start, target;

    public void Attack(SceneObject start, SceneObject target, Action? callBack)
    {
        (this.start, this.target, this.callBack) = (start, target, callBack);
        Connect();
    }

    public void Connect()
    {
        if (!Exists(start) || !Exists(target))
            return;
        var way = (target!.Position - start!.Position).XY();
        Object.Place(start.Position, Maths.AngleOf(way));
        Scale = new Vector2(way.Length(), 1);
    }

    public override void OnFrame() => Connect();

    public void OnEndAnimation()
    {
        callBack?.Invoke();
        SetActive(false);
    }
}
