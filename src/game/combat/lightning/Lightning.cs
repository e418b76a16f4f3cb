namespace Quorvane.Combat;

/// <summary>A bolt between two places, with a light at each end. Whoever holds it shows and hides it.</summary>
public sealed class Lightning : Component
{
    public Line lineRenderer = null!;
    public SceneObject? rayImpact, rayMuzzle;

    /// <summary>Whether its picture runs along it, and how far in a second.</summary>
    public bool AnimateUV;
    public float UVTime;

    float initialBeamOffset, animateUVTime;

    public bool IsActived { get; private set; }

    public override void OnEnable()
    {
        initialBeamOffset = Chance.Range(0f, 5f);
        Switch(false);
    }

    public override void OnFrame()
    {
        if (!AnimateUV)
            return;
        animateUVTime = animateUVTime + Time.Delta > 1 ? 0 : animateUVTime + Time.Delta;
        lineRenderer.Offset = animateUVTime * UVTime + initialBeamOffset;
    }

    public void SetLightning(Vector3 start, Vector3 end)
    {
        Switch(true);
        rayMuzzle?.Position = start;
        rayImpact?.Position = end;
        lineRenderer.Points.Add(start);
        lineRenderer.Points.Add(end);
    }

    /// <summary>Hides it.</summary>
    public void SetLightning() => Switch(false);

    void Switch(bool on)
    {
        IsActived = on;
        rayMuzzle?.SetActive(on);
        rayImpact?.SetActive(on);
        lineRenderer.Points.Clear();
    }
}
