/*
 * Registers pages of the gallery, each with a builder that runs only when its page is shown. Four
 * builders fill the numbered fields of a page from GalleryPage.Make, while MapCamera sets up a
 * scene of its own. Orbit and the local helpers build the pieces that recur and return the object
 * or component that the next piece points at, so targets are built before the components that
 * refer to them.
 */
namespace Quorvane.Core;

/// <summary>The small components that templates can carry, each at its work.</summary>
static class ToolkitGallery
{
    const string Ship = "ships/10001/portrait";

    [Registers]
    static void Register()
    {
        // The page is made inside the lambda, so that registering builds nothing and each showing
        // starts from a new page.
        Gallery.Add("moving parts", () => MovingParts(GalleryPage.Make("Moving parts", "Each field shows one component")));
        Gallery.Add("late parts", () => LateParts(GalleryPage.Make("Late parts", "They begin a while after their object")));
        Gallery.Add("scalers", () => Scalers(GalleryPage.Make("Scalers", "The first four are drawn at a sixth of their size")));
        Gallery.Add("developer tools", () => Tools(GalleryPage.Make("Developer tools", "Keys 1, 2 and 3 change the music")));
        Gallery.Add("map camera", MapCamera);
    }

    static void MovingParts(SceneObject page)
    {
        // Kept for the last field, whose button holds this orbit.
        var moon = Orbit(page.Field(0, "Rotate around"));
        var tagged = page.Field(1, "Trailing tag");
        var tag = tagged.Icon(0, 0, "menu/health", 0.6f).Object;
        var leader = Orbit(tagged.Group(0.3f, -0.4f));
        tag.Add<SortGroup>().Order = 1;
        // The bar is 1 long and set 0.5 to the side, so that, placed by its middle, it begins at
        // the origin of the link group and not halfway across it.
        var link = tag.Group();
        link.Picture(0.5f, 0, "ui/white").Size = new Vector2(1, 0.04f);
        tag.With<BloodPlane>(plane => (plane.target, plane.lineConnect, plane.offset) = (leader, link, new Vector3(-0.6f, 1, 0)));

        var copied = page.Field(2, "Constraint");
        // The ring below gets the flying ship as its target, not the field, which stands still and
        // would show nothing.
        var model = Orbit(copied);
        copied.Picture(0, 0, "effects/ring", 1.1f).Object.With<ConstraintTransform>(copy => copy.m_target = model);

        var joined = page.Field(3, "Running line");
        var line = joined.Draw<Line>(0, 0, "Line");
        (line.Art, line.Width, line.Tiling) = (Assets.Get<Art>("ui/stripes"), 0.3f, 2);
        // One end of the line flies with a ship and the other stays 1.7 below the middle of the
        // field, so both its length and its direction keep changing.
        var end = Orbit(joined.Group(0, 0.4f));
        line.Object.With<Line_Connect>(connect => (connect.lineRenderer, connect.pointA, connect.pointB) = (line, joined.Group(0, -1.7f), end));
        line.Add<UpdateUV>();

        var band = page.Field(4, "Running picture").Picture(0, 0, "ui/stripes");
        (band.Fit, band.Size) = (Fit.Tiled, new Vector2(2.6f, 1));
        band.Add<UpdateUV>();

        var sparks = page.Field(5, "Real time").Draw<Particles>(0, 0, "Sparks");
        (sparks.Art, sparks.Rate, sparks.Glow, sparks.Life, sparks.StartSize) = (Assets.Get<Art>("effects/star"), 30, 1, Vector2.One, new Vector2(0.5f));
        sparks.Add<ParticleSystemUnscaled>().useUnscaledTime = true;

        var drawn = page.Field(6, "One of three, upright").Picture(0, 0, "");
        // Tilted on purpose: without it, nobody could tell whether the component had set the
        // picture upright.
        drawn.Angle = 40;
        drawn.Add<SetAngleStart>();
        drawn.Object.With<Random_Sprites>(random => (random.imageFx, random.sprites) = (drawn, [Icon("coin"), Icon("gem"), Icon("star")]));

        var dots = page.Field(7, "Page dots");
        // The dots stand at -0.8, 0 and 0.8; only the middle one is selected, and it alone gets
        // the full pip.
        for (var i = 0; i < 3; i++)
        {
            var dot = dots.Group(i * 0.8f - 0.8f, 0).Add<Indicator>();
            (dot.index, dot.bttnRenderer) = (i, dot.Object.Picture(0, 0, "ui/pip", 0.6f));
            dot.SetSelect(i == 1, Assets.Get<Art>(i == 1 ? "ui/pip" : "ui/pip-off"));
        }

        var held = page.Field(8, "Press to hold the first").Add<Follower>();
        // Orbit puts the component on the field and returns the ship, so it has to be sought
        // upwards from the ship.
        held.script = moon.GetInParents<ChildRotateAround>()!;
        // The click itself does nothing; the holding and letting go hang on the down and moved
        // events set below.
        var button = held.Object.Button(0, 0, 2.4f, 1.2f, Look.Blue, "Hold", () => { });
        (button.eventDown, button.eventMoved) = (held.OnFollower, held.OffFollower);

        static Art? Icon(string name) => Assets.Get<Art>("icons/menu/" + name);
    }

