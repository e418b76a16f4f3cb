/*
 * Sets the whole text first, then uncovers one more letter every 0.03 seconds.
 */
namespace Quorvane.Hangar;

/// <summary>Types a text into the label beside it, letter by letter.</summary>
public sealed class TypedText : Component
{
    const float LetterTime = 0.03f;

    Routine typing;

    public void Type(string text)
    {
        // An older run would go on setting Shown for its own text.
        typing.Stop();
        Get<Label>()!.Text = text;
        typing = StartRoutine(TypeLetters(text));
    }

    IEnumerable<Wait> TypeLetters(string text)
    {
        var label = Get<Label>()!;
        for (var length = 1; length <= text.Length; length++)
        {
            label.Shown = length;
            yield return Wait.Seconds(LetterTime);
        }
    }
}
