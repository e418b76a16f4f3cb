namespace Quorvane.AssetBuilder.Audio;

/// <summary>Mixes the layers of a sound effect.</summary>
static class RecipePlayer
{
    /// <summary>The room's echo against the sound itself.</summary>
    const float RoomShare = 0.22f;

    public static Clip Play(Recipe recipe)
    {
        var loops = recipe.Family.Loops;
        var mix = new Clip(loops ? MixLoop(recipe) : Mix(recipe));
        if (recipe.Room > 0)
            AddRoom(mix.Left, recipe.Room, loops);
        Level.Set(mix, recipe.Family.Level, Level.Loudest, loops);
        return mix;
    }

    static float[] Mix(Recipe recipe)
    {
        var parts = new List<(int Start, float[] Samples, float Gain)>();
        uint seed = 1;
        foreach (var layer in recipe.Layers)
        {
            for (var i = 0; i < layer.Repeats; i++)
            {
                // Each hit of noise is a new one.
                var samples = i == 0 || layer.Wave == Wave.Noise ? Synthesizer.Render(layer, seed: seed++).Left : parts[^1].Samples;
                parts.Add(((int)((layer.Start + i * layer.RepeatAfter) * Clip.Rate), samples, Level.ToAmplitude(i * layer.RepeatLevel)));
            }
        }

        var length = 0;
        foreach (var (start, samples, _) in parts)
            length = Math.Max(length, start + samples.Length);
        var mix = new float[length + (int)(recipe.Room * 0.8 * Clip.Rate)];
        foreach (var (start, samples, gain) in parts)
            for (var i = 0; i < samples.Length; i++)
                mix[start + i] += samples[i] * gain;
        return mix;
    }

    static float[] MixLoop(Recipe recipe)
    {
        var seconds = 0.0;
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

    static void AddRoom(float[] mix, double seconds, bool loops)
    {
        var room = new Room(seconds);
        var left = (float[])mix.Clone();
        var right = (float[])mix.Clone();
        if (loops)
            room.Run((float[])mix.Clone(), (float[])mix.Clone());
        room.Run(left, right);

        // The room must not end with a step.
        var fade = loops ? 0 : Math.Min(mix.Length, (int)(0.15 * seconds * Clip.Rate));
        for (var i = 0; i < mix.Length; i++)
            mix[i] += (left[i] + right[i]) * RoomShare * Math.Min(1, (float)(mix.Length - i) / Math.Max(fade, 1));
    }
}
