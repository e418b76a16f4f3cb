namespace Quorvane.Core;

/// <summary>The dot of one page; its first child is smaller while another page is shown.</summary>
public sealed class Indicator : Component
{
    const float Resting = 0.75f;

    public Action<int>? action;
    public int index;
    public Sprite bttnRenderer = null!;

    public void SetSelect(bool select, Art? sprite)
    {
        bttnRenderer.Art = sprite;
        Object.Child(0).Scale = new Vector2(select ? 1 : Resting);
    }
}
