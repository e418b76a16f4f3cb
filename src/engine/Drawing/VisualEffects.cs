namespace Quorvane.Engine;

/// <summary>All trails and particles at work. Who leaves makes a hole that is closed later, so nothing is ever searched.</summary>
static class VisualEffects
{
    static VisualEffect?[] all = new VisualEffect?[64];
    static int count, holes;

    /// <summary>Looks may differ from run to run; rules may not. So effects have numbers of their own.</summary>
    public static readonly RandomStream Chance = new(1);

    public static void Add(VisualEffect effect)
    {
        if (count == all.Length) Array.Resize(ref all, count * 2);
        effect.EffectIndex = count;
        all[count++] = effect;
    }

    public static void Remove(VisualEffect effect)
    {
        if (effect.EffectIndex < 0) return;
        all[effect.EffectIndex] = null;
        effect.EffectIndex = -1;
        holes++;
    }

    public static void Advance()
    {
        if (holes > 0) CloseHoles();
        if (!Host.HasPicture) return;
        for (var i = 0; i < count; i++) all[i]!.Advance();
    }

    public static void Step()
    {
        for (var i = 0; i < count; i++) all[i]?.Step();
    }

    static void CloseHoles()
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (all[i] is not { } effect) continue;
            effect.EffectIndex = kept;
            all[kept++] = effect;
        }
        Array.Clear(all, kept, count - kept);
        (count, holes) = (kept, 0);
    }

    [ProcessReset]
    static void ResetStatics()
    {
        Array.Clear(all);
        count = holes = 0;
        Chance.Seed(1);
    }
}
