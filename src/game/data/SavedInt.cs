namespace Quorvane.Data;

/// <summary>One whole number of the profile, read from the store once and written through at every change.</summary>
public sealed class SavedInt
{
    static readonly List<SavedInt> all = [];

    readonly string key;
    readonly int otherwise;
    int? value;

    public SavedInt(string key, int otherwise)
    {
        (this.key, this.otherwise) = (key, otherwise);
        all.Add(this);
    }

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

    /// <summary>Makes all of them read the store again, after a profile was restored and for a new host.</summary>
    [ProcessReset]
    public static void ForgetAll() => all.ForEach(one => one.Forget());

    public void Forget() => value = null;
}
