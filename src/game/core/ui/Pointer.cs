namespace Quorvane.Core;

/// <summary>The hand of a screen, which shows a new player the next button. It stops no finger.</summary>
public sealed class Pointer
{
    SceneObject? efxFocusButton, target;

    public bool IsPointing => efxFocusButton is { ActiveSelf: true };

    /// <param name="aside">Where it points, seen from the middle of the button.</param>
    public void PointAt(SceneObject? button, Vector2 aside = default)
    {
        if (button == target && IsPointing || button == null && efxFocusButton == null)
            return;
        target = button;
        efxFocusButton?.SetActive(false);
        if (button == null || (efxFocusButton ??= Take()) is not { } hand)
            return;
        hand.SetParent(button, false);
        hand.LocalPosition = aside.WithZ();
        hand.SetActive(true);
    }

    public void Hide() => PointAt(null);

    // Over whatever else lies on its board.
    static SceneObject? Take()
    {
        var hand = PoolingManager.GetObject(UiTemplates.PointingHand);
        var parts = new List<Drawable>();
        hand?.GetAll(parts, true);
        foreach (var part in parts)
            part.Order = 1;
        return hand;
    }
}
