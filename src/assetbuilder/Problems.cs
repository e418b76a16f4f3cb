using System.IO;
using System.Linq;

namespace Quorvane.AssetBuilder;

/// <summary>Collects what is wrong with the assets. The build goes on; the game reports the lines at its start.</summary>
public sealed class Problems
{
    readonly SortedSet<(string File, int Line, string What)> found = [];

    public int Count
    {
        get
        {
            lock (found)
                return found.Count;
        }
    }

    /// <summary>Notes an error. The file is named from the assets folder on; line 0 stands for the whole file. Safe from any thread.</summary>
    public void Add(string file, int line, string what)
    {
        what = what.ReplaceLineEndings(" ").Trim();
        lock (found)
            found.Add((file.Replace('\\', '/'), line, what));
    }

    public string[] Lines()
    {
        lock (found)
            return [.. found.Select(problem => $"{problem.File}:{problem.Line}: {problem.What}")];
    }

    /// <summary>Writes one line for each problem, or removes the file when there is none.</summary>
    public void Write(string path)
    {
        if (Count == 0)
            File.Delete(path);
        else
            File.WriteAllLines(path, Lines());
    }
}
