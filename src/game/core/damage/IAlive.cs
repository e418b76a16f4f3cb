namespace Quorvane.Core;

public interface IAlive
{
    bool IsAlive();

    /// <summary>Adds someone who is told when the object is destroyed.</summary>
    void SetDieCallback(Action<SceneObject> dieCallback);
}
