/*
 * Builds buttons by drawing a picture first and then calling Pressable, which adds the collider,
 * the button component, the click handler and the sound to that picture's object. Icon and label
 * become children of the plate, so their places are counted from its middle.
 */
namespace Quorvane.Core;

// Things to press.
public static partial class Ui
{
    const float MainHeight = 1.6f, SmallHeight = 0.9f, Air = 0.25f;

    /// <summary>A plate with a text, an icon ("menu/gem") or both.</summary>
    public static Button Button(this SceneObject parent, float x, float y, float width, float height, Look look, string text, Action click, string icon = "",
        float size = 0)
    {
        var face = parent.Sliced(x, y, width, height, "ui/button-blue");
        var button = face.Object.Pressable<Button>(width, height, click);
        button.face = face;
        var iconSize = height * 0.62f;
        if (icon != "")
            button.icon = face.Object.Icon(text == "" ? 0 : -width / 2 + Air + iconSize / 2, 0.02f * height, icon, iconSize);
        if (text != "")
        {
            // With width 5, height 1.6 and an icon, the icon is 0.992 wide and room is 5 - 0.5 -
            // 1.092 = 3.408. The label then reaches from -1.158 to 2.25, which leaves 0.1 beside
            // the icon.
            var room = width - 2 * Air - (icon == "" ? 0 : iconSize + 0.1f);
            if (size == 0)
                size = height >= MainHeight ? 9 : height < SmallHeight ? 3.4f : 4.4f;
            button.label = face.Object.Text(width / 2 - Air - room / 2, 0.02f * height, text, TextStyles.ButtonBlue, size, room);
        }
        // Comes after face and label are set, because Dress skips whichever is null; it replaces
        // the blue art and style given above.
        button.Look = look;
        if (look == Look.Gold && height >= MainHeight)
            face.Add<EffectGlow>();
        return button;
    }

    /// <summary>A round button with an icon.</summary>
    public static Button RoundButton(this SceneObject parent, float x, float y, float diameter, string icon, Action click)
    {
        var face = parent.Picture(x, y, "ui/skill", diameter);
        var button = face.Object.Pressable<Button>(diameter, diameter, click);
        // Without a face, Usable greys only the icon and leaves the round plate as it is.
        button.icon = face.Object.Icon(0, 0, icon, diameter * 0.55f);
        return button;
    }

    /// <summary>An icon that is pressed as it is.</summary>
    public static Button IconButton(this SceneObject parent, float x, float y, float size, string icon, Action click)
    {
        var face = parent.Icon(x, y, icon, size);
        // A small icon still gets a pressing area of at least 1 by 1.
        var button = face.Object.Pressable<Button>(Math.Max(size, 1), Math.Max(size, 1), click);
        button.icon = face;
        return button;
    }

    /// <summary>Makes a thing that is already there a button.</summary>
    public static T Pressable<T>(this SceneObject target, float width, float height, Action? click) where T : ButtonEvents, new()
    {
        // GuidingHand reads these bounds too, to choose between ring and frame.
        target.Add<BoxCollider>().Size = new Vector2(width, height);
        var button = target.Add<T>();
        button.eventClick += click;
        target.Add<Button_Sound>();
        return button;
    }

    public static ButtonEvents Pressable(this SceneObject target, float width, float height, Action? click) =>
        target.Pressable<ButtonEvents>(width, height, click);

    /// <summary>Keeps every finger from what lies below the object. Boards and popups have one.</summary>
    public static void TouchShield(this SceneObject target) => target.Add<BoxCollider>().Size = everything;
}
