namespace Quorvane.Core;

/// <summary>Scales its object by how tall the screen is for its width.</summary>
public sealed class BoundMultiScreen : Component
{
    public float ratioDefault = 1;
    public bool scaleX, scaleY;

    public override void OnCreate()
    {
        var factor = ratioDefault * Screen.Height / Screen.Width;
        Scale *= new Vector2(scaleX ? factor : 1, scaleY ? factor : 1);
    }
}