    /// <summary>A ship that flies round a dot.</summary>
    static SceneObject Orbit(SceneObject field)
    {
        field.Picture(0, 0, "ui/knob", 0.3f);
        var ship = field.Picture(-0.8f, 0, Ship, 0.7f).Object;
        // The component sits on the field and turns the ship about it. Callers get only the ship,
        // which starts 0.8 left of the dot.
        field.With<ChildRotateAround>(orbit => (orbit.root, orbit.child, orbit.rotate) = (field, ship, true));
        return ship;
    }

    static void LateParts(SceneObject page)
    {
        var one = page.Field(0, "After 2 s");
        // No delay is given here, so the 2 s in the label stand for the component's own value and
        // must be kept in step with it.
        one.With<DelayAnimator>(late => late.animator = Parcel(one, 0));
        var row = page.Field(1, "One after another");
        // The parcels are listed from the top down, which is the order in which they are to begin.
        row.With<AutoActiveAnimator>(late => late.allAnimators = [Parcel(row, 1), Parcel(row, 0), Parcel(row, -1)]);
        var own = page.Field(2, "Each in its time");
        // Delays pair with parcels by index: the top one waits 3 s, the middle 1 s and the bottom
        // 2 s, so they begin in the order middle, bottom, top. Both arrays need the same length.
        own.With<AutoActiveAnimator1>(late => (late.allAnimators, late.allTimeDelay) = ([Parcel(own, 1), Parcel(own, 0), Parcel(own, -1)], [3, 1, 2]));
        // Like the first field, this one relies on the component's own delay for the 6 s in its
        // label.
        page.Field(3, "Takes a press after 6 s").Button(0, 0, 2.4f, 1.2f, Look.Blue, "Press", () => FloatingText.Show("Pressed")).Add<DelayActiveCollider>();
        var lit = page.Field(4, "Highlight");
        var light = lit.Picture(0, 0, "ui/focus", 2.2f).Object;
        // Hidden before the hint gets hold of it, so that the light is seen only once something
        // switches it on.
        light.SetActive(false);
        lit.Icon(0, 0, "menu/settings", 1.2f).Object.With<Tut_Settings>(hint => hint.focusEffect = light);
        page.Add<VibrateCamera>();
        var shake = page.Field(5, "A shake after 3 s").Icon(0, 0, "menu/explosion", 1.2f).Object;
        shake.With<Vibrate>(late => (late.timeDelay, late.timeVibrate, late.levelVibrate) = (3, 20, 0.1f));

        // Builds a gift with the parcel rig on it. The animator comes with the rig, so it can be
        // fetched only after Rigs.Build. Rows are 1.1 apart: 1, 0 and -1 give heights of 1.1, 0
        // and -1.1.
        static Animator Parcel(SceneObject field, float y)
        {
            var parcel = field.Icon(0, y * 1.1f, "menu/gift", 0.9f).Object;
            Rigs.Build("parcel", parcel, "Active");
            return parcel.Get<Animator>()!;
        }
    }

