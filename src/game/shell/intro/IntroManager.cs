/*
 * The Story animation sets the pace, and its end calls OnStoryEnded. Tell shows the texts, and
 * OnStoryFades stops the music and fades the whole picture. The end of the story, the skip button
 * and the escape event all meet in Leave, which goes to the menu scene. Layout moves the pictures,
 * the text box and the button under one group, so that a single fade reaches them all.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Shell;

/// <summary>Tells the story in three pictures and two texts, then goes on to the title.</summary>
public sealed class IntroManager : Widget
{
    const float LeaveSpeed = 4;

    static readonly SavedFlag wasSeen = new("ViewIntro");

    [Plays("Story", ends: nameof(OnStoryEnded))] public Animator story = null!;

    SceneObject box = null!, everything = null!;
    Label text = null!;
    bool isLeaving;

    /// <summary>Whether the story was seen; then the scene goes straight on. The map clears it to show the story again.</summary>
    public static bool viewIntro { get => wasSeen.IsSet; set => wasSeen.Set(value); }

    public override void OnCreate()
    {
        // A story already seen is passed over here, before it starts.
        if (viewIntro)
            LoadingManager.LoadScene(LoadingManager.Scene.Menu);
    }

    public override void OnStart()
    {
        // Set at the start and not at the end, so a story that is skipped counts as seen.
        viewIntro = true;
        AudioManager.PlayMusic(AllClipName.Bgm_Game5, false, true);
        this.RegisterListener(EventID.OnEscape, _ => Leave());
    }

    void OnFirstText() => Tell("introText1");
    void OnSecondText() => Tell("introText2");

    void OnStoryFades()
    {
        AudioManager.PlayMusic(AllClipName.None, false, true);
        StartRoutine(IEFade());
    }

    void OnStoryEnded() => Leave();

    void Tell(string key)
    {
        text.SetText(LanguageManager.GetText(key));
        box.SetActive(true);
    }

    IEnumerable<Wait> IEFade()
    {
        // Takes about a second, as alpha loses the time of each frame.
        for (var alpha = 1f; alpha > 0; alpha -= Time.Delta)
        {
            everything.Fade = alpha;
            yield return Wait.Frame;
        }
        // The loop ends once alpha is at or below 0 without drawing it, so the last step is set
        // here.
        everything.Fade = 0;
    }

    void Leave()
    {
        // A skip during the story could be followed by its end or by escape; only the first of
        // them starts the change of scene.
        if (isLeaving)
            return;
        isLeaving = true;
        LoadingManager.FadeToScene(LoadingManager.Scene.Menu, LeaveSpeed);
    }

    protected override void Layout()
    {
        everything = Object.Group(0, 0, "Story");
        var rig = Rigs.Build("story", Object);
        for (var i = 1; i <= 3; i++)
        {
            var picture = rig.Node(i.ToString());
            // The rig's nodes hang under the widget itself, so they are moved into the group that
            // fades.
            picture.SetParent(everything, false);
            picture.Backdrop("terrain/story/" + i);
        }
        story = Get<Animator>()!;
        box = everything.Edge(Anchor.Bottom).Panel(0, -6.6f, 9.8f, 2.7f);
        text = box.Text(0, 0, "", TextStyles.Body, 4.2f, 8.9f);
        // The box stays hidden until Tell has something to say.
        box.SetActive(false);
        everything.Edge(Anchor.Bottom).Button(3.6f, -8.75f, 2.6f, 1, Look.Blue, "txt_skip", Leave);
    }

    [Registers]
    static void Register() => Scenes.Add((int)LoadingManager.Scene.Intro, "Intro", () =>
    {
        SceneParts.Add();
        new SceneObject("Intro") { Layer = Layer.UI }.Part<IntroManager>(0, 0);
    });
}
