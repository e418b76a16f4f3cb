/*
 * Shows the player's ship and a small looping demonstration for each stat. Layout builds all
 * demonstrations once under a common parent, and Demonstrate switches on the one that is wanted.
 * FlyIn swaps the ship's model if another is in use, hides that parent and starts Fly, which shows
 * it again on arrival. A stat may therefore be chosen during the flight and is seen only
 * afterwards.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>The ship beside the rows. It flies in, and shows what the chosen stat does for it.</summary>
public sealed class Tech_Plane : Widget
{
    const int FlySteps = 16;
    const float Size = 1.75f, FarSize = 0.5f;

    /// <summary>
    /// The start of the flight, below and to the left of the resting place.
    /// </summary>
    static readonly Vector3 far = new(-2.5f, -9, 0);

    /// <summary>The part of the ship that each stat improves: hull, main cannon, wing cannons, magnet, secret weapon.</summary>
    static readonly Vector2[] parts = [new(0.35f, -0.1f), new(0.05f, 1.75f), new(1.05f, 0.35f), new(0.3f, -0.9f), new(0.12f, 0.8f)];

    readonly SceneObject[] allDemoObjects = new SceneObject[parts.Length];
    SceneObject ship = null!, demo = null!, parentDemo = null!;
    /// <summary>
    /// Id of the ship that now hangs under parentDemo; the model is rebuilt only when this changes.
    /// </summary>
    int shown;

    /// <summary>The place in the world that a row's line points at.</summary>
    public Vector3 Target(int stat) => Position + parts[stat].WithZ();

    public void FlyIn()
    {
        var id = Player_Saved_Datas.GetPlayerUsed(0);
        if (id != shown)
        {
            shown = id;
            // Runs backwards so that the indices still to come stay valid if a destroyed child
            // leaves the list at once.
            for (var i = parentDemo.ChildCount - 1; i >= 0; i--)
                parentDemo.Child(i).Destroy();
            Templates.Make("Prefabs/HomePlayers/Player_" + id, parentDemo);
        }
        demo.SetActive(false);
        Demonstrate(-1);
        // Two flights at once would both write the ship's place and scale.
        StopRoutines();
        StartRoutine(Fly());
    }

    /// <param name="stat">-1: nothing yet.</param>
    public void Demonstrate(int stat)
    {
        // An index without a demonstration, such as -1 or a stat beyond the ship's parts, switches
        // them all off.
        for (var i = 0; i < allDemoObjects.Length; i++)
            allDemoObjects[i].SetActive(i == stat);
    }

    IEnumerable<Wait> Fly()
    {
        // The last step is included so that left reaches exactly 0 and the ship ends at rest in
        // full size.
        for (var step = 0; step <= FlySteps; step++)
        {
            var left = 1 - step / (float)FlySteps;
            // Squared for a soft landing: at step 8 left is 0.5, so a quarter of the way remains,
            // while the scale is halfway at 1.125.
            ship.LocalPosition = far * (left * left);
            ship.Scale = new Vector2(Maths.Lerp(Size, FarSize, left));
            yield return Wait.Frame;
        }
        demo.SetActive(true);
    }

    protected override void Layout()
    {
        Object.Picture(0, -2.1f, "ui/stand", 4.6f);
        ship = Object.Group(0, 0, "Ship");
        parentDemo = ship.Group(0, 0, "Hover");
        demo = Object.Group(0, 0, "Demo");
        for (var i = 0; i < parts.Length; i++)
        {
            // Each demonstration gets a halo on the part it improves, the same spot that Target
            // gives to the row's line.
            allDemoObjects[i] = demo.Group(0, 0, "Stat " + i);
            var end = allDemoObjects[i].Picture(parts[i].X, parts[i].Y, "effects/halo", 0.7f);
            (end.Color, end.Glow, end.Order) = (Palette.Cyan, 1, Tech_Basic.OverShip);
        }
        // These stats serve as indices, so each must lie below the length of parts.
        AddHealth(allDemoObjects[TechStat.Health]);
        AddShots(allDemoObjects[TechStat.MainCannon], "bullets/80160", 0.9f, 0);
        AddShots(allDemoObjects[TechStat.WingCannons], "bullets/80159", 0.8f, -1.05f, 1.05f);
        AddMagnet(allDemoObjects[TechStat.Magnet]);
        AddBeam(allDemoObjects[TechStat.SecretWeapon]);
    }

    static void AddHealth(SceneObject demo)
    {
        var shield = demo.Picture(0, 0, "effects/shield", 4.6f);
        (shield.Color, shield.Glow) = (Palette.Good.WithAlpha(0.45f), 1);
        shield.Add<Pulse>();
    }

    static void AddShots(SceneObject demo, string art, float size, params ReadOnlySpan<float> lanes)
    {
        const int volleys = 3;
        // Each lane carries three shots on the same path, a third of a cycle apart, which gives a
        // steady stream.
        foreach (var x in lanes)
            for (var i = 0; i < volleys; i++)
                demo.Picture(0, 0, art, size).Add<LoopFlight>().Set(new Vector2(x, 1.2f), new Vector2(x, 4.6f), 0.9f, i / (float)volleys);
    }

    static void AddMagnet(SceneObject demo)
    {
        const int coins = 7;
        for (var i = 0; i < coins; i++)
        {
            var side = Maths.Up(i * 360f / coins + 20);
            // Coins fly inwards from 2.5 to 0.5. Stepping the phase by 3 of 7 gives 0, 3, 6, 2, 5,
            // 1, 4 sevenths: all differ, and neighbours do not arrive one after another.
            demo.Icon(0, 0, "menu/coin", 0.5f).Add<LoopFlight>().Set(side * 2.5f, side * 0.5f, 1.3f, i * 3 % coins / (float)coins);
        }
    }

    static void AddBeam(SceneObject demo)
    {
        var beam = demo.Group(0, 0, "Beam").Add<Line>();
        beam.Points.AddRange([new Vector3(0, 1.4f, 0), new Vector3(0, 4.8f, 0)]);
        (beam.Local, beam.Art, beam.Width, beam.Glow, beam.Tiling) = (true, Assets.Get<Art>("beams/player"), 1, 1, 2);
        // The far end is transparent, so the beam fades out instead of stopping short.
        beam.EndColor = Color.White.WithAlpha(0);
        var light = demo.Picture(0, 1.4f, "effects/halo", 2);
        light.Glow = 1;
        light.Add<Pulse>();
    }
}
