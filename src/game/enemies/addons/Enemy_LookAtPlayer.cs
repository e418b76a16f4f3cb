using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Turns a part towards the ship, within an arc if it has one, and back to its place when asked.</summary>
public class Enemy_LookAtPlayer : Component
{
    const float DefaultReturn = 80;

    /// <summary>The part that turns; without one its own object.</summary>
    public SceneObject parentRotate = null!;

    /// <summary>Added to the angle of the target; 90 points the part's lower side at it.</summary>
    public float offsetAngle = 90;

    /// <summary>Share of the way that it turns in a second.</summary>
    public float lerpAngleSpeed = 8;

    /// <summary>What it aims at; the ship when nothing is set.</summary>
    public SceneObject? target;

    /// <summary>Whether it starts slowly after each activation, and how quickly that passes.</summary>
    public bool lerpSpeedFisrt;
    public float lerpDeltaSpeed = 5;

    /// <summary>The arc it may look at; equal values: everywhere.</summary>
    public float minAngle = -1, maxAngle = -1;

    /// <summary>Whether it aims from each activation on.</summary>
    public bool onCheck = true;

    /// <summary>Where it returns to, and whether that is measured from its parent.</summary>
    public float dfAngle;
    public bool local;
    public float spdLerpDefault = DefaultReturn;

    float rotation, lerpSpeed;
    bool leftToDefault, autoRotate, checkTarget;
    Action? callback;

    public override void OnEnable()
    {
        parentRotate ??= Object;
        leftToDefault = false;
        lerpSpeed = lerpSpeedFisrt ? 0 : lerpAngleSpeed;
        rotation = local ? parentRotate.LocalAngle : parentRotate.Angle;
        checkTarget = onCheck;
    }

    public override void OnFrame()
    {
        if (leftToDefault)
            Return();
        else if (checkTarget)
            Look();
    }

    public void StopTarget() => checkTarget = false;

    public void StartTarget()
    {
        checkTarget = true;
        leftToDefault = false;
    }

    public void LerpToDefault() => LerpToDefault(true, DefaultReturn, null);

    /// <param name="autoRotate">Whether it aims again once it is back.</param>
    /// <param name="callback">Called in every frame in which the part rests at its place.</param>
    public void LerpToDefault(bool autoRotate, float spd, Action? callback)
    {
        leftToDefault = true;
        this.autoRotate = autoRotate;
        spdLerpDefault = spd;
        this.callback = callback;
    }

    /// <summary>The nearest angle of an arc, which may pass through 0.</summary>
    public static float ClampAngle(float angle, float from, float to)
    {
        (angle, from, to) = (Wrap(angle), Wrap(from), Wrap(to));
        if (from <= to)
            return Math.Clamp(angle, from, to);
        return angle > 180 ? Math.Clamp(angle, from, 360) : Math.Clamp(angle, 0, to);
    }

    void Return()
    {
        rotation = Maths.MoveTowardsAngle(rotation, dfAngle, spdLerpDefault * Time.Delta);
        if (local)
            parentRotate.LocalAngle = rotation;
        else
            parentRotate.Angle = rotation;
        if (rotation != dfAngle)
            return;
        callback?.Invoke();
        if (autoRotate)
            leftToDefault = false;
    }

    void Look()
    {
        if (!Exists(target))
            target = GP_Datas.Instance.player;
        if (!Exists(target))
            return;
        var angle = Maths.AngleOf((target!.Position - parentRotate.Position).XY());
        if (minAngle != maxAngle)
            angle = ClampAngle(angle, minAngle, maxAngle);
        if (lerpSpeedFisrt)
            lerpSpeed = Maths.Lerp(lerpSpeed, lerpAngleSpeed, lerpDeltaSpeed * Time.Delta);
        rotation = Maths.LerpAngle(rotation, angle + offsetAngle, lerpSpeed * Time.Delta);
        parentRotate.Angle = rotation;
    }

    static float Wrap(float angle) => angle < 0 ? angle + 360 : angle > 360 ? angle - 360 : angle;
}
