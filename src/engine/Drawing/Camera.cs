/*
 * Cameras enter the static list when they become active and leave it when they cease to be.
 * Whoever wants them in order goes through Sorted, which sorts that list in place; Main and
 * DrawList both do.
 */
using System.Runtime.InteropServices;

namespace Quorvane.Engine;

/// <summary>Looks along +z at the layers it draws. Several draw one over the other by their order.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    /// <summary>Half the visible height.</summary>
    public float Size { get; set; } = 9.6f;
    public Layer Draws { get; set; } = Layer.All;
    public int Order { get; set; }
    public bool IsMain { get; set; }
    public float Aspect => (float)Screen.Width / Screen.Height;

    public static Camera? Main
    {
        get
        {
            foreach (var camera in Sorted)
                if (camera.IsMain)
                    return camera;
            return all.Count > 0 ? all[0] : null;
        }
    }

    /// <summary>The active ones, by their order.</summary>
    public static IReadOnlyList<Camera> All => Sorted.IsEmpty ? [] : all;

    internal static ReadOnlySpan<Camera> Sorted
    {
        get
        {
            // Order may change at any time without notice, so each read sorts anew; a list already
            // in order costs one comparison a camera. Equal orders keep their places, as only a
            // smaller one moves.
            for (var i = 1; i < all.Count; i++)
                for (var k = i; k > 0 && all[k].Order < all[k - 1].Order; k--)
                    (all[k], all[k - 1]) = (all[k - 1], all[k]);
            // This looks straight into the list's memory, so don't hold it while cameras come or
            // go.
            return CollectionsMarshal.AsSpan(all);
        }
    }

    /// <summary>
    /// At 1920 by 1080 and Size 9.6, the screen's far corner (1920, 1080) lies about (17.07, 9.6)
    /// from the camera.
    /// </summary>
    public Vector2 ToWorld(Vector2 screenPoint) =>
        Position.XY() + (screenPoint / new Vector2(Screen.Width, Screen.Height) - new Vector2(0.5f)) * 2 * Size * new Vector2(Aspect, 1);

    public Vector2 ToScreen(Vector3 worldPoint) =>
        ((worldPoint.XY() - Position.XY()) / (2 * Size * new Vector2(Aspect, 1)) + new Vector2(0.5f)) * new Vector2(Screen.Width, Screen.Height);

    internal View View(ulong key)
    {
        var half = new Vector2(Size * Aspect, Size);
        return new View { Centre = Position.XY(), Half = half, Scale = Vector2.One / half, Draws = Draws, Key = key };
    }

    internal override void ActivityChanged(bool active)
    {
        if (active)
            all.Add(this);
        else
            all.Remove(this);
    }

    [ProcessReset]
    static void ResetStatics() => all.Clear();
}
