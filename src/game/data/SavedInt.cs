namespace Quorvane.Data;

/// <summary>One whole number of the profile, read from the store once and written through at every change.</summary>
sealed class SavedInt(string key, int otherwise)
{
    int? value;

    public bool IsRead => value is not null;

    public int Value
    {
        get => value ??= Store.GetInt(key, otherwise);
        set
        {
            Store.Set(key, value);
            this.value = Store.GetInt(key, otherwise);
        }
    }

    public void Forget() => value = null;
}
