namespace Quorvane.Campaign;

/// <summary>The look of a difficulty's tab: pale and with a padlock until it is open.</summary>
public sealed class Mode_Item : Component
{
    const float Pale = 0.5f;

    public SceneObject lockObj = null!;
    public Label text = null!;

    public void Setup(bool active)
    {
        lockObj.SetActive(!active);
        text.Object.Fade = active ? 1 : Pale;
    }
}
