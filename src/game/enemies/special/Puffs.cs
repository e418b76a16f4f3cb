/*
 * Switches the particles between timeOn seconds of play and timeOff seconds of rest, starting each
 * enable with a rest.
 */
namespace Quorvane.Enemies;

/// <summary>Lets the particles beside it come in puffs.</summary>
public sealed class Puffs : Component
{
    public float timeOn = 1.6f, timeOff = 1.6f;

    Particles? particles;
    float next;
    bool on;

    public override void OnEnable()
    {
        particles ??= Get<Particles>()!;
        // Turn alone is to start them.
        particles.AutoPlay = false;
        particles.Stop();
        on = false;
        next = Time.Now + timeOff;
    }

    public override void OnFrame()
    {
        foreach (var _ in Time.Beats)
            if (Time.Reached(next))
                Turn();
    }

    void Turn()
    {
        on = !on;
        // Counted from the moment of the switch, with on already flipped.
        next = Time.Now + (on ? timeOn : timeOff);
        if (on)
            particles!.Play();
        else
            particles!.Stop();
    }
}
