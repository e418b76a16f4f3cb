namespace Quorvane.Core;

/// <summary>What <see cref="MyLib"/> remembers of an object.</summary>
public sealed class PropertiesObject : Component
{
    /// <summary>The order that its picture had at first.</summary>
    public int? layer;

    /// <summary>Whether it belongs to a list of objects that are used again.</summary>
    public bool pulling;

    public static PropertiesObject Of(SceneObject target) => target.Get<PropertiesObject>() ?? target.Add<PropertiesObject>();
}
