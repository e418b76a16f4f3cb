using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>Says over a closed place what opens it, and goes away by itself.</summary>
sealed class MapBubble : Widget
{
    const float Life = 2.6f;

    Label text = null!;

    /// <param name="above">How far over the middle of the place its tip points.</param>
    public void Show(SceneObject place, float above, string key, params object[] values)
    {
        SetActive(false);
        Position = place.Position + new Vector3(0, above, 0);
        text.SetText(key, values);
        SetActive(true);
        StartRoutine(Leave());
    }

    IEnumerable<Wait> Leave()
    {
        yield return Wait.RealSeconds(Life);
        SetActive(false);
    }

    protected override void Layout()
    {
        var body = Object.Group(0, 0, "Body");
        body.Picture(0, 0, "ui/bubble");
        text = body.Text(0, 0.72f, "", TextStyles.Body, 3.4f, 3.1f);
        Rigs.Build("reward", body);
        body.Add<PopOnEnable>();
    }

    sealed class PopOnEnable : Component
    {
        public override void OnEnable() => Get<Animator>()!.Trigger("Pop");
    }
}
