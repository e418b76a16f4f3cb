namespace Quorvane.Stage;

/// <summary>A pick-up that flies out of something and can be pulled to whoever collects it.</summary>
public interface IItem
{
    void BurstOut(Vector2 center, Vector2 target);

    /// <summary>Pulls it to a collector, however far away that is.</summary>
    void CollectTo(SceneObject target);

    /// <summary>Whether a collector has claimed it.</summary>
    bool IsForceCollect();
}
