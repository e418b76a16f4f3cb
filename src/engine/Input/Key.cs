/*
 * Names the keys and packs sets of them into 128 bits, where a key's numeric value is the position
 * of its bit.
 */
namespace Quorvane.Engine;

/// <summary>
/// Values run from 0 to 63 and must stay below 128: UInt128 shifts wrap around, so 128 would share
/// None's bit.
/// </summary>
public enum Key : byte
{
    None, Escape, Space, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, Shift, Control, Alt,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <summary>A set of keys that are down.</summary>
public struct KeySet
{
    UInt128 bits;

    public readonly bool Has(Key key) => (bits >> (int)key & 1) != 0;
    public readonly KeySet And(KeySet other) => new() { bits = bits & other.bits };
    public readonly KeySet Without(KeySet other) => new() { bits = bits & ~other.bits };

    public void Set(Key key, bool down)
    {
        if (down) bits |= UInt128.One << (int)key;
        else bits &= ~(UInt128.One << (int)key);
    }
}
