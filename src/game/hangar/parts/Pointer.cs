using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>The hand of a screen, which shows a new player the next button. It stops no finger.</summary>
public sealed class Pointer
{
    SceneObject? efxFocusButton, target;

    public void PointAt(SceneObject? button)
    {
        if (button == target && efxFocusButton is { ActiveSelf: true } || button == null && efxFocusButton == null)
            return;
        target = button;
        efxFocusButton?.SetActive(false);
        if (button == null || (efxFocusButton ??= Take()) is not { } hand)
            return;
        hand.SetParent(button, false);
        hand.LocalPosition = Vector3.Zero;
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
