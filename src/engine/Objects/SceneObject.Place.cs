/*
 * Keeps local place, angle and scale, and caches the world values that follow from them up the
 * tree. Setters store the local value and usually mark the object and its subtree stale; reading a
 * world value then refreshes it, parents first. A change of place alone, below a parent without
 * turn or scaling, writes the world position directly and marks just what is below. Both paths
 * tell Physics when the object has colliders.
 */
using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

// Places: every object keeps its own place below its parent, and its place in the world until a parent moves.
public sealed partial class SceneObject
{
    Vector3 localPosition, position;
    float localAngle, angle;
    Vector2 scale = Vector2.One, worldScale = Vector2.One;
    /// <summary>
    /// While this is set, position, angle and worldScale are out of date and must not be read
    /// before EnsureFresh.
    /// </summary>
    bool stale;
    /// <summary>
    /// Head of a chain linked through NextOnObject, the latest added first; null lets moves skip
    /// Physics.
    /// </summary>
    internal Collider? FirstCollider;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            // A stale object gets its position at the next read anyway. Past this point it is
            // fresh, and so is its parent, which is why the parent's cached fields can be read
            // below without a refresh.
            if (stale)
                return;
            if (parent is { IsPlain: false })
                MarkMoved();
            else
                Shift(parent == null ? value : parent.position + value);
        }
    }

    public float LocalAngle
    {
        get => localAngle;
        set
        {
            if (localAngle == value)
                return;
            localAngle = value;
            MarkMoved();
        }
    }

    public Vector2 Scale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (stale)
                Refresh();
            return position;
        }
        set
        {
            if (parent == null)
                LocalPosition = value;
            else
            {
                // IsPlain and position are cached fields, so the parent has to be fresh before
                // either is looked at.
                parent.EnsureFresh();
                LocalPosition = parent.IsPlain ? value - parent.position : parent.ToLocal(value);
            }
        }
    }

    /// <summary>Degrees, counter-clockwise, the sum of the angles up the tree; reads back as written.</summary>
    public float Angle
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (stale)
                Refresh();
            return angle;
        }
        // Nothing is wrapped to a full turn: below a parent at 350, writing 10 stores -340.
        set => LocalAngle = parent == null ? value : value - parent.Angle;
    }

    public Vector2 WorldScale
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (stale)
                Refresh();
            return worldScale;
        }
    }

    /// <summary>The place in the world of a point given in this object's own measures.</summary>
    public Vector3 ToWorld(Vector3 local)
    {
        EnsureFresh();
        // Scale, then turn, then move. With position (10, 0), angle 90 and world scale 2, local
        // (2, 0) becomes (4, 0), then (0, 4), then (10, 4), but for rounding.
        var x = local.X * worldScale.X;
        var y = local.Y * worldScale.Y;
        if (angle != 0)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
        }
        return new Vector3(position.X + x, position.Y + y, position.Z + local.Z);
    }

    /// <summary>The reverse of <see cref="ToWorld"/>.</summary>
    public Vector3 ToLocal(Vector3 world)
    {
        EnsureFresh();
        var x = world.X - position.X;
        var y = world.Y - position.Y;
        if (angle != 0)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            (x, y) = (x * cos + y * sin, -x * sin + y * cos);
        }
        // On an axis scaled to 0 all local values share one world value, so there is no single way
        // back; 0 is given instead of dividing by zero.
        return new Vector3(worldScale.X == 0 ? 0 : x / worldScale.X, worldScale.Y == 0 ? 0 : y / worldScale.Y, world.Z - position.Z);
    }

    /// <summary>Place and angle in one move.</summary>
    public void Place(Vector3 where, float turned)
    {
        Position = where;
        Angle = turned;
    }

    /// <summary>
    /// Exact comparisons: an angle of 360 is not plain and takes the full calculation.
    /// </summary>
    bool IsPlain => angle == 0 && worldScale.X == 1 && worldScale.Y == 1;

    void EnsureFresh()
    {
        if (stale)
            Refresh();
    }

    void Refresh()
    {
        stale = false;
        if (parent == null)
        {
            position = localPosition;
            angle = localAngle;
            worldScale = scale;
            return;
        }
        // Climbs until it meets a fresh ancestor or the root, so that the lines below build on
        // valid values.
        parent.EnsureFresh();
        angle = parent.angle + localAngle;
        // Scales multiply axis by axis whatever the angles are, so a turned child of an unevenly
        // scaled parent is not sheared.
        worldScale = parent.worldScale * scale;
        position = parent.IsPlain ? parent.position + localPosition : parent.ToWorld(localPosition);
    }

    void SetWorld(Vector3 place, float turned, Vector2 size)
    {
        var above = parent?.WorldScale ?? Vector2.One;
        // A size of 6 below a scale of 2 stores 3. Below a scale of 0 no local value could give
        // the size, so the old one stays.
        Scale = new Vector2(above.X == 0 ? scale.X : size.X / above.X, above.Y == 0 ? scale.Y : size.Y / above.Y);
        Angle = turned;
        Position = place;
    }

    // The everyday case: only the place has changed, and it is known at once.
    void Shift(Vector3 to)
    {
        position = to;
        if (FirstCollider != null)
            Physics.Shifted(this, new Vector2(to.X, to.Y));
        for (var i = 0; i < children.Count; i++)
            children[i].MarkMoved();
    }

    // A stale object has only stale objects below it, so the walk may stop there.
    void MarkMoved(bool always = false)
    {
        // The flag gets only this object past the stop; children are called without it.
        if (stale && !always)
            return;
        stale = true;
        if (FirstCollider != null)
            Physics.Moved(this);
        for (var i = 0; i < children.Count; i++)
            children[i].MarkMoved();
    }
}
