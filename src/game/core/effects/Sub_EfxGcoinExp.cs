namespace Quorvane.Core;

/// <summary>Knows the icon of each reward and the counter it flies to. It only shows: the wallet is changed by whoever calls it.</summary>
public sealed class Sub_EfxGcoinExp : Component
{
    /// <summary>The one of the scene.</summary>
    public static Sub_EfxGcoinExp? instance;

    public Art? sprGcoin, sprGem, sprEnergy, sprTicket, sprKey0, sprKey1, sprKey2;
    public SceneObject? traPosGcoin, traPosGem, traPosEnergy, traPosTicket;

    /// <param name="traEnd">The usual counter when there is none.</param>
    /// <param name="objScale">-1 gives each icon a size of its own.</param>
    /// <param name="number">-1 is a full burst.</param>
    public static void CallEffectStatic(TypeEfxGcoinExp type, SceneObject traStart, SceneObject? traEnd = null, float objScale = -1, int number = -1)
    {
        if (!Exists(instance) || !Exists(traStart))
            return;
        BonusEffect.SetSeedActiveStatic(true);
        var (icon, counter) = instance!.Find(type);
        if ((traEnd ?? counter) is { } end)
            BonusEffect.ShowStatic(traStart, end, icon, null, objScale, number);
    }

    public static void CallEffectStatic(TypeEfxGcoinExp type, Vector3 pStart)
    {
        if (!Exists(instance))
            return;
        BonusEffect.SetSeedActiveStatic(true);
        var (icon, counter) = instance!.Find(type);
        if (counter != null)
            BonusEffect.ShowStatic(pStart, counter, icon, null);
    }

    public override void OnCreate() => instance = this;

    (Art? Icon, SceneObject? Counter) Find(TypeEfxGcoinExp type) => type switch
    {
        TypeEfxGcoinExp.Gcoin => (sprGcoin, traPosGcoin),
        TypeEfxGcoinExp.Gem => (sprGem, traPosGem),
        TypeEfxGcoinExp.Energy => (sprEnergy, traPosEnergy),
        TypeEfxGcoinExp.Key0 => (sprKey0, traPosTicket),
        TypeEfxGcoinExp.Key1 => (sprKey1, traPosTicket),
        TypeEfxGcoinExp.Key2 => (sprKey2, traPosTicket),
        _ => (sprTicket, traPosTicket),
    };

    [ProcessReset]
    static void ResetStatics() => instance = null;
}
