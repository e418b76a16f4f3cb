namespace Quorvane.Core;

/// <summary>Something that fingers press.</summary>
public interface IButton
{
    TouchType GetTouchType();
    void OnButtonDown(Vector3 pos);

    /// <param name="hit">What lies under the finger now.</param>
    /// <param name="pos">Where the finger is in the world.</param>
    void OnButton(SceneObject? hit, Vector3 pos);
    void OnButtonUp(SceneObject? hit, Vector3 pos);
}
