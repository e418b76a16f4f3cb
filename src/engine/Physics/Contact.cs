namespace Quorvane.Engine;

/// <summary>That one collider touches another, kept by the one that hears of it. The lives tell whether either was away meanwhile.</summary>
struct Contact
{
    public Collider Other;
    public int OtherLife;
    public bool Touching;
}
