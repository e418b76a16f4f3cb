/*
 * Shows a looping miniature battle behind a mask. Layout builds the ship, the enemies and the
 * looks of each talent once; from then on nothing is created, only switched, moved and faded.
 * OnFrame advances the clock and Draw works out the whole picture from age, steps and talent, so a
 * cycle restarts by setting age back to 0. Show picks the talent, and OnEnable also lets the ship
 * fly in again.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;

namespace Quorvane.Hangar;

/// <summary>A window into a small battle, in which the ship uses a talent again and again.</summary>
public sealed class TalentPreview : Widget
{
    public const float Width = 4.3f, Height = 4.9f;

    const int FlySteps = 16, Rockets = 7, BehindLooks = -2;
    const float Zoom = 0.34f, ShipY = -3.6f, UseAt = 0.7f, FoeFade = 0.3f, PelletSpeed = 3, RocketGain = 11, Ghostly = 0.6f;

    /// <summary>By talent: seconds from its use until the enemies feel it, and until the show starts anew.</summary>
    static readonly (float Hit, float End)[] timing = [(1.2f, 2.7f), (0.85f, 1.9f), (0.1f, 2.4f), (99, 4.6f), (0.55f, 2.5f), (0.15f, 2.2f)];
    /// <summary>
    /// Places are in units of the field, which Zoom shrinks: 4.8 up becomes about 1.63, inside the
    /// window's half height of 2.45.
    /// </summary>
    static readonly (string Art, Vector2 Place)[] cast = [("dart", new(-1.9f, 2.8f)), ("gunship", new(0, 4.8f)), ("dart", new(1.9f, 2.8f))];

    /// <summary>By talent: what its use shows, and what follows when it hits.</summary>
    readonly SceneObject[] allDemoObjects = new SceneObject[TalentKinds.Count], aftermaths = new SceneObject[TalentKinds.Count];
    SceneObject foes = null!, pellets = null!, rockets = null!;
    Sprite ship = null!;
    /// <summary>
    /// Steps counts frames of the ship's entrance, while age counts seconds of the present cycle.
    /// </summary>
    int talent = TalentKinds.None, steps;
    float age;

    /// <summary>
    /// Restarts the cycle but leaves steps alone, so a ship that has arrived stays in place when
    /// another talent is picked.
    /// </summary>
    public void Show(int talent)
    {
        (this.talent, age) = (talent, 0);
        Draw();
    }

    public override void OnEnable()
    {
        steps = 0;
        ship.Show($"ships/{Player_Saved_Datas.GetPlayerUsed(0)}/portrait");
        Show(TalentKinds.None);
    }

    public override void OnFrame()
    {
        // The cap holds the ship at its place once it has arrived.
        steps = Math.Min(steps + 1, FlySteps);
        age += Time.Delta;
        // Talent 0 runs for 0.7 + 2.7 = 3.4 seconds before it starts anew; without a talent the
        // cycle lasts 2.7.
        if (age > UseAt + (IsTalent ? timing[talent].End : 2))
            age = 0;
        Draw();
    }

    bool IsTalent => talent is >= 0 and < TalentKinds.Count;

    void Draw()
    {
        // Used is negative until the talent goes off; left falls from 1 to 0 during the entrance.
        var (used, left) = (age - UseAt, 1 - steps / (float)FlySteps);
        // IsTalent must come first, since timing has no entry for none. A Hit of 99 lies beyond
        // its End of 4.6, so that talent never counts as having hit.
        var isHit = IsTalent && used >= timing[talent].Hit;
        for (var i = 0; i < allDemoObjects.Length; i++)
        {
            // Mine and rockets are used up when they hit; the other looks stay on until the cycle
            // ends.
            allDemoObjects[i].SetActive(i == talent && used >= 0 && !(isHit && i is (TalentKinds.Mine or TalentKinds.Rockets)));
            aftermaths[i].SetActive(i == talent && isHit);
        }
        // The square slows the ship towards the end: it starts 5 units low, and after 8 of 16
        // steps only 1.25 are left.
        ship.LocalPosition = new Vector3(0, ShipY - 5 * left * left, 0);
        ship.Object.Fade = talent == TalentKinds.Zone && used > 0 ? Ghostly : 1;
        // Where the enemies are destroyed, they vanish at the hit because the victims of the
        // aftermath stand in their places, and they fade in again as the next cycle begins.
        foes.Fade = talent is TalentKinds.None or TalentKinds.Stun or TalentKinds.Zone ? 1 : isHit ? 0 : MathF.Min(1, age / FoeFade);
        pellets.SetActive(!isHit || talent == TalentKinds.Rockets);
        pellets.LocalPosition = new Vector3(0, -PelletSpeed * age, 0);
        for (var i = 0; i < rockets.ChildCount; i++)
        {
            var rocket = rockets.Child(i);
            // Rockets start 1.2 out along their own angle and speed up with the square of the
            // time. The remainder gives gains of 11, 9.5 and 8, which breaks up the row.
            rocket.LocalPosition = (Maths.Up(rocket.LocalAngle) * (1.2f + (RocketGain - i % 3 * 1.5f) * used * used)).WithZ();
        }
    }

    protected override void Layout()
    {
        LocalPosition += new Vector3(0, 0, -0.2f);
        Add<SortGroup>();
        var window = Object.Group(0, 0, "Window");
        window.Add<MaskArea>().Size = new Vector2(Width, Height);
        var ground = window.Picture(0, 0, "terrain/harbour/far", 2 * Height);
        ground.Order = BehindLooks - 1;
        var field = window.Group(0, 0, "Field");
        field.Scale = new Vector2(Zoom);

        (foes, pellets) = (field.Group(0, 0, "Foes"), field.Group(0, 0, "Pellets"));
        foreach (var (art, place) in cast)
        {
            var foe = foes.Picture(place.X, place.Y, "enemies/" + art);
            (foe.Order, foe.Scale) = (BehindLooks, new Vector2(1.3f));
            pellets.Picture(place.X / 2, place.Y - 1, "bullets/pellet", 0.9f).Order = BehindLooks;
        }
        ship = field.Picture(0, ShipY, "", 2.8f);
        ship.Order = BehindLooks;
        AddTalents(field);

        var drawn = new List<Drawable>();
        // This has to follow the building of all looks, as only what exists by now is masked.
        window.GetAll(drawn, true);
        foreach (var one in drawn)
            one.Mask = MaskMode.Inside;
    }

    void AddTalents(SceneObject field)
    {
        for (var i = 0; i < allDemoObjects.Length; i++)
        {
            // The mine lies 3 units ahead of the ship, and its blast below must use the same
            // place.
            allDemoObjects[i] = field.Group(0, i == TalentKinds.Mine ? ShipY + 3 : ShipY, "Talent " + i);
            aftermaths[i] = field.Group(0, 0, "Aftermath " + i);
            foreach (var (_, place) in cast)
                TalentLooks.AddVictim(aftermaths[i].Group(place.X, place.Y), i == TalentKinds.Stun);
        }
        TalentLooks.AddMine(allDemoObjects[TalentKinds.Mine]);
        TalentLooks.AddMineBlast(aftermaths[TalentKinds.Mine].Group(0, ShipY + 3));
        TalentLooks.AddStun(allDemoObjects[TalentKinds.Stun]);
        TalentLooks.AddZone(allDemoObjects[TalentKinds.Zone]);
        TalentLooks.AddMegaBomb(allDemoObjects[TalentKinds.MegaBomb]);
        TalentLooks.AddLaser(allDemoObjects[TalentKinds.Laser].Add<Talent_Event>().Object).line.mask = MaskMode.Inside;

        rockets = TalentLooks.AddRocketStart(allDemoObjects[TalentKinds.Rockets]).Group(0, 0, "Rockets");
        for (var i = 0; i < Rockets; i++)
        {
            var rocket = rockets.Group(0, 0, "Rocket");
            // Seven rockets fan out evenly from -19.5 to 19.5 degrees, with the fourth going
            // straight up.
            rocket.LocalAngle = (i - Rockets / 2) * 6.5f;
            var flame = rocket.Picture(0, -1.5f, "effects/streak");
            (flame.Size, flame.Color, flame.Glow) = (new Vector2(0.7f, 2.6f), Palette.Cyan, 1);
            rocket.Picture(0, 0, $"bullets/{TalentKinds.Rocket}", 1.7f);
        }
    }
}
