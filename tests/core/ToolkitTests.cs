/*
 * Checks a mixed set of helpers: delayed components, the map camera, screen scalers, the MyLib
 * functions, scene unloading and the rating of machines. The tests share no fields; each makes its
 * own host where it needs one, and those that wait count frames to tell when something happened.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class ToolkitTests
{
    [Fact]
    public void A_wait_of_the_life_before_does_not_enable_a_collider_early()
    {
        var host = Scene.Begin(() => { });
        var box = new SceneObject("Late").Add<BoxCollider>();
        var late = box.Add<DelayActiveCollider>();
        host.Run(300);
        late.Enabled = false;
        late.Enabled = true;
        host.Run(350);
        // The wait restarts at the second enabling and ends 350 to 365 frames later. Had the first
        // wait lived on, the collider would have come on some 50 to 65 frames into this run.
        Assert.False(box.Enabled);
        host.Run(15);
        Assert.True(box.Enabled);
    }

    /// <summary>
    /// The camera moves against the finger. Half its view is 5.4 wide, so the outer box stops it at
    /// 15 - 5.4 = 9.6 during the drag, and the inner one draws it back to 10 - 5.4 = 4.6 after the
    /// release. Moving back by 1 takes it from 9.6 to 8.6 at once, so the way dragged beyond the
    /// limit is not stored.
    /// </summary>
    [Theory]
    [InlineData(-2, "", 2)]
    [InlineData(-30, "", 9.6f)]
    [InlineData(-30, "40 up", 4.6f)]
    [InlineData(-30, "30 move -29 0 5", 8.6f)]
    public void The_map_camera_follows_the_finger_within_its_boxes(float dragTo, string then, float x)
    {
        var host = Scene.Begin(() => { }, "5 down 0 0", $"6 move {dragTo} 3 10", then);
        var world = new SceneObject("World");
        var (outer, inner, mover) = (world.Add<BoxCollider>(), world.Add<BoxCollider>(), Camera.Main!.Add<CameraMoveMap>());
        (outer.Size, inner.Size) = (new Vector2(30), new Vector2(20));
        (mover.cameraView, mover.boxMax, mover.boxMin, mover.vertical) = (Camera.Main, outer, inner, false);
        host.Run(90);
        Assert.Equal(x, Camera.Main.Position.X, 0.01f);
        // The drag also goes up by 3, which must have no effect while vertical is false.
        Assert.Equal(0, Camera.Main.Position.Y);
    }

    [Theory]
    [InlineData(1080, 2640, 24.84f, 26.4f, 10.8f)]
    [InlineData(1536, 2048, 19.2f, 19.2f, 14.4f)]
    public void Scalers_fit_a_box_to_the_screen(int width, int height, float limited, float high, float wide)
    {
        var host = new Host(new HostOptions { ScreenWidth = width, ScreenHeight = height });
        SceneParts.AddCamera("Camera");
        var (first, second, third) = (Make<ObjectScaler>(), Make<BgObjectScaler>(), Make<ScaleObject>());
        host.Run(2);
        // Packing the three sizes into vectors checks them with one tolerance. On the tall screen
        // the first box stops at 24.84 while the second fills the height of 26.4; on the other
        // both reach 19.2.
        Assert.True(Vector3.Distance(new(limited, high, wide), new(first.Size.Y, second.Size.Y, third.Size.X)) < 0.001f);

        static BoxCollider Make<T>() where T : Stretcher, new()
        {
            var scaler = new SceneObject("Box").Add<T>();
            return scaler.boxScale = scaler.Add<BoxCollider>();
        }
    }

    [Fact]
    public void Objects_are_reused_layered_and_led()
    {
        var host = Scene.Begin(() => { });
        var list = new List<SceneObject>();
        SceneObject Pull() => MyLib.PullingObject(list, () => new SceneObject("Copy"), most: 1);
        // The first copy is still active, so the second call makes another; with room for one,
        // that copy stays out of the list.
        var (first, beyond) = (Pull(), Pull());
        first.SetActive(false);
        // The tuple is evaluated from left to right, so the count is taken after the third pull
        // has reused first.
        Assert.Equal((first, 1, false), (Pull(), list.Count, beyond.Get<PropertiesObject>()!.pulling));

        var picture = new SceneObject("Picture", first).Add<Sprite>();
        picture.SetActive(false);
        picture.Order = 2;
        MyLib.SetLayer(first, 10);
        MyLib.SetLayer(first, 5);
        MyLib.FadeOpacity(first, 0.3f);
        // The layer is added to the picture's own order, 2 + 5 = 7, and not to the result of the
        // earlier call with 10. Both helpers reach the picture although it is switched off.
        Assert.Equal((7, Color.White.WithAlpha(0.3f)), (picture.Order, picture.Color));

        SceneObject? reached = null;
        beyond.Position = new Vector3(0, -3, 0);
        beyond.Add<BoxCollider>().Size = Vector2.One;
        // The target lies straight below, at -90 degrees, and the offset of 90 brings the angle to
        // 0.
        Assert.Equal(0, MyLib.LookAt(first, beyond.Position, 90), 0.01f);
        MyLib.MoveFolow(first, beyond, 6, false, target => reached = target);
        host.Run(35);
        Assert.Same(beyond, reached);
        // The collider belongs to beyond, which has the same name, so first is found beside it
        // only after travelling there.
        Assert.Equal((true, false), (MyLib.HasCollider("Copy", first.Position.XY()), MyLib.HasCollider("Copy", Vector2.Zero)));
    }

    [Fact]
    public void A_bar_is_laid_between_two_places_and_dressed_like_a_model()
    {
        Scene.Begin(() => { });
        var (bar, model) = (new SceneObject("Bar").Add<Sprite>(), new SceneObject("Model").Add<Sprite>());
        model.Grey = 1;
        bar.Add<BoxCollider>().Size = Vector2.One;
        MyLib.Connect(bar.Object, new(1, 1, 0), new(1, 5, 0), 0, true, true);
        MyLib.ChangeMatetiral(bar.Object, model);
        MyLib.TintColor(bar.Object, Palette.Gold);
        // The bar runs from y = 1 to y = 5, so 4.8 is on it and 5.2 is past its end.
        Assert.Equal((bar, null), (MyLib.GetTypeOnPosition<Sprite>(new(1, 4.8f)), MyLib.GetTypeOnPosition<Sprite>(new(1, 5.2f))));
        Assert.Equal((1, Palette.Gold, 10), (bar.Grey, bar.Color, MyLib.Combination(2, 5)));
    }

    sealed class Lasting : SingletonPersistent<Lasting>;

    [Fact]
    public void An_unloaded_scene_leaves_only_what_outlives_it()
    {
        var host = Scene.Begin(() => new SceneObject("Lasting").Add<Lasting>());
        var lasting = Lasting.Instance!;
        // Home is not the loaded scene, so the camera has to survive this call; the next one names
        // the current scene by its index.
        LoadingManager.UnloadScene(LoadingManager.Scene.Home);
        host.Run(2);
        Assert.NotNull(Camera.Main);
        LoadingManager.UnloadScene((LoadingManager.Scene)Scenes.Index);
        host.Run(2);
        Assert.Equal((null, lasting), (Scenes.First<Camera>(), Lasting.Instance));
        lasting.SetParent("Services");
        Assert.Equal("Services", lasting.Parent!.Name);
    }

    [Fact]
    public void A_late_shake_comes_once_however_often_it_was_enabled()
    {
        var host = Scene.Begin(() => new SceneObject("Holder").Add<VibrateCamera>().Add<Vibrate>().timeDelay = 1);
        host.Run(30);
        var late = Scenes.First<Vibrate>()!;
        late.Enabled = false;
        late.Enabled = true;
        // Enabling again restarts the wait, which ends between 55 and 65 frames later; a leftover
        // first wait would have shaken the camera about 30 frames earlier.
        Assert.False(host.RunUntil(VibrateCamera.IsVibrating, 55));
        Assert.True(host.RunUntil(VibrateCamera.IsVibrating, 10));
    }

    /// <summary>
    /// The limit is exclusive: 512 is not enough and 513 is.
    /// </summary>
    [Theory]
    [InlineData(512, false)]
    [InlineData(513, true)]
    public void A_strong_machine_has_more_than_half_a_gigabyte_for_pictures(int memory, bool strong)
    {
        _ = new Host(new HostOptions { GraphicsMemory = memory });
        Assert.Equal(strong, MyLib.CheckDevice());
    }

    [Theory]
    [InlineData(50, 8, 2048, 64000, 5)]
    [InlineData(30, 4, 1024, 18000, 2)]
    [InlineData(9, 2, 128, 500, 0)]
    public void A_machine_gets_a_level_by_its_capacity(int shaders, int processors, int memory, int capacity, int level) =>
        Assert.Equal((capacity, level), (FPSDisplay.GetCapacity(shaders, processors, memory), FPSDisplay.GetLevel(FPSDisplay.GetNeed(1080, 1920), capacity)));
}
