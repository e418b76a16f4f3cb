using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Pilot;

/// <summary>Reads the screens: finds the button that a player would press to go on.</summary>
sealed class Screens
{
    /// <summary>Each press without an effect makes a button so much less attractive.</summary>
    const float Bored = 0.8f;

    readonly List<ButtonEvents> buttons = [];
    readonly Dictionary<ButtonEvents, int> pressed = [];

    /// <summary>The place of the best button on the screen, in units of the portrait frame.</summary>
    public Vector2? FindWayOn()
    {
        buttons.Clear();
        Scenes.All(buttons);
        // A button of a scene that is gone would keep all of it alive.
        foreach (var button in pressed.Keys)
            if (!Exists(button))
                pressed.Remove(button);
        var (best, most) = ((ButtonEvents?)null, 0f);
        foreach (var button in buttons)
        {
            // Emoji lead nowhere.
            if (button.GetInParents<VersusOverlay>() != null)
                continue;
            var worth = Worth(button) - Bored * pressed.GetValueOrDefault(button);
            if ((best == null || worth > most) && CanPress(button, out _))
                (best, most) = (button, worth);
        }
        if (best == null || !CanPress(best, out var place))
            return null;
        pressed[best] = pressed.GetValueOrDefault(best) + 1;
        return place;
    }

    /// <summary>The button that a hand points at, if there is one.</summary>
    public Vector2? FindMarked()
    {
        buttons.Clear();
        Scenes.All(buttons);
        foreach (var button in buttons)
        {
            for (var i = 0; i < button.Object.ChildCount; i++)
                if (button.Object.Child(i) is { ActiveSelf: true } mark && mark.Get<ObjectPool>()?.id == UiTemplates.PointingHand
                    && CanPress(button, out var place))
                    return place;
        }
        return null;
    }

    // Only plates show by their colour where the way goes on; closed ones show a padlock. On the map a marker stands on the newest stage.
    static float Worth(ButtonEvents button) => button.GetInParents<Stage_Behaviour>()?.Index == Stage_Datas.StageTarget ? 4
        : button is not Button { face: not null } plate || button.IsLocked() ? 0 : plate.Look switch
        {
            Look.Gold => 4,
            Look.Green => 3,
            Look.Blue => 2,
            _ => 0.5f,
        };

    public static bool CanPress(ButtonEvents button, out Vector2 place)
    {
        place = default;
        // It flies without a talent, so that the figures of stages and bosses don't depend on one.
        if (button.GetInParents<TalentButton>() != null)
            return false;
        if (!button.Enabled || !Exists(GesturesManager.Instance) || button.Get<Collider>() is not { } area)
            return false;
        foreach (var camera in GesturesManager.Instance!.listCameras)
        {
            var point = camera.ToScreen(area.Bounds.Centre.WithZ());
            if (point.X < 0 || point.Y < 0 || point.X > Screen.Width || point.Y > Screen.Height)
                continue;
            place = Finger.ToFrame(point);
            if (GesturesManager.Instance.Under(point, out _)?.Object == button.Object)
                return true;
        }
        return false;
    }
}
