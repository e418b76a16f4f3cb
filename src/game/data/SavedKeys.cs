namespace Quorvane.Data;

/// <summary>Saved keys that end in one or two numbers. Each is put together once, so that battle code can read them every frame.</summary>
sealed class SavedKeys(string stem)
{
    readonly Dictionary<int, string> single = [];
    readonly Dictionary<(int, int), string> pairs = [];

    public string this[int number] =>
        single.TryGetValue(number, out var key) ? key : single[number] = stem + number;

    public string this[int first, int second] =>
        pairs.TryGetValue((first, second), out var key) ? key : pairs[(first, second)] = stem + first + "_" + second;
}