    static void Scalers(SceneObject page)
    {
        Stretch<ObjectScaler>(page.Field(0, "As high as the screen"));
        Stretch<BgObjectScaler>(page.Field(1, "Background"));
        Stretch<ScaleObject>(page.Field(2, "As wide as the screen"));
        var panel = Stretch<PanelScaler>(page.Field(3, "Down to a point"));
        // The point hangs on the page's bottom edge and not in the field, whose scale of a sixth
        // would shift it.
        panel.point = page.Edge(Anchor.Bottom).Group(0, -9.6f);
        page.Field(4, "By the screen's shape").Picture(0, 0, Ship, 1.5f).Object.With<BoundMultiScreen>(scaler => scaler.scaleY = true);
        var list = page.Field(5, "As long as its list");
        list.Picture(0, 0, "ui/button-blue", 2).Object.With<ContentScaler>(scaler => (scaler.bound, scaler.top, scaler.maxSize) = (list, 1.5f, 2));

        // Five coins going down in steps of 0.65 from 1.3 end at 1.3 - 4 * 0.65 = -1.3, which
        // centres the column in its field.
        var lined = Coins(page.Field(6, "Lined up").Group(0, 1.3f), 5).Add<AlignChildren>();
        (lined.verticle, lined.direction, lined.distance) = (true, -1, 0.65f);
        // Called last, when the coins and the settings it works with are in place.
        lined.SetAlign(false);
        var fading = page.Field(7, "Small off the middle");
        // Five gems from -1.3 to 1.3, with the third exactly in the middle, where it should stay
        // largest.
        for (var i = -2; i <= 2; i++)
            fading.Icon(i * 0.65f, 0, "menu/gem", 0.8f).Add<Object_Scale>().amount = 0.5f;
        // Ten coins in rows of four leave a last row of two, which shows how a short row is
        // placed.
        var grid = Coins(page.Field(8, "Grid").Group(-0.4f, 0.3f), 10).Add<AutoGrid>();
        (grid.symmetry, grid.numberInRow, grid.distance, grid.line) = (true, 4, 0.6f, 0.7f);

        // The field is shrunk and the scaler works on the picture inside it, so a picture
        // stretched to a width of 12 is seen 2 wide. Scaling the picture itself would mix with
        // what the scaler does.
        static T Stretch<T>(SceneObject field) where T : Stretcher, new()
        {
            field.Scale = new Vector2(1 / 6f);
            var picture = field.Sliced(0, -0.5f, 4, 4, "ui/button-blue");
            return picture.Object.With<T>(scaler => scaler.objectScale = picture);
        }

        // All coins lie on one spot; the component that the caller adds to the returned parent
        // spreads them.
        static SceneObject Coins(SceneObject parent, int count)
        {
            for (var i = 0; i < count; i++)
                parent.Icon(0, 0, "menu/coin", 0.55f);
            return parent;
        }
    }

    static void Tools(SceneObject page)
    {
        page.Add<AudioBehaviour2>();
        var machine = page.Add<FPSDisplay>();
        machine.dispOnlyFPS = false;
        var lines = page.Panel(0, 4, 10.1f, 4.8f).Body(-4.6f, 0, "", 4);
        var probe = page.Picture(0, -0.4f, Ship, 2).Add<TestAngle>();
        probe.Add<Rotate>().speedRotate = 30;
        var turned = page.Caption(0, -2, "");
        page.Caption(0, -5.6f, "Swipe to send the ship aside");
        page.Picture(0, -4.2f, Ship, 1.5f).Add<swipeTest>();
        page.Button(0, -7.4f, 5, 1.2f, Look.Blue, "A soft click", AudioBehaviour2.PlayClick);
        // The texts are fetched from the components again at each round. When no camera is found,
        // the name is null and the sentence simply ends after "by".
        page.Repeat(10, () =>
        {
            lines.Text = string.Join('\n', machine.Lines());
            turned.Text = $"Turned by {probe.Turned:0} degrees, seen by {ObjectDebug.FindCameras(probe.Position)?.Object.Name}";
        });
    }

    static void MapCamera()
    {
        // The mover needs the camera that SceneParts.Add returns, which is why this builder makes
        // its own scene and takes no page.
        var camera = SceneParts.Add();
        var world = new SceneObject("World");
        world.Add<SortGroup>();
        var sea = world.Picture(0, 0, "terrain/harbour/far");
        sea.Size = new Vector2(32, 40);
        // Three columns 10.6 apart in two rows, with the drawings alternating like a chessboard: i
        // = 4 gives x = 0, y = -9 and the deck.
        for (var i = 0; i < 6; i++)
            world.Picture((i % 3 - 1) * 10.6f, i < 3 ? 9 : -9, i % 2 == 0 ? "terrain/harbour/deck" : "terrain/harbour/tanks");
        world.Title(0, 0, "Drag the map");
        // Both boxes share one object and differ only in size. The outer one matches the sea; the
        // inner one leaves 2 at each side and 2.5 above and below. Change the sea and the outer
        // box together.
        var (outer, inner) = (world.Add<BoxCollider>(), world.Add<BoxCollider>());
        (outer.Size, inner.Size) = (new Vector2(32, 40), new Vector2(28, 35));
        camera.Object.With<CameraMoveMap>(mover => (mover.cameraView, mover.boxMax, mover.boxMin, mover.speedAmplitude) = (camera, outer, inner, 0.15f));
    }
}
