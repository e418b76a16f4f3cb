using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Keeps a button closed and says what opens it.</summary>
public sealed class Padlock : Component
{
    const float Size = 0.6f;

    ButtonEvents button = null!;
    Action? click;
    Sprite? picture;
    string reason = "";

    public bool IsClosed { get; private set; }

    /// <summary>Where the padlock hangs, seen from the middle of the button.</summary>
    public Vector2 Place
    {
        set
        {
            if (picture != null)
                picture.LocalPosition = value.WithZ();
        }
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
        var half = button.Get<BoxCollider>()?.Size / 2 ?? Vector2.Zero;
        picture ??= Object.Picture(half.X - 0.3f, half.Y - 0.3f, "ui/lock", Size);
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
}
