/*
 * Build sets up the heading, the voice and a label; from then on OnFrame writes the place reached
 * in the sound, while the Repeat routine starts the voice.
 */
namespace Quorvane.Core;

/// <summary>Plays one sound again and again, so that it can be judged alone.</summary>
sealed class SoundView : Component
{
    const float Pause = 0.8f;

    readonly Voice voice = Speaker.NewVoice();
    Label place = null!;

    public static void Build(Sound sound)
    {
        SceneParts.Add();
        var root = new SceneObject("Root");
        root.Heading(0, 1, sound.Name, 6, align: Align.Centre);
        var view = root.Add<SoundView>();
        (view.voice.Sound, view.voice.Loop) = (sound, sound.IsLoop);
        view.place = root.Number(0, -0.4f, "");
    }

    public override void OnStart() => StartRoutine(Repeat(voice.Sound!.Length + Pause));

    public override void OnFrame() => place.Text = $"{voice.Position:0.0} of {voice.Sound!.Length:0.0} s";

    IEnumerable<Wait> Repeat(float every)
    {
        // A looping voice is started once and goes on by itself; another starts again after its
        // length plus the pause, so a 2 s sound every 2.8 s.
        do
        {
            voice.Play();
            yield return Wait.Seconds(every);
        }
        while (!voice.Loop);
    }
}
