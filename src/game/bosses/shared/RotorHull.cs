namespace Quorvane.Bosses;

/// <summary>A hull that hangs on its rotors: it leans to where one is missing, and spins down when nothing holds it any more.</summary>
public sealed class RotorHull : Component
{
    const float LeanAngle = 3.5f, LeanWay = 0.12f, LeanSpeed = 3;
    const float SpinSpeed = 26, Sinking = 0.35f, Shrinking = 0.09f;

    public SceneObject[] rotors = [];

    Vector2 lean;
    float angle, fall;
    bool falls;

    public void Fall() => falls = true;

    public override void OnFrame()
    {
        var missing = Vector2.Zero;
        foreach (var rotor in rotors)
            if (!rotor.ActiveSelf)
                missing += new Vector2(MathF.Sign(rotor.LocalPosition.X), MathF.Sign(rotor.LocalPosition.Y));
        lean = Vector2.Lerp(lean, missing, MathF.Min(1, LeanSpeed * Time.Delta));
        if (falls)
        {
            fall += Time.Delta;
            angle += SpinSpeed * fall * Time.Delta;
            Scale = new Vector2(1 - Shrinking * fall);
        }
        LocalAngle = angle - lean.X * LeanAngle;
        LocalPosition = (lean * LeanWay - new Vector2(0, Sinking * fall * fall)).WithZ();
    }
}
