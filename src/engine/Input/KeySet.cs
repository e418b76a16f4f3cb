/*
 * Packs a set of keys into 128 bits, each key at the bit of its numeric value, so that whole sets
 * combine in one operation.
 */
namespace Quorvane.Engine;

/// <summary>A set of keys that are down.</summary>
public struct KeySet
{
    UInt128 bits;

    public readonly bool Has(Key key) => (bits >> (int)key & 1) != 0;
    public readonly KeySet And(KeySet other) => new() { bits = bits & other.bits };
    public readonly KeySet Without(KeySet other) => new() { bits = bits & ~other.bits };

    public void Set(Key key, bool down)
    {
        if (down)
            bits |= UInt128.One << (int)key;
        else
            bits &= ~(UInt128.One << (int)key);
    }
}
