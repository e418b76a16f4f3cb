/*
 * Draws and animates a single menu place. Layout builds its parts and Setup gives it icon and
 * name. Each SetButton call records the choice, resizes the touch box at once and starts
 * MoveButton, which brings the visible parts to their new state in six frames. LockPlace is worked
 * out from the moving icon group, so that a padlock can follow it, and SetFocus keeps the dot off
 * while isChoose is set.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>One place of the menu bar. The chosen one is wider, lifts its icon and shows its name.</summary>
public sealed class Button_Menu : Widget
{
    const int MoveSteps = 6;
    const float Height = 1.7f, LightMargin = 0.3f;

    /// <summary>Seen from the foot of the icon, with which the padlock rises and so leaves the name free.</summary>
    static readonly Vector2 lockAside = new(0.42f, 0.05f);

    public BoxCollider box = null!;
    public Sprite lightRenderer = null!, iconRenderer = null!;
    public SceneObject dotFocus = null!, parentScale = null!, textMove = null!;
    public SceneObject? line;
    public ButtonEvents button = null!;

    public bool isChoose;

    Routine moving;

    public void SetButton(bool isChoose, float scaleX, float posX, float posXLine)
    {
        this.isChoose = isChoose;
        box.Size = box.Size with { X = scaleX };
        // Two routines at once would write the same positions in turn, so the earlier one ends
        // before the next begins.
        moving.Stop();
        moving = StartRoutine(MoveButton(isChoose, scaleX + LightMargin, posX, posXLine));
        // Puts the dot out for the moment; on a place that is not chosen, the bar's own routine
        // lights it again at its next round if it is still due.
        SetFocus(false);
    }

    /// <summary>
    /// At rest, with the group at height 0.3 and scale 1, this gives (0.42, 0.35); chosen, at 0.75
    /// and 1.3, it gives (0.546, 0.815).
    /// </summary>
    Vector2 LockPlace => parentScale.LocalPosition.XY() + lockAside * parentScale.Scale;

    public void Lock(string reason) => button.Lock(reason, LockPlace);
    public void SetFocus(bool focus) => dotFocus.SetActive(focus && !isChoose);

    public void Setup(string icon, string text)
    {
        iconRenderer.Show(icon);
        textMove.Get<Label>()!.SetText(text);
    }

    IEnumerable<Wait> MoveButton(bool up, float width, float x, float lineX)
    {
        // Places, scale, light and width start from what the parts show now, so a move that
        // interrupts another goes on from there.
        var (x0, line0, text0) = (LocalPosition.X, line?.LocalPosition.X ?? 0, textMove.LocalPosition.Y);
        var (scale0, y0) = (parentScale.Scale.X, parentScale.LocalPosition.Y);
        var (alpha0, width0) = (lightRenderer.Color.A, lightRenderer.Size!.Value.X);
        // Counting from 1 makes the first frame move by a sixth already, and the last reach a
        // share of exactly 1.
        for (var step = 1; step <= MoveSteps; step++)
        {
            var share = step / (float)MoveSteps;
            LocalPosition = LocalPosition with { X = Maths.Lerp(x0, x, share) };
            parentScale.Scale = new Vector2(Maths.Lerp(scale0, up ? 1.3f : 1, share));
            parentScale.LocalPosition = parentScale.LocalPosition with { Y = Maths.Lerp(y0, up ? 0.75f : 0.3f, share) };
            // Comes after the icon group has moved, since LockPlace reads its new place and scale.
            // A place without a padlock skips this.
            Get<Padlock>()?.MoveTo(LockPlace);
            textMove.LocalPosition = textMove.LocalPosition with { Y = Maths.Lerp(text0, up ? 0.35f : -0.5f, share) };
            textMove.Fade = Maths.Lerp(up ? 0 : 1, up ? 1 : 0, share);
            lightRenderer.Color = lightRenderer.Color.WithAlpha(Maths.Lerp(alpha0, up ? 1 : 0, share));
            lightRenderer.Size = lightRenderer.Size!.Value with { X = Maths.Lerp(width0, width, share) };
            if (line != null)
                line.LocalPosition = line.LocalPosition with { X = Maths.Lerp(line0, lineX, share) };
            yield return Wait.Frame;
        }
    }

    // Its origin lies a little above the lower edge of the picture.
    protected override void Layout()
    {
        const float middle = 0.62f;
        lightRenderer = Object.Sliced(0, middle, 2, Height + 0.25f, "ui/tab-light");
        lightRenderer.Color = Color.White.WithAlpha(0);
        button = Object.Pressable<ButtonEvents>(2, Height, null);
        button.type = ButtonType.None;
        // Pressable has to run first, as the collider is expected to be there by now.
        box = Get<BoxCollider>()!;
        box.Offset = new Vector2(0, middle);
        parentScale = Object.Group(0, 0.3f, "Scale");
        iconRenderer = parentScale.Picture(0, 0.35f, "icons/menu/home", 0.95f);
        textMove = Object.Text(0, -0.5f, "", TextStyles.ButtonBlue, 3.4f, 2.3f).Object;
        dotFocus = Object.Dot(0.6f, 1.2f);
        dotFocus.SetActive(false);
    }
}
