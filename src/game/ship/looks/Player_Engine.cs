using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Leans the ship into its way, and shows what its engine does: thrust, brakes, a boost, sparks at the sides of the field.</summary>
public sealed class Player_Engine : Component
{
    const float BrakeSoundAngle = 25, BrakeAngle = 15, FieldSide = 4.5f;

    public float maxAngle = 45;

    /// <summary>Degrees for each unit of a frame's sideways way; below the second, the ship flies straight.</summary>
    public float intensity = 90, minToZero = 0.03f;

    /// <summary>How fast the lean follows.</summary>
    public float speed = 1.5f;

    public SceneObject? brakeObj, nitroObj, frictionLeftObj, frictionRightObj, bootsFastObj;

    Player_Physics? contact;
    Vector2 oldPos, current;
    bool brake;

    /// <summary>How the engine burns: above 0 the ship rises, below 0 it sinks.</summary>
    public float Thrust => current.Y;
    public bool IsBoosted => contact is { IsBoosted: true };

    public override void OnStart()
    {
        contact = GetInParents<Player_Physics>();
        oldPos = Ship;
    }

    public override void OnFrame()
    {
        var delta = Ship - oldPos;
        oldPos = Ship;
        if (current.X * delta.X < 0)
            current.X = 0;
        if (MathF.Abs(delta.X) < minToZero)
            delta.X = 0;
        current = Maths.MoveTowards(current, delta, speed * Time.Delta);
        var angle = Math.Clamp(-intensity * current.X, -maxAngle, maxAngle);
        LocalAngle = angle;

        var isBoosted = IsBoosted;
        SoundBrake(MathF.Abs(angle) > BrakeSoundAngle);
        brakeObj?.SetActive(MathF.Abs(angle) > BrakeAngle);
        nitroObj?.SetActive(current.Y > 0 || isBoosted);
        bootsFastObj?.SetActive(isBoosted);
        frictionLeftObj?.SetActive(oldPos.X < -FieldSide);
        frictionRightObj?.SetActive(oldPos.X > FieldSide);
    }

    // The engine itself is pushed about by shots; the ship is not.
    Vector2 Ship => (Parent?.Position ?? Position).XY();

    void SoundBrake(bool active)
    {
        if (active == brake)
            return;
        brake = active;
        AudioManager.PlayOneShot(Chance.Range(0, 2) == 0 ? AllClipName.Sfx_Brake1 : AllClipName.Sfx_Brake2);
    }
}
