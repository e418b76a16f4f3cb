/*
 * Assembles the player's object tree and links its components by hand. Build makes the one for
 * battle, with controller, health, hit box, drone slots and talent markers; BuildPreview makes a
 * smaller one with a weapon in demo mode, registered as a template for each ship id. Both take the
 * holders, shields and effects of the ship pair from AddPair. Shields, looping effects, rocket
 * barrels and talent markers start inactive, so whatever uses them has to switch them on.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Builds what carries the ship pair. The stage puts the two chosen ships and the drones into it.</summary>
public static class PlayerRoot
{
    const string Preview = "Prefabs/PreviewPlayers/Player_";
    const int Slots = 2, MostRockets = 10;
    const float ShieldDepth = -0.5f;

    static readonly Vector3[] droneSlots = [new(-1.6f, -0.4f, 0), new(1.6f, -0.4f, 0)];
    static readonly Vector2[] talentPoints = [new(-0.78f, -1.02f), new(-0.46f, -1.24f), new(0.46f, -1.24f), new(0.78f, -1.02f)];
    static readonly Color cyan = Color.Hex("5CE3FF"), gold = Color.Hex("FFD84F"), blaze = Color.Hex("FF8A1E"), green = Color.Hex("7BF0C0"),
        blue = Color.Hex("4C8CFF"), shock = Color.Hex("BFEFFF");

    /// <summary>For a scene's builder: the root that enemies aim at, with everything but the ships.</summary>
    public static SceneObject Build(SceneObject? parent = null)
    {
        var root = new SceneObject("Player", parent) { Layer = Layer.Player, Tag = Tag.Player };
        var ship = root.Add<Sub_Player>();
        var controller = root.Add<Player_Controller>();
        var health = root.Add<Player_Health>();
        var contact = root.Add<Player_Physics>();
        root.Add<Obj_Collider>().rootTransform = root;
        var box = root.Add<BoxCollider>();
        // The hit box takes the size that a newly made Player_Size holds.
        box.Size = new Player_Size().size;
        box.Hears = Layer.Enemy | Layer.Item | Layer.Default;

        // Has to come before the links below, which take the players holder, Player_Ingame and
        // Player_Ability from the pair.
        var pair = AddPair(root, false);
        (ship.heathScript, ship.controller) = (health, controller);
        // Looked up by the name that AddPair gives the holder; BuildPreview does the same, so the
        // three names must change together.
        controller.parentPlayers = pair.Find("players")!;
        controller.playerPhysicsScript = contact;
        // Controller and health must share one Player_Ingame, so a single lookup sets both.
        controller.playerIngameScript = health.player_Ingame = pair.Get<Player_Ingame>()!;
        controller.playerAbilityScript = pair.Get<Player_Ability>()!;
        controller.playerHealthScript = health;
        controller.boxPlayer = box;

        controller.parentDrones = Plain("drones", root);
        // A host without a picture gets no shadow. The controller already has its holders for
        // ships and drones at this point.
        if (Host.HasPicture)
            ShipShadow.Cast(controller);
        // Slot 0 is on the left at x = -1.6 and slot 1 on the right at 1.6. Slots may not exceed
        // the length of droneSlots.
        for (var i = 0; i < Slots; i++)
            Plain("slot " + i, controller.parentDrones).LocalPosition = droneSlots[i];
        // Comes after the links above, because AddTalent copies contact, health, hit box and
        // players holder from the controller.
        AddTalent(controller);
        return root;
    }

    static void AddTalent(Player_Controller ship)
    {
        var talent = ship.playerTalentScript = ship.Add<Player_Talent>();
        (talent.physicsScript, talent.healthScript) = (ship.playerPhysicsScript, ship.playerHealthScript);
        (talent.hitBox, talent.parentPlayers) = (ship.boxPlayer, ship.parentPlayers);
        // The markers hang on one parent, so a single call shows or hides them together.
        var markers = talent.parentTalentPoints = Plain("talent points", ship.Object);
        foreach (var place in talentPoints)
            markers.Picture(place.X, place.Y, "talents/point");
        markers.SetActive(false);
    }

    [Registers]
    static void Register()
    {
        // foreach gives each pass its own id, so each builder keeps the ship it was registered
        // for.
        foreach (var id in ShipKinds.Ids)
            Templates.Add(Preview + id, () => BuildPreview(id));
    }

    // Shows its weapon and the drones' skills outside of battle.
    static SceneObject BuildPreview(int id)
    {
        var root = new SceneObject("Preview " + id) { Layer = Layer.Default };
        var pair = AddPair(root, true);
        // Unlike Build, the preview puts in its ship itself. The weapon needs its own demo flag,
        // as the one passed to AddPair reaches only the ability.
        var weapon = Templates.Make("Prefabs/Players/Player_" + id, pair.Find("players"))!.Get<Player_Attack>()!;
        weapon.demo = true;
        pair.Get<Player_Ingame>()!.currentPlayer = weapon;
        return root;
    }

    static SceneObject AddPair(SceneObject root, bool demo)
    {
        var pair = Plain("pair", root);
        var ingame = pair.Add<Player_Ingame>();
        var ability = pair.Add<Player_Ability>();
        ability.demo = demo;

        // Its angle turns the shots of skills, so it never leans.
        Plain("frame", pair);
        Plain("players", pair);
        ability.parentPlayerSkills = Plain("ship skills", pair);
        ability.parentDronesSkills = Plain("drone skills", pair);
        // The shields share one picture and depth; their sizes, from 1.05 to 1.35, keep their
        // outlines apart when several are up.
        ability.shieldObject = Shield("shield", pair, cyan, 1.25f);
        ability.shieldDroidObject101 = Shield("shield 101", pair, green, 1.15f);
        ability.shieldDroidObject103 = Shield("shield 103", pair, blue, 1.35f);
        ability.shieldOneHit = Shield("shield one hit", pair, gold, 1.05f);
        ingame.fxSupperPower = SuperPower(pair);
        ingame.empEffect = Shock(pair);
        // A preview has no Player_TouchAbility, so code that handles both kinds of pair must allow
        // for its absence.
        if (!demo)
            AddCharge(pair);
        return pair;
    }

    /// <summary>
    /// Sets Layer.Default explicitly, so these children do not carry the root's Layer.Player.
    /// </summary>
    static SceneObject Plain(string name, SceneObject parent) => new(name, parent) { Layer = Layer.Default };

    static SceneObject Shield(string name, SceneObject parent, Color color, float size)
    {
        var shield = Plain(name, parent);
        (shield.LocalPosition, shield.Scale) = (new Vector3(0, 0, ShieldDepth), new Vector2(size));
        var cells = shield.Add<Sprite>();
        (cells.Art, cells.Glow, cells.Color) = (Assets.Get<Art>("effects/shield"), 1, color.WithAlpha(0.6f));
        shield.Add<Pulse>();
        shield.SetActive(false);
        return shield;
    }

    // Gold fire round the hull, rings that open, and embers that fall behind.
    static SceneObject SuperPower(SceneObject parent)
    {
        // Slot 0 is the halo, 1 to 3 are the rings and 4 to 33 the embers; the size and the loop
        // bounds have to change together.
        var layers = new EffectLayer[34];
        layers[0] = new EffectLayer("halo", 64) { From = new Vector2(3.4f), To = new Vector2(3.4f), Color = blaze, Alpha = 0.75f, EndAlpha = 0.75f };
        for (var i = 1; i < 4; i++)
            layers[i] = new EffectLayer("ring", 32) { Start = i * 16 - 16, From = new Vector2(0.25f), To = new Vector2(0.75f), Color = gold, Alpha = 0.5f };
        for (var i = 4; i < layers.Length; i++)
        {
            // Spreads the embers without chance: even numbers go right, odd ones left, at a
            // distance from 0.15 to just under 1. For i = 5 that is 1.45 % 0.85 = 0.6, plus 0.15,
            // so -0.75; its height is then 0.5 - 0.75 = -0.25, as outer embers begin lower.
            var side = (i % 2 == 0 ? 1 : -1) * (0.15f + i * 0.29f % 0.85f);
            // Multiples of 3 become small gold halos, the others streaks. Start steps by 7 and
            // wraps at 48, giving 28, 35, 42 and then 1, so neighbours do not begin together.
            layers[i] = new EffectLayer(i % 3 == 0 ? "halo" : "streak", 16)
            {
                Start = i * 7 % 48,
                At = new Vector2(side, 0.5f - MathF.Abs(side)),
                Heading = 180,
                Far = 2,
                Color = i % 3 == 0 ? gold : blaze,
                From = i % 3 == 0 ? new Vector2(0.4f) : new Vector2(1.5f, 1),
                To = i % 3 == 0 ? new Vector2(0.15f) : new Vector2(0.6f, 1),
            };
        }
        var glow = Loop("super power", parent, layers);
        // Overrides what Loop has set: this effect is not turned, and it lies at depth 0.5 instead
        // of -0.5.
        glow.Get<EffectShow>()!.turned = false;
        glow.LocalPosition = new Vector3(0, 0, 0.5f);
        return glow;
    }

    static void AddCharge(SceneObject pair)
    {
        var charge = pair.Add<Player_TouchAbility>();
        // Slot 0 is the halo, 1 and 2 are the rings and 3 to 30 the streaks, so the size depends
        // on both loops below.
        var layers = new EffectLayer[31];
        layers[0] = new EffectLayer("halo", 32) { From = new Vector2(2.2f), To = new Vector2(3), Alpha = 0.6f, EndAlpha = 0.6f, Color = cyan };
        // These rings shrink from 0.95 to 0.2 while their alpha rises from 0.1 to 0.8, the reverse
        // of the opening rings of the super power.
        for (var i = 1; i < 3; i++)
            layers[i] = new EffectLayer("ring", 16)
            {
                Start = i * 16 - 16, From = new Vector2(0.95f), To = new Vector2(0.2f), Alpha = 0.1f, EndAlpha = 0.8f,
                Color = cyan
            };
        // Near is larger than Far, so the streaks run inwards. Headings step by 137 degrees: 3, 4
        // and 5 point to 51, 188 and 325 after full turns, which spreads them round the ship.
        for (var i = 3; i < layers.Length; i++)
            layers[i] = new EffectLayer("streak", 14)
            {
                Start = i * 5 % 18, Heading = i * 137, Near = 2.3f, Far = 0.5f, Alpha = 0.3f, EndAlpha = 1,
                Color = cyan, From = new Vector2(0.9f, 1.1f), To = new Vector2(0.6f, 0.5f)
            };
        charge.energy = Loop("charge", pair, layers);

        (charge.bltEnergy, charge.empBomb) = (pair.Picture(0, 1.5f, "bullets/80004").Object, pair.Picture(0, 1.5f, "bullets/82005").Object);
        charge.bltEnergy.SetActive(false);
        charge.empBomb.SetActive(false);
        charge.parentRocketBarrels = Plain("rocket barrels", pair);
        // Five barrels form a fan: the middle one is foremost and straight, the outer ones lie
        // farther back at 10 and 20 degrees. Each side mirrors the other in both x and angle.
        foreach (var (x, y, angle) in (ReadOnlySpan<(float, float, float)>)[(0, 1.1f, 0), (-0.75f, 0.6f, 10), (0.75f, 0.6f, -10), (-1.25f, 0, 20),
            (1.25f, 0, -20)])
        {
            var barrel = Plain("barrel", charge.parentRocketBarrels);
            (barrel.LocalPosition, barrel.LocalAngle) = (new Vector3(x, y, ShieldDepth), angle);
            // Ten tubes fan out from -7.5 to 6 degrees, with tube 5 straight. The angle adds to
            // the barrel's own, so tube 0 of the barrel at 10 points to 2.5.
            for (var i = 0; i < MostRockets; i++)
                Plain("tube", barrel).LocalAngle = (i - MostRockets / 2) * 1.5f;
            barrel.Add<Sprite>().Art = Assets.Get<Art>("bullets/80005");
            barrel.SetActive(false);
        }
    }

    static SceneObject Shock(SceneObject parent)
    {
        var arcs = new EffectLayer[12];
        // Each arc starts 3 after the one before, from 0 to 33, and the 137 degree step sends the
        // first four to 0, 137, 274 and 51.
        for (var i = 0; i < arcs.Length; i++)
            arcs[i] = new EffectLayer("arc", 12)
            {
                Start = i * 3, Heading = i * 137, Near = 0.4f, Far = 0.7f, Color = shock, From = new Vector2(0.7f),
                To = new Vector2(0.5f)
            };
        return Loop("shock", parent, arcs);
    }

    /// <summary>
    /// Gives back an inactive effect that loops, is turned and lies at ShieldDepth; a caller that
    /// needs something else changes it afterwards, as SuperPower does.
    /// </summary>
    static SceneObject Loop(string name, SceneObject parent, EffectLayer[] layers)
    {
        var effect = Plain(name, parent);
        effect.LocalPosition = new Vector3(0, 0, ShieldDepth);
        var show = effect.Add<EffectShow>();
        show.loop = show.turned = true;
        show.SetLayers(layers);
        effect.SetActive(false);
        return effect;
    }
}
