namespace Quorvane.Core;

/// <summary>Lets the parts of a board rise into place when it is shown, the upper ones first, in real time.</summary>
[Order(100)]
public sealed class Entrance : Component
{
    const float Rise = 0.4f;
    const int Frames = 10;

    /// <summary>How many frames later each unit further down begins.</summary>
    const float DelayPerUnit = 0.6f;

    sealed class Part(SceneObject target)
    {
        public readonly SceneObject Target = target;
        public readonly float Fade = target.Fade;
        public float Rest = target.LocalPosition.Y, Written = target.LocalPosition.Y, Delay;

        public void Show(float share)
        {
            // Whoever has placed the part meanwhile has the last word.
            if (Target.LocalPosition.Y != Written)
                Rest = Target.LocalPosition.Y;
            Written = Rest - Rise * (1 - share);
            Target.LocalPosition = Target.LocalPosition with { Y = Written };
            Target.Fade = Fade * share;
        }
    }

    readonly List<Part> parts = [];
    int frame = -1;

    public override void OnEnable() => frame = 0;

    // Begins only now, when the board has been filled and its anchors have found their places.
    public override void OnLate()
    {
        if (frame < 0)
            return;
        if (frame++ == 0)
            Begin();
        var done = true;
        foreach (var part in parts)
        {
            var share = Share(frame - part.Delay);
            part.Show(share);
            done &= share >= 1;
        }
        if (done)
            End();
    }

    public override void OnDisable()
    {
        foreach (var part in parts)
            part.Show(1);
        End();
    }

    void Begin()
    {
        var top = float.MinValue;
        for (var i = 0; i < Object.ChildCount; i++)
        {
            var child = Object.Child(i);
            if (!child.ActiveSelf || child.GetInChildren<ObjectFullScreen>() != null)
                continue;
            parts.Add(new Part(child));
            top = Math.Max(top, HeightOf(child));
        }
        foreach (var part in parts)
            part.Delay = (top - HeightOf(part.Target)) * DelayPerUnit;
    }

    // A group stands where its first picture or text does.
    static float HeightOf(SceneObject part) => part.GetInChildren<Drawable>()?.Position.Y ?? part.Position.Y;

    void End()
    {
        parts.Clear();
        frame = -1;
    }

    // Fast at first, then gently into place.
    static float Share(float frames)
    {
        var left = 1 - Math.Clamp(frames / Frames, 0, 1);
        return 1 - left * left;
    }
}
