/*
 * Keeps a fixed set of streaks falling for as long as the object is enabled. The first OnEnable
 * makes them and each later one scatters them anew; OnFrame then sends each back to the top. At
 * speed 40, the 26 units from top to bottom take 0.65 seconds.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The streaks of a speed boost. They leave the middle free, where the ship flies.</summary>
public sealed class SpeedLines : Component
{
    const int Count = 26;
    const float Speed = 40, Alpha = 0.5f, Free = 2.2f, Top = 13;

    static readonly RandomStream eye = new(7);

    readonly List<SceneObject> lines = [];

    public override void OnEnable()
    {
        if (!Host.HasPicture)
            return;
        // Streaks from an earlier boost are kept, so this fills the list only once.
        while (lines.Count < Count)
        {
            var line = new SceneObject("line", Object);
            var picture = line.Add<Sprite>();
            (picture.Art, picture.Color, picture.Glow) = (Assets.Get<Art>("effects/streak"), Color.Hex("BFEFFF").WithAlpha(Alpha), 1);
            picture.Size = new Vector2(eye.Range(0.1f, 0.22f), eye.Range(3f, 6f));
            lines.Add(line);
        }
        foreach (var line in lines)
            PutUp(line, eye.Range(-Top, Top));
    }

    public override void OnFrame()
    {
        foreach (var line in lines)
        {
            line.LocalPosition -= new Vector3(0, Speed * Time.Delta, 0);
            if (line.LocalPosition.Y < -Top)
                PutUp(line, Top);
        }
    }

    /// <summary>
    /// The distance from the middle is at least 2.2, and an even draw then picks the side.
    /// </summary>
    static void PutUp(SceneObject line, float y) =>
        line.LocalPosition = new Vector3(eye.Range(Free, Field.Side) * (eye.Range(0, 2) == 0 ? -1 : 1), y, 0);
}
