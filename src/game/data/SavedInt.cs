namespace Quorvane.Data;

/// <summary>One whole number of the profile, and what it is while nobody has saved it.</summary>
public sealed class SavedInt(string key, int otherwise = 0)
{
    public int Value { get => Store.GetInt(key, otherwise); set => Store.Set(key, value); }
}
