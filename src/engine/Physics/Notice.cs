namespace Quorvane.Engine;

/// <summary>A notice to be given in this step.</summary>
readonly record struct Notice(Collider Hearer, int HearerLife, Collider Other, int OtherLife, ContactKind Kind) : IComparable<Notice>
{
    /// <summary>
    /// Whether both sides are still there as they were when they met. The second side of a solid contact hears of it
    /// also when the first has parked itself meanwhile.
    /// </summary>
    public bool Holds =>
        Hearer.On && Hearer.Life == HearerLife && (Kind == ContactKind.Solid || Other.On && Other.Life == OtherLife);

    public int CompareTo(Notice other)
    {
        var order = Hearer.Number.CompareTo(other.Hearer.Number);
        return order != 0 ? order : Other.Number.CompareTo(other.Other.Number);
    }
}

enum ContactKind : byte { Begin, Stay, End, Solid }
