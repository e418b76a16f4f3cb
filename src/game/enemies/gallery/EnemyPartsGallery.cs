/*
 * Registers three gallery pages, each made inside its lambda and so only when the gallery calls
 * it. The first plots roads that different curve helpers make from the same four points. The
 * second puts single components into fields of their own, each with the neighbours it needs. The
 * last sets an enemy from the templates beside a damage counter, with buttons that hit or remove
 * it.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>The curves, the developer's aids, and the parts of enemies and roads that no row of the cast carries.</summary>
static class EnemyPartsGallery
{
    const int Cruiser = 30006;

    /// <summary>
    /// Plot marks these in each field as well as the curves being made from them, so a change here
    /// moves the whole page alike.
    /// </summary>
    static readonly Vector3[] points = [new(-1.2f, -1.4f, 0), new(-0.9f, 1.2f, 0), new(0.5f, -0.6f, 0), new(1.2f, 1.4f, 0)];

    [Registers]
    static void Register()
    {
        Gallery.Add("curves", () => Curves(GalleryPage.Make("Curves", "All from the same four points")));
        Gallery.Add("enemy parts", () => Parts(GalleryPage.Make("Enemy parts", "Each field shows one component")));
        Gallery.Add("damage meter", () => Meter(GalleryPage.Make("Damage meter", "It counts for ten seconds from the first hit")));
    }

    static void Curves(SceneObject page)
    {
        var route = new List<Vector3>();
        Plot(0, "Drawn to the points", Bezier.GetListPointCurve2(points, 0.04f));
        Plot(1, "With a slow start", GetPosPlugin.GetLisPosBezier(points, 0.04f));
        // Two of the helpers take scene objects in place of bare points, so each point gets an
        // object that stands on it.
        var marks = Array.ConvertAll(points, point => new SceneObject("Mark") { Position = point });
        Plot(2, "Through the points", Bezier.GetListPointCurve(marks, 0.125f));
        // The result comes back in the list that is passed in, so this has to run before the list
        // is plotted.
        GetPosPlugin.GetLisPosTypeRoadMapDefense(points, route, 0.05f);
        Plot(3, "In short strides", route);
        Plot(4, "Three by chance", Bezier.GetArrayListPointCurve(marks, 0.06f, 3, 0.25f).SelectMany(road => road));
        var paths = new SceneObject("Paths");
        paths.Add<Trellmark>().bezierPath = BezierPath.Through(Array.ConvertAll(points, point => point.XY()));
        paths.With<PathManager>(manager => manager.spacing = 0.25f);
        // The path is looked up by index through static calls, not through the objects made above,
        // and only after a delay. The second call passes 0.25 for the line beside the path, and
        // both lines share one field.
        page.Later(15, () => Plot(5, "Even, and beside it",
            PathManager.GetPathPoints(0)!.Concat(PathManager.GetPathPoints(0, 0.25f)!).Select(place => place.WithZ())));

        void Plot(int index, string name, IEnumerable<Vector3> places)
        {
            var field = page.Field(index, name);
            foreach (var point in points)
                field.Picture(point.X, point.Y, "ui/disc", 0.24f).Color = Palette.Gold;
            foreach (var place in places)
                field.Picture(place.X, place.Y, "ui/disc", 0.08f).Color = Palette.Cyan;
        }
    }

    static void Parts(SceneObject page)
    {
        page.Field(0, "Loaded picture").Picture(0, 0, "enemies/rock", 2.4f).Add<LoadImages>();

        var zoned = page.Field(1, "Particles in a zone");
        // Box and particles are matched by layer: the box lies on Default, and the particles name
        // Default as their zone. The box reaches from -0.5 to 0.5 in height and the particles
        // start at -1.5, so they begin outside it.
        var zone = zoned.Inset(0, 0, 2.6f, 1).Add<BoxCollider>();
        (zone.Size, zone.IsTrigger, zone.Object.Layer) = (new Vector2(2.6f, 1), true, Layer.Default);
        var dust = zoned.Draw<Particles>(0, -1.5f, "Dust");
        (dust.Art, dust.Rate, dust.Spread, dust.Life, dust.EndAlpha, dust.Zones) = (Assets.Get<Art>("ui/disc"), 25, 40, new Vector2(3), 1, Layer.Default);
        // Added after the particles, because it looks them up beside itself when it is enabled.
        dust.Add<TriggerScript>();

        var aiming = page.Field(2, "Plain aimer");
        // The aimer is given no target of its own. The player is set in the shared record instead,
        // and stays set there after this method.
        GP_Datas.Instance.player = aiming.Picture(-0.9f, -1.2f, "ships/10001/portrait", 0.8f).Object;
        var gun = aiming.Picture(0.3f, 0.6f, "enemies/lancer", 1.7f).Object;
        gun.With<Enemy_Attack>(aimer => (aimer.parentRotate, aimer.rotateToTarget) = (gun, true));

        var turning = page.Field(3, "A bar that stays level").Picture(0, 0, "enemies/bomber", 1.6f);
        turning.Add<Rotate>().speedRotate = 40;
        var bar = turning.Object.Group().Add<Enemy_Hp_Bar>();
        (bar.width, bar.hpProgressBarRenderer) = (2, bar.Object.Picture(0, 1.2f, "ui/white"));
        bar.hpProgressBarRenderer.Color = Palette.Warning;
        bar.SetHpBar(0.7f);

        var row = page.Field(4, "Shuffled row").Add<Barriers>();
        for (var i = 0; i < 3; i++)
            row.Object.Picture(i - 1, 0, i == 0 ? "road/stump" : "road/post", 0.9f);
        var meteor = page.Field(5, "Meteor").Picture(0, 0, "enemies/rock", 0.7f).Add<Meteor_Movement>();
        meteor.Angle = -100;
        // Also gives the meteor its starting place, and puts it back there each time, or it would
        // be gone after one fall.
        page.Repeat(22, () =>
        {
            row.RandomChild();
            meteor.LocalPosition = new Vector3(0.3f, 1.5f, 0);
        });
    }

    static void Meter(SceneObject page)
    {
        var enemy = Templates.Make(Cruiser)!;
        enemy.Get<SortGroup>()!.Order = 1;
        enemy.Get<Enemy_Sub>()!.SetPosition(new Vector3(0, 3, 0));

        var escort = page.Picture(2.8f, 3, "enemies/bomber").Object;
        var flash = enemy.Add<Enemy_HitSkeletonRenderer>();
        // Has to come before the next line, which takes the animator from the escort.
        Rigs.Build("volt", escort);
        (flash.skeleton, flash.slotNames) = (escort.Get<Animator>()!, [""]);
        enemy.Add<Enemy_OffObjectWhenDestroy>().offObject = escort;
        // The meter's OnStart empties both labels and hooks itself to the Enemy_Health beside it,
        // so the labels must be set by then.
        var meter = enemy.Add<Test_Enemy>();
        (meter.textHp, meter.textTime) = (page.Number(-3.1f, 3.4f, "", 5.4f), page.Number(-3.1f, 2.6f, "", 5.4f));

        void Hit() => enemy.Get<IDamageable>()!.TakeDamage(new Damager(1250), false);
        page.Button(-2.4f, -5, 4.4f, 1.2f, Look.Gold, "Hit", Hit);
        page.Button(2.4f, -5, 4.4f, 1.2f, Look.Red, "Remove", () =>
        {
            // A second press does nothing once the enemy is switched off.
            if (enemy.ActiveSelf)
                enemy.Get<Enemy_Destroy>()!.DestroyNoEvents();
        });
        // One hit comes without a press of the button.
        page.Later(20, Hit);
    }
}
