using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>The plainest aimer: it turns a part towards the ship at a fixed rate, and keeps its heading from one life to the next.</summary>
public class Enemy_Attack : Component
{
    public SceneObject parentRotate = null!;
    public bool rotateToTarget;
    public float offsetAngle = 90, lerpAngleSpeed = 8;

    SceneObject? target;
    float rotation;

    public override void OnEnable() => target = GP_Datas.Instance.player;

    public override void OnFrame()
    {
        if (!rotateToTarget || !Exists(target))
            return;
        var angle = Maths.AngleOf((target!.Position - parentRotate.Position).XY()) + offsetAngle;
        parentRotate.Angle = rotation = Maths.LerpAngle(rotation, angle, lerpAngleSpeed * Time.Delta);
    }
}
