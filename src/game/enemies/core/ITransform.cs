namespace Quorvane.Enemies;

/// <summary>Places and turns an enemy; all but <see cref="SetAngle"/> switch it on.</summary>
public interface ITransform
{
    void SetPosition(Vector3 position);

    /// <summary>The angle of the turning part; 0 points down.</summary>
    void SetAngle(float angle);

    /// <param name="angle">The direction it points in; 0 is to the right.</param>
    void SetPositionAndAngle(Vector3 position, float angle);
}
