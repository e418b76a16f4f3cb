namespace Quorvane.Data;

/// <summary>Flags whose keys end in one or two numbers.</summary>
sealed class SavedFlags(string stem)
{
    readonly SavedKeys keys = new(stem);

    public bool this[int number]
    {
        get => Store.GetInt(keys[number]) == 1;
        set => Store.Set(keys[number], value ? 1 : 0);
    }

    public bool this[int first, int second]
    {
        get => Store.GetInt(keys[first, second]) == 1;
        set => Store.Set(keys[first, second], value ? 1 : 0);
    }
}
