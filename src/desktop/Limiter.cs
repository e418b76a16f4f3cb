namespace Quorvane.Desktop;

/// <summary>
/// Keeps the sum of all sounds within full scale: turns it down shortly before a peak and slowly up again. What stays
/// below passes unchanged, a moment later.
/// </summary>
sealed class Limiter
{
    const int Ahead = 2 * Mixer.Rate / 1000;
    const float Recovery = 1f / (Mixer.Rate / 8);

    readonly float[] waiting = new float[Ahead * 2];
    int place, hold;
    float gain = 1, lowest = 1, fall;

    /// <param name="sound">Left and right by turns.</param>
    public void Pass(Span<float> sound)
    {
        for (var i = 0; i < sound.Length; i += 2)
        {
            Look(1 / Math.Max(1, Math.Max(Math.Abs(sound[i]), Math.Abs(sound[i + 1]))));
            (waiting[place], sound[i]) = (sound[i], Math.Clamp(waiting[place] * gain, -1, 1));
            (waiting[place + 1], sound[i + 1]) = (sound[i + 1], Math.Clamp(waiting[place + 1] * gain, -1, 1));
            place = (place + 2) % waiting.Length;
        }
    }

    // The gain falls evenly, so that it is low enough when the peak that is just coming in goes out.
    void Look(float wanted)
    {
        if (wanted < 1 && wanted <= lowest)
            (lowest, hold) = (wanted, Ahead + 1);
        fall = Math.Max(fall, (gain - wanted) / Ahead);
        if (hold > 0)
        {
            hold--;
            gain = Math.Min(gain, Math.Max(gain - fall, lowest));
        }
        else
        {
            (lowest, fall) = (1, 0);
            gain = Math.Min(gain + Recovery, 1);
        }
    }
}
