/*
 * Keeps the started voices: Voice.Begin enters them, Advance drops the ended ones, and a change of
 * Paused holds or continues those listed.
 */
using System.Runtime.InteropServices;

namespace Quorvane.Engine;

/// <summary>All voices of the game, and the pause that holds the sounding ones.</summary>
public static class Speaker
{
    static readonly List<Voice> sounding = [];
    static bool paused;

    /// <summary>
    /// Looks into the list's own array, so use it up before Begin, Advance or Clear changes the
    /// list.
    /// </summary>
    internal static ReadOnlySpan<Voice> Sounding => CollectionsMarshal.AsSpan(sounding);

    public static Voice NewVoice() => new();

    public static bool Paused
    {
        get => paused;
        set
        {
            if (paused == value)
                return;
            paused = value;
            foreach (var voice in sounding)
            {
                if (value)
                    voice.Hold();
                else
                    voice.GoOn();
            }
        }
    }

    internal static void Begin(Voice voice)
    {
        if (!sounding.Contains(voice))
            sounding.Add(voice);
    }

    internal static void Advance()
    {
        // Backwards, since RemoveAt moves later entries down and a forward walk would skip one.
        for (var i = sounding.Count - 1; i >= 0; i--)
        {
            if (sounding[i].Playing)
                continue;
            // Without this, setting Loop on an ended voice would make it count as playing again.
            sounding[i].Stop();
            sounding.RemoveAt(i);
        }
    }

    internal static void Clear()
    {
        sounding.Clear();
        paused = false;
    }
}
