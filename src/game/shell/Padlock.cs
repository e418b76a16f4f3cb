using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Keeps a button closed and says what opens it.</summary>
public sealed class Padlock : Component
{
    const float Size = 0.52f;

    ButtonEvents button = null!;
    Action? click;
    Sprite? picture;
    string reason = "";

    public bool IsClosed { get; private set; }

    /// <summary>Where the padlock hangs, seen from the middle of the button; its upper right corner unless set.</summary>
    public Vector2? Place { get; set; }

    public void MoveTo(Vector2 place)
    {
        Place = place;
        picture?.LocalPosition = place.WithZ();
    }

    internal void Close(ButtonEvents on, string why)
    {
        reason = why;
        if (IsClosed)
            return;
        IsClosed = true;
        (button, click) = (on, on.eventClick);
        button.eventClick = () => FloatingText.Show(reason, Palette.Gold);
        Object.SetGrey(1);
        picture ??= Object.Picture(0, 0, "ui/lock", Size);
        picture.LocalPosition = (Place ?? Corner).WithZ();
        picture.Grey = 0;
        picture.SetActive(true);
    }

    internal void Open()
    {
        if (!IsClosed)
            return;
        IsClosed = false;
        button.eventClick = click;
        Object.SetGrey(0);
        picture!.SetActive(false);
    }

    Vector2 Corner => Get<BoxCollider>() is { } area ? area.Offset + area.Size / 2 - new Vector2(0.22f) : Vector2.Zero;
}
