using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>What an opened flower does: its petals fly off and it is gone.</summary>
public sealed class Flower_Bloom : Fragments
{
    void Bloom()
    {
        BurstRing(Position, Angle);
        Effects.Show(91001, Position);
        PoolingManager.PoolObject(Object);
    }
}
