namespace Quorvane.Core;

/// <summary>Shows one of three pictures at each activation, in its own size whatever it hangs on.</summary>
public sealed class Random_Sprites : Component
{
    const int Choices = 3;

    public Sprite imageFx = null!;
    public Art?[] sprites = [];

    public override void OnEnable()
    {
        Scale = Vector2.One / (Parent?.WorldScale ?? Vector2.One);
        imageFx.Art = sprites[Chance.Range(0, Choices)];
    }
}
