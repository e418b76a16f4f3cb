/*
 * Ties a clip's channel name to something on a scene node that can be read and written as a
 * number, or to the picture of a sprite. Make builds the value and rejects channels the node
 * cannot serve. TakeRest has to come before Apply, GoToRest and the conversions, since they build
 * on the rest it stores. Want then turns a curve into Wanted or WantedArt, and Apply writes that
 * to the node. Channels with a dot go through delegates, compiled once for a class and member and
 * shared by all values.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Quorvane.Engine;

/// <summary>
/// One value that clips of an animator move: a coordinate, a colour, a picture, or a member of a component.
/// It knows its value at rest and goes back there when no clip moves it any more.
/// </summary>
sealed class AnimatedValue
{
    /// <summary>
    /// A null entry remembers that the class has no usable member of that name, which saves the
    /// search next time.
    /// </summary>
    static readonly Dictionary<(Type, string), (Func<Component, float> Read, Action<Component, float> Write, bool IsBool)?> members = [];

    readonly SceneObject node;
    readonly Drawable? drawable;
    readonly Component? component;
    readonly (Func<Component, float> Read, Action<Component, float> Write, bool IsBool) member;
    readonly string channel;
    float rest;
    Art? restArt;

    /// <summary>What the clips want now, and whether any does; in <see cref="Mixed"/> the value a blend started from.</summary>
    public float Wanted, Mixed;
    public string? WantedArt;
    public bool Moved, Kept, WasMoved;

    AnimatedValue(SceneObject node, string channel)
    {
        this.node = node;
        this.channel = channel;
        drawable = node.Get<Drawable>();
        var dot = channel.IndexOf('.');
        if (dot < 0)
            return;
        // A channel "Lamp.Power" asks for the member Power of a component Lamp. If either is
        // missing, component ends as null, which Make takes as unknown.
        component = FindComponent(node, channel[..dot]);
        if (component != null && Member(component.GetType(), channel[(dot + 1)..]) is { } found)
            member = found;
        else
            component = null;
    }

    public bool IsOn(SceneObject one) => node == one;
    public bool IsArt => channel == "art";
    public float Current => Read();

    /// <summary>Null when the node has nothing of that name.</summary>
    public static AnimatedValue? Make(SceneObject node, string channel)
    {
        var value = new AnimatedValue(node, channel);
        // Colours need a drawable and art needs a sprite; this check is what lets the other
        // methods use drawable there without testing for null.
        var known = channel is "x" or "y" or "z" or "a" or "sx" or "sy" or "on" or "alpha"
            || channel is "r" or "g" or "b" && value.drawable != null
            || channel == "art" && value.drawable is Sprite
            || value.component != null;
        return known ? value : null;
    }

    /// <summary>Takes in what a curve says; of several the last one counts.</summary>
    public void Want(Curve curve, float time, float blend)
    {
        Moved = true;
        if (curve.Arts != null)
        {
            WantedArt = curve.Arts[curve.KeyAt(time)];
            return;
        }
        // A bool cannot stand halfway, so it takes the value of its key and is not blended.
        var jumps = curve.Jumps || member.IsBool;
        Wanted = jumps ? curve.Values[curve.KeyAt(time)] : curve.At(time);
        // With Mixed 10, a curve at 20 and blend 0.25 this gives 12.5. Mixed has to be in the
        // curve's terms, as Apply still adds or multiplies the rest.
        if (blend < 1 && !jumps)
            Wanted = Mixed + (Wanted - Mixed) * blend;
    }

    public void TakeRest()
    {
        if (IsArt)
            restArt = ((Sprite)drawable!).Art;
        else
            rest = Read();
        Moved = WasMoved = false;
    }

    public void GoToRest()
    {
        if (IsArt)
            ((Sprite)drawable!).Art = restArt;
        else
            Write(rest);
    }

    /// <summary>Writes what a clip says: places and angles add to the rest, scales multiply it, all else replaces it.</summary>
    public void Apply()
    {
        if (IsArt)
            ((Sprite)drawable!).Art = WantedArt == null ? null : Assets.Get<Art>(WantedArt);
        else
            Write(Absolute(Wanted));
    }

    /// <summary>
    /// At rest 100, x wanted 5 gives 105; at rest 2, sx wanted 1.5 gives 3.
    /// </summary>
    public float Absolute(float wanted) => channel switch
    {
        "x" or "y" or "z" or "a" => rest + wanted,
        "sx" or "sy" => rest * wanted,
        _ => wanted,
    };

    /// <summary>
    /// Undoes Absolute: x 105 at rest 100 gives 5. A scale resting at 0 cannot be divided by, and
    /// whatever factor is given leads back to 0, so it answers 1.
    /// </summary>
    public float Relative(float absolute) => channel switch
    {
        "x" or "y" or "z" or "a" => absolute - rest,
        "sx" or "sy" => rest == 0 ? 1 : absolute / rest,
        _ => absolute,
    };

    /// <summary>
    /// Art has no number, so TakeRest, GoToRest and Apply branch on IsArt before they come here or
    /// to Write.
    /// </summary>
    float Read() => channel switch
    {
        "x" => node.LocalPosition.X,
        "y" => node.LocalPosition.Y,
        "z" => node.LocalPosition.Z,
        "a" => node.LocalAngle,
        "sx" => node.Scale.X,
        "sy" => node.Scale.Y,
        "on" => node.ActiveSelf ? 1 : 0,
        "r" => drawable!.Color.R,
        "g" => drawable!.Color.G,
        "b" => drawable!.Color.B,
        "alpha" => drawable?.Color.A ?? node.Fade,
        _ => member.Read(component!),
    };

    void Write(float value)
    {
        switch (channel)
        {
            // The other parts of a vector or colour are copied, so that channels of one node do
            // not overwrite one another.
            case "x": node.LocalPosition = node.LocalPosition with { X = value }; break;
            case "y": node.LocalPosition = node.LocalPosition with { Y = value }; break;
            case "z": node.LocalPosition = node.LocalPosition with { Z = value }; break;
            case "a": node.LocalAngle = value; break;
            case "sx": node.Scale = node.Scale with { X = value }; break;
            case "sy": node.Scale = node.Scale with { Y = value }; break;
            case "on": node.SetActive(value > 0.5f); break;
            case "r": drawable!.Color = drawable.Color with { R = value }; break;
            case "g": drawable!.Color = drawable.Color with { G = value }; break;
            case "b": drawable!.Color = drawable.Color with { B = value }; break;
            case "alpha":
                if (drawable != null)
                    drawable.Color = drawable.Color with { A = value };
                else
                    node.Fade = value;
                break;
            default:
                WriteMember(value);
                break;
        }
    }

    void WriteMember(float value)
    {
        // A property's setter can run the component's own code; its exception is logged here and
        // does not stop the animation.
        try
        {
            member.Write(component!, value);
        }
        catch (Exception e)
        {
            Log.Failure(component!, channel, e);
        }
    }

    static Component? FindComponent(SceneObject node, string typeName)
    {
        // Base classes below Component count too, so a clip may name a shared base. The first
        // component that fits wins.
        foreach (var component in node.Components)
            for (var type = component.GetType(); type != null && type != typeof(Component); type = type.BaseType)
                if (type.Name == typeName)
                    return component;
        return null;
    }

    static (Func<Component, float>, Action<Component, float>, bool)? Member(Type type, string name)
    {
        if (members.TryGetValue((type, name), out var known))
            return known;
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var info = (MemberInfo?)type.GetProperty(name, flags) ?? type.GetField(name, flags);
        var memberType = (info as PropertyInfo)?.PropertyType ?? (info as FieldInfo)?.FieldType;
        if (info == null || memberType != typeof(float) && memberType != typeof(bool))
            return members[(type, name)] = null;
        var on = Expression.Parameter(typeof(Component));
        var value = Expression.Parameter(typeof(float));
        // The delegates take a plain Component, so it is cast to the class in the key.
        var place = Expression.MakeMemberAccess(Expression.Convert(on, type), info);
        var isBool = memberType == typeof(bool);
        // Bools travel as 1 and 0, and come back as true above 0.5.
        Expression read = isBool ? Expression.Condition(place, Expression.Constant(1f), Expression.Constant(0f)) : place;
        Expression written = isBool ? Expression.GreaterThan(value, Expression.Constant(0.5f)) : value;
        return members[(type, name)] = (
            Expression.Lambda<Func<Component, float>>(read, on).Compile(),
            Expression.Lambda<Action<Component, float>>(Expression.Assign(place, written), on, value).Compile(),
            isBool);
    }
}
