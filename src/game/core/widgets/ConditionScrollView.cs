namespace Quorvane.Core;

/// <summary>Keeps the finger from the view beside it while one of some popups is shown, even one that doesn't cover it.</summary>
public sealed class ConditionScrollView : Component
{
    public SceneObject[] allPopup = [];

    public bool Condition() => !Array.Exists(allPopup, popup => popup.ActiveInTree);

    public override void OnCreate() => Get<ScrollView>()!.condition.Add(Condition);
}
