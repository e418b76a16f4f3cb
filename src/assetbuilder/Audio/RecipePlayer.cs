/*
 * Turns a Recipe into a finished clip. Play mixes the layers, through MixLoop for families that
 * loop and through Mix for the others, then adds the room and sets the loudness. Mix places each
 * hit at its time on a track long enough for all, while MixLoop lays layers of equal length over
 * each other so that the end can run into the start.
 */
namespace Quorvane.AssetBuilder.Audio;

/// <summary>Mixes the layers of a sound effect.</summary>
static class RecipePlayer
{
    /// <summary>The room's echo against the sound itself.</summary>
    const float RoomShare = 0.31f;

    public static Clip Play(Recipe recipe)
    {
        var loops = recipe.Family.Loops;
        var mix = loops ? new Clip(MixLoop(recipe)) : Mix(recipe);
        if (recipe.Room > 0)
        {
            // What rings in a room is heard from both its sides.
            mix = mix.Mono ? new Clip(mix.Left, (float[])mix.Left.Clone()) : mix;
            AddRoom(mix, recipe.Room, loops);
        }
        // Comes last, because the room changes both the loudness and the peaks.
        Level.Set(mix, recipe.Family.Level, Level.Loudest, loops, recipe.Family.Peak);
        return mix;
    }

    static Clip Mix(Recipe recipe)
    {
        var parts = new List<(int Start, float[] Samples, float Gain, double Pan)>();
        uint seed = 1;
        foreach (var layer in recipe.Layers)
        {
            // With rep 3/800/-0.5 the hits come 0, 0.8 and 1.6 seconds after the start, at 0, -0.5
            // and -1 dB. From the second hit on, parts[^1] is the hit before it in the same layer,
            // so its samples can be shared.
            for (var i = 0; i < layer.Repeats; i++)
            {
                // Each hit of noise is a new one.
                var samples = i == 0 || layer.IsRandom ? Synthesizer.Render(layer, seed: seed++).Left : parts[^1].Samples;
                parts.Add(((int)((layer.Start + i * layer.RepeatAfter) * Clip.Rate), samples, Level.ToAmplitude(i * layer.RepeatLevel), layer.Pan));
            }
        }

        var length = 0;
        foreach (var (start, samples, _, _) in parts)
            length = Math.Max(length, start + samples.Length);
        // Leaves time for the room to ring out: a room of 2 seconds adds 1.6.
        length += (int)(recipe.Room * 0.8 * Clip.Rate);
        var mix = recipe.Layers.Exists(layer => layer.Pan != 0) ? new Clip(new float[length], new float[length]) : new Clip(new float[length]);
        foreach (var (start, samples, gain, pan) in parts)
        {
            var (left, right) = Level.Sides(pan);
            for (var i = 0; i < samples.Length; i++)
                mix.Left[start + i] += samples[i] * gain * left;
            for (var i = 0; i < samples.Length && !mix.Mono; i++)
                mix.Right[start + i] += samples[i] * gain * right;
        }
        return mix;
    }

    static float[] MixLoop(Recipe recipe)
    {
        var seconds = 0.0;
        // The longest envelope sets the length of the loop, and every layer is rendered to that
        // length.
        foreach (var layer in recipe.Layers)
            seconds = Math.Max(seconds, layer.Attack + layer.Hold + layer.Decay);

        uint seed = 1;
        var mix = new float[(int)Math.Round(seconds * Clip.Rate)];
        foreach (var layer in recipe.Layers)
        {
            var samples = Synthesizer.RenderLoop(layer, seconds, seed++);
            for (var i = 0; i < mix.Length; i++)
                mix[i] += samples[i];
        }
        return mix;
    }

    static void AddRoom(Clip mix, double seconds, bool loops)
    {
        var room = new Room(seconds);
        var left = (float[])mix.Left.Clone();
        var right = (float[])mix.Right.Clone();
        // The first run, on copies that are thrown away, leaves the room ringing, so that the
        // start of the loop already carries the echo of its end.
        if (loops)
            room.Run((float[])left.Clone(), (float[])right.Clone());
        room.Run(left, right);

        // The room must not end with a step.
        var fade = loops ? 0 : Math.Min(mix.Length, (int)(0.15 * seconds * Clip.Rate));
        for (var i = 0; i < mix.Length; i++)
        {
            // Without a loop the room's share falls evenly over the last 0.15 of its length, 0.3
            // seconds for a room of 2. In a loop fade is 0, the quotient is at least 1 and the
            // share stays full to the last sample.
            var share = RoomShare * Math.Min(1, (float)(mix.Length - i) / Math.Max(fade, 1));
            mix.Left[i] += left[i] * share;
            mix.Right[i] += right[i] * share;
        }
    }
}
