namespace Quorvane.Data;

/// <summary>Something that is so in a profile or not.</summary>
public sealed class SavedFlag(string key, bool otherwise = false)
{
    public string Key => key;
    public bool IsSet => Store.GetInt(key, otherwise ? 1 : 0) == 1;

    public void Set(bool isSet = true) => Store.Set(key, isSet ? 1 : 0);

    /// <summary>True once: it sets the flag.</summary>
    public bool First()
    {
        var isFirst = !IsSet;
        Set();
        return isFirst;
    }
}
