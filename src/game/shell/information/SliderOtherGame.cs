/*
 * A routine runs while the component is enabled: it waits, picks a neighbouring part at random,
 * and slides the sprite's offset there frame by frame.
 */
namespace Quorvane.Shell;

/// <summary>Now and then slides the tiled picture beside it on to another of its parts, forwards or back.</summary>
public sealed class SliderOtherGame : Component
{
    public enum Side { horizontal, vertical }

    public Side side = Side.vertical;
    public int countSlide = 2;
    public float speed = 1, timeDelay = 5;

    public override void OnEnable() => StartRoutine(Slide(Get<Sprite>()!));
    /// <summary>
    /// Without this, enabling again would start a second routine on the same offset.
    /// </summary>
    public override void OnDisable() => StopRoutines();

    IEnumerable<Wait> Slide(Sprite picture)
    {
        var axis = side == Side.vertical ? Vector2.UnitY : Vector2.UnitX;
        // Keeps the offset across the axis and sets the one along it: vertical with two parts
        // gives 0.5, from where the next stop is 0 or 1.
        picture.Offset = picture.Offset * (Vector2.One - axis) + axis / countSlide;
        while (true)
        {
            yield return Wait.RealSeconds(timeDelay);
            var next = picture.Offset + axis / countSlide * (Chance.Range(0, 2) == 0 ? 1 : -1);
            while (picture.Offset != next)
            {
                picture.Offset = Maths.MoveTowards(picture.Offset, next, speed * Time.RealDelta);
                yield return Wait.Frame;
            }
        }
    }
}
