namespace Quorvane.Bosses;

/// <summary>Lets a boss die before our eyes: what its defeat brings comes when the clip is over.</summary>
public sealed class DeathClip : Component
{
    const string Clip = "Die";

    [Plays(Clip)]
    public Animator dying = null!;

    public Action? defeated;

    public override void OnCreate() => dying.Completed += clip =>
    {
        if (clip == Clip)
            defeated?.Invoke();
    };

    public void PlayDeath() => dying.Trigger(Clip);
}
