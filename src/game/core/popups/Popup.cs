namespace Quorvane.Core;

/// <summary>
/// Base of the small dialogs that a screen shows over itself: switch the object on, and it comes in; it leaves by itself.
/// All of it runs in real time, so it works while the game is frozen.
/// </summary>
public class Popup : Widget
{
    const float Depth = -40, ShieldDepth = -5;
    const int FlightFrames = 24;

    static readonly List<Popup> open = [];

    [Plays("Hide", ends: nameof(OffBoard))] public Animator anim = null!;

    /// <summary>Runs when the popup has closed.</summary>
    public Action? animEventCallback;

    /// <summary>A button into which the popup flies when it is turned down, instead of shrinking where it is.</summary>
    public SceneObject? fliesInto;

    SceneObject leavingShield = null!, veil = null!;

    /// <summary>The part that grows and shrinks; everything but the veil hangs on it.</summary>
    protected SceneObject Window { get; private set; } = null!;

    /// <summary>From the press that closes it until it is gone; meanwhile it takes no other.</summary>
    public bool IsLeaving => leavingShield.ActiveSelf;

    /// <summary>The popup that was opened last.</summary>
    public static Popup? Top => open.Count > 0 ? open[^1] : null;

    /// <summary>Makes a popup, hidden until its object is switched on.</summary>
    public static T Make<T>(SceneObject? parent) where T : Popup, new() => Make<T>(parent, BringToFront, false);

    /// <summary>Something unseen that keeps fingers from boards and bars, as a popup does.</summary>
    public static SceneObject Shield(SceneObject parent)
    {
        var shield = parent.Group(0, 0, "Shield");
        BringToFront(shield);
        return shield;
    }

    public virtual void OnPressedButtonExit()
    {
        if (fliesInto == null)
            Hide();
        else if (!IsLeaving)
            StartRoutine(HideGifts(fliesInto));
    }

    /// <summary>Called when the popup has shrunk away.</summary>
    public virtual void OffBoard()
    {
        SetActive(false);
        animEventCallback?.Invoke();
    }

    /// <summary>What the back key does while this popup is the top one.</summary>
    public virtual void Escape() => OnPressedButtonExit();

    public override void OnEnable() => open.Add(this);

    public override void OnDisable()
    {
        open.Remove(this);
        leavingShield.SetActive(false);
        if (fliesInto != null)
            (anim.Enabled, Window.LocalPosition, Window.Scale, veil.Fade) = (true, Vector3.Zero, Vector2.One, 1);
    }

    protected void Hide()
    {
        if (IsLeaving || !ActiveInTree)
            return;
        leavingShield.SetActive(true);
        anim.Trigger("Hide");
    }

    protected sealed override void Layout()
    {
        var rig = Rigs.Build("popup", Object);
        veil = rig.Node("veil").Veil().Object;
        Window = rig.Node("window");
        anim = Get<Animator>()!;
        anim.RealTime = true;
        Layout(Window);
        leavingShield = Object.Group(0, 0, "Leaving");
        leavingShield.LocalPosition = new Vector3(0, 0, ShieldDepth);
        leavingShield.TouchShield();
        leavingShield.SetActive(false);
    }

    /// <summary>Places the parts on the window, whose middle is (0, 0).</summary>
    protected virtual void Layout(SceneObject window) { }

    IEnumerable<Wait> HideGifts(SceneObject button)
    {
        leavingShield.SetActive(true);
        anim.Enabled = false;
        var from = Window.Position;
        for (var frame = 1; frame <= FlightFrames; frame++)
        {
            var left = 1 - frame / (float)FlightFrames;
            Window.Position = Maths.Lerp(button.Position with { Z = from.Z }, from, left);
            (Window.Scale, veil.Fade) = (new Vector2(left), left);
            yield return Wait.Frame;
        }
        OffBoard();
    }

    static void BringToFront(SceneObject root)
    {
        root.LocalPosition = new Vector3(0, 0, Depth);
        root.Add<SortGroup>().Order = 1;
        root.TouchShield();
    }

    [ProcessReset]
    static void ResetStatics() => open.Clear();
}
