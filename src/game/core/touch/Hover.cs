namespace Quorvane.Core;

/// <summary>Brightens the pictures of the button that the pointer rests on.</summary>
sealed class Hover
{
    /// <summary>Anything taller is a veil that closes something.</summary>
    const float TallestButton = 6;

    static readonly Color light = new(0.75f, 0.9f, 1, 0.16f), none = new(0, 0, 0, 0);

    readonly List<Sprite> lit = [];
    Collider? button;

    public void MoveTo(Collider? under)
    {
        if (under == button)
            return;
        button = under;
        Paint(none);
        lit.Clear();
        if (under != null && under.Bounds.Size.Y <= TallestButton)
            under.Object.GetAll(lit, true);
        Paint(light);
    }

    void Paint(Color color)
    {
        foreach (var sprite in lit)
            sprite.HitColor = color;
    }
}
