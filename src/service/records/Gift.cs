using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>A gift code: what it grants, to how many, and who has had it.</summary>
sealed record Gift(
    string? idCode, [property: JsonRequired] string? action, [property: JsonRequired] int max, Dictionary<string, string?>? listReceived) : IShape
{
    public bool IsSound() => Shapes.Fits(action, Lengths.Action) && max >= 0 && listReceived?.Keys.All(TreePath.IsKey) != false;
}
