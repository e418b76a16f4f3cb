using System.IO;
using System.Security.Cryptography;
using System.Threading;

namespace Quorvane.Engine;

/// <summary>
/// The profile on disk. A write goes to a new file with a checksum, is forced to the disk and then takes the name;
/// the file before it stays as a second copy. Damaged files are set aside, never overwritten.
/// </summary>
sealed class StoreFile : IDisposable
{
    const int Magic = 0x31565351;
    const int ChecksumLength = 32;
    const int LongestHold = 2000, NextTry = 50;
    const string Current = "profile.sav", Backup = "profile.bak", Fresh = "profile.new";

    readonly string current, backup, fresh;
    readonly Thread writer;
    readonly AutoResetEvent wake = new(false);
    readonly Lock gate = new();
    KeyValuePair<string, StoredValue>[]? waiting;
    string? failure;
    bool ending;

    public StoreFile(string folder)
    {
        current = Path.Combine(folder, Current);
        backup = Path.Combine(folder, Backup);
        fresh = Path.Combine(folder, Fresh);
        writer = new Thread(WriteLoop) { IsBackground = true, Name = "Profile writer" };
        writer.Start();
    }

    public static bool IsIn(string folder) => Array.Exists([Current, Fresh, Backup], name => File.Exists(Path.Combine(folder, name)));

    /// <summary>Fills the values from the newest good file; says what was wrong, or nothing.</summary>
    public StoreDamage? Read(Dictionary<string, StoredValue> values)
    {
        string? keptAs = null;
        // A write that was whole but has not got its name is the newest. The next one would begin by emptying it.
        var found = File.Exists(fresh) && TryRead(fresh, values);
        if (found)
        {
            ReadOrSetAside(current, []);
            TakeName();
        }
        else
            found = ReadOrSetAside(current, values) || ReadOrSetAside(backup, values);
        return keptAs == null ? null : new StoreDamage(keptAs, !found);

        // Whether the file is there and whole.
        bool ReadOrSetAside(string path, Dictionary<string, StoredValue> into)
        {
            into.Clear();
            if (!File.Exists(path))
                return false;
            if (TryRead(path, into))
                return true;
            into.Clear();
            var aside = $"{path}.damaged-{DateTime.Now:yyyyMMdd-HHmmss-fff}";
            File.Move(path, aside);
            keptAs ??= aside;
            return false;
        }
    }

    public void Write(Dictionary<string, StoredValue> values)
    {
        var copy = new KeyValuePair<string, StoredValue>[values.Count];
        ((ICollection<KeyValuePair<string, StoredValue>>)values).CopyTo(copy, 0);
        lock (gate)
            waiting = copy;
        wake.Set();
    }

    /// <summary>Why the last write failed, once; null when it did not.</summary>
    public string? TakeFailure() => failure == null ? null : Interlocked.Exchange(ref failure, null);

    public void Dispose()
    {
        ending = true;
        wake.Set();
        writer.Join();
        wake.Dispose();
    }

    void WriteLoop()
    {
        while (true)
        {
            var last = ending;
            KeyValuePair<string, StoredValue>[]? values;
            lock (gate)
                (values, waiting) = (waiting, null);
            if (values != null)
            {
                try
                {
                    WriteNow(values);
                }
                catch (Exception e) when (e is IOException or UnauthorizedAccessException)
                {
                    failure = e.Message;
                }
            }
            if (last)
                return;
            if (!ending)
                wake.WaitOne();
        }
    }

    void WriteNow(KeyValuePair<string, StoredValue>[] values)
    {
        using var memory = new MemoryStream();
        using var to = new BinaryWriter(memory);
        to.Write(Magic);
        to.Write(values.Length);
        foreach (var (key, value) in values)
        {
            to.Write(key);
            to.Write((byte)value.Kind);
            if (value.Kind == StoredKind.Int)
                to.Write(value.Int);
            else if (value.Kind == StoredKind.Float)
                to.Write(value.Float);
            else
                to.Write(value.Text!);
        }
        to.Flush();
        var bytes = memory.GetBuffer().AsSpan(0, (int)memory.Length);
        using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write))
        {
            file.Write(bytes);
            file.Write(SHA256.HashData(bytes));
            file.Flush(true);
        }
        TakeName();
    }

    // Virus scanners and backups hold a file for a moment, and Windows doesn't rename it then.
    void TakeName()
    {
        for (var since = Environment.TickCount64; ; Thread.Sleep(NextTry))
        {
            try
            {
                if (File.Exists(current))
                    File.Move(current, backup, true);
                File.Move(fresh, current, true);
                return;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (Environment.TickCount64 - since < LongestHold)
                    continue;
                failure = e.Message;
                return;
            }
        }
    }

    // False for a damaged file. One that can't be opened is no damaged one: that ends the start instead of the player's progress.
    static bool TryRead(string path, Dictionary<string, StoredValue> values)
    {
        try
        {
            var bytes = File.ReadAllBytes(path);
            if (bytes.Length < ChecksumLength + 8)
                return false;
            var body = bytes.AsSpan(0, bytes.Length - ChecksumLength);
            if (!SHA256.HashData(body).AsSpan().SequenceEqual(bytes.AsSpan(body.Length)))
                return false;
            using var from = new BinaryReader(new MemoryStream(bytes, 0, body.Length));
            if (from.ReadInt32() != Magic)
                return false;
            for (var left = from.ReadInt32(); left > 0; left--)
            {
                var key = from.ReadString();
                var kind = (StoredKind)from.ReadByte();
                values[key] = kind switch
                {
                    StoredKind.Int => new StoredValue(kind, from.ReadInt32(), 0, null),
                    StoredKind.Float => new StoredValue(kind, 0, from.ReadSingle(), null),
                    _ => new StoredValue(kind, 0, 0, from.ReadString()),
                };
            }
            return true;
        }
        catch (EndOfStreamException)
        {
            return false;
        }
    }
}
