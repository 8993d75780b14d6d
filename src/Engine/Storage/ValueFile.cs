using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Stores named numbers and strings in a file with a backup. Without a path, the values are only kept in memory.</summary>
internal sealed class ValueFile
{
    private static readonly JsonSerializerOptions Options = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private readonly bool isSecret;

    /// <summary>The last write in the background. The next write starts after it has finished.</summary>
    private Task lastWrite = Task.CompletedTask;

    /// <summary>The paths of corrupt files, which are renamed before new files are written in their place.</summary>
    private List<string> broken = [];

    public ValueFile(string? path, bool isSecret = false)
    {
        Path = path;
        this.isSecret = isSecret;
        Read();
    }

    public string? Path { get; }

    public Content Values { get; private set; } = new();

    public FileCondition Condition { get; private set; }

    private string CopyPath => CopyOf(Path!);

    /// <summary>Whether the file or its backup exists. Either may be corrupt.</summary>
    public static bool Exists(string path) => File.Exists(path) || File.Exists(CopyOf(path));

    public static bool AreSame(string one, string other) => Serialize(Peek(one)).AsSpan().SequenceEqual(Serialize(Peek(other)));

    /// <summary>Copies values from another file without changing it. The other file may be in use.</summary>
    public static void Copy(string from, ValueFile to, Func<string, bool> isWanted)
    {
        if (Peek(from) is not { } values) return;
        Add(values.Integers, to.Values.Integers);
        Add(values.Floats, to.Values.Floats);
        Add(values.Texts, to.Values.Texts);
        to.Save();

        void Add<T>(SortedDictionary<string, T> some, SortedDictionary<string, T> all)
        {
            foreach (var (key, value) in some)
                if (isWanted(key)) all[key] = value;
        }
    }

    public void Read()
    {
        if (Path == null) return;
        WaitForDisk();
        var (own, copy) = (Look(Path), Look(CopyPath));
        var best = own.Content != null ? own : copy;
        Values = best.Content ?? new();
        Condition = best.Content != null ? FileCondition.Readable : own.Condition > copy.Condition ? own.Condition : copy.Condition;
        if (Condition != FileCondition.Readable) Log.Warning($"{Path} {Describe(own)}, and its backup {Describe(copy)}.");
        else if (own.Content == null && copy.Content != null) Log.Warning($"{Path} {Describe(own)}. Its backup is used.");
        broken = [.. new[] { own, copy }.Where(one => one.Condition == FileCondition.Broken).Select(one => one.Path)];
        // Restore a missing or corrupt file immediately from the intact one, because the intact one may be damaged later.
        if (best.Bytes is { } bytes && own.Condition != FileCondition.Locked && !(own.Holds(bytes) && copy.Holds(bytes))) Mend(bytes);
    }

    /// <summary>
    /// Writes the values and waits until they are on the disk. Does nothing if <see cref="Condition"/> is
    /// <see cref="FileCondition.Locked"/>, because the file may contain other values.
    /// </summary>
    public void Save()
    {
        WaitForDisk();
        if (Path == null || Condition == FileCondition.Locked) return;
        Write(Serialize(Values));
        Condition = FileCondition.Readable;
    }

    /// <summary>Writes the current values in the background.</summary>
    public void SaveSoon(Action<Exception> onFailed)
    {
        if (Path == null || Condition == FileCondition.Locked) return;
        var bytes = Serialize(Values);
        lastWrite = lastWrite.ContinueWith(_ => TryWrite(bytes, onFailed), TaskScheduler.Default);
        Condition = FileCondition.Readable;
    }

    public void WaitForDisk() => lastWrite.Wait();

    private void Mend(byte[] bytes) => TryWrite(bytes, fault => Log.Warning($"{Path} or its backup cannot be restored: {fault.Message}"));

    private void TryWrite(byte[] bytes, Action<Exception> onFailed)
    {
        try
        {
            Write(bytes);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            onFailed(fault);
        }
    }

    private void Write(byte[] bytes)
    {
        foreach (var one in broken)
            // Check first, because the player may have removed the file in the meantime.
            if (File.Exists(one)) File.Move(one, one + ".broken", overwrite: true);
        broken = [];
        AtomicFile.Write(Path!, bytes, isSecret);
        // Waiting for the disk a second time causes a noticeable delay, so only do so if the backup contains secrets.
        AtomicFile.Write(CopyPath, bytes, isSecret, isDurable: isSecret);
    }

    private static string CopyOf(string path) => path + ".copy";

    private static byte[] Serialize(Content? values) => JsonSerializer.SerializeToUtf8Bytes(values, Options);

    /// <summary>Reads the file or its backup without repairing either of them.</summary>
    private static Content? Peek(string path) => Look(path).Content ?? Look(CopyOf(path)).Content;

    private static Found Look(string path)
    {
        try
        {
            var bytes = File.ReadAllBytes(path);
            var content = JsonSerializer.Deserialize<Content>(bytes, Options);
            return content == null || content.Texts.ContainsValue(null!)
                ? new(path, FileCondition.Broken)
                : new(path, FileCondition.Readable, content, bytes);
        }
        catch (Exception fault) when (fault is FileNotFoundException or DirectoryNotFoundException)
        {
            return new(path, FileCondition.Readable);
        }
        // An InvalidOperationException means that a section of the file is null. Don't log these exceptions, because their messages could
        // contain a secret.
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            return new(path, FileCondition.Broken);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return new(path, FileCondition.Locked);
        }
    }

    private static string Describe(Found file) => file.Condition switch
    {
        FileCondition.Locked => "cannot be read at the moment",
        FileCondition.Broken => "is damaged",
        _ => "is missing",
    };

    /// <summary>The result of reading a file. A missing file counts as readable but has no content.</summary>
    private sealed record Found(string Path, FileCondition Condition, Content? Content = null, byte[]? Bytes = null)
    {
        public bool Holds(byte[] bytes) => Bytes != null && bytes.AsSpan().SequenceEqual(Bytes);
    }

    internal sealed class Content
    {
        [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
        public SortedDictionary<string, int> Integers { get; } = new(StringComparer.Ordinal);

        [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
        public SortedDictionary<string, float> Floats { get; } = new(StringComparer.Ordinal);

        [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
        public SortedDictionary<string, string> Texts { get; } = new(StringComparer.Ordinal);
    }
}
