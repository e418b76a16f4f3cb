namespace Quorvane.Core;

/// <summary>
/// A screen's wait for one answer: a veil with the busy mark keeps fingers away, and an answer that comes after the screen has gone is dropped.
/// The veil comes late enough that a prompt answer doesn't make it flash.
/// </summary>
public sealed class WaitCover : Widget
{
    const float Depth = -1.5f, UnseenFor = 0.1f, FadeIn = 0.2f;

    /// <summary>Seconds after which the veil lifts, although the wait goes on.</summary>
    public float timeOut = float.MaxValue;

    SceneObject cover = null!;
    int number;
    float age;

    public bool IsWaiting { get; private set; }
    public bool IsCovering => cover.ActiveSelf;

    /// <summary>Begins a wait; give the result to the request as its callback.</summary>
    public Action<T> For<T>(Action<T> then)
    {
        var mine = ++number;
        (IsWaiting, age, cover.Fade) = (true, 0, 0);
        cover.SetActive(true);
        return answer =>
        {
            if (mine != number)
                return;
            Drop();
            then(answer);
        };
    }

    /// <summary>Ends the wait without its answer.</summary>
    public void Drop()
    {
        number++;
        IsWaiting = false;
        cover.SetActive(false);
    }

    public override void OnDisable() => Drop();

    public override void OnFrame()
    {
        if (!IsCovering)
            return;
        age += Time.RealDelta;
        cover.Fade = Math.Clamp((age - UnseenFor) / FadeIn, 0, 1);
        cover.SetActive(age < timeOut);
    }

    protected override void Layout()
    {
        cover = new SceneObject("Cover", Object) { LocalPosition = new Vector3(0, 0, Depth) };
        cover.SetActive(false);
        cover.Add<SortGroup>().Order = 1;
        cover.TouchShield();
        cover.Veil();
        cover.BusyMark(0, 0, 1.9f).SetActive(true);
    }
}
