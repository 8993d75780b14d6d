using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Karvex.Tools.Content.Atlases;

/// <summary>The files that a built atlas depends on, with their hashes in a stamp file beside it.</summary>
public sealed class InputSet
{
    private readonly ConcurrentDictionary<string, byte> paths = new();

    public void Add(string path) => paths.TryAdd(Normalise(path), 0);

    /// <summary>Windows lists files with another separator than the one in our names.</summary>
    public static string Normalise(string path) => path.Replace('\\', '/');

    /// <summary>Half a stamp would pass for a whole one, or stop every later build: this one may be ended at any moment.</summary>
    public void WriteStamp(string stamp) => AtomicFile.Write(stamp, Encoding.UTF8.GetBytes(
        string.Join('\n', paths.Keys.Order(StringComparer.Ordinal).Select(static path => $"{Hash(path)} {path}"))), isDurable: false);

    public static bool IsCurrent(string stamp)
    {
        if (!File.Exists(stamp))
            return false;
        return File.ReadLines(stamp).All(line => File.Exists(line[65..]) && Hash(line[65..]) == line[..64]);
    }

    /// <summary>All files that something built below the folder depends on.</summary>
    public static HashSet<string> AllBelow(string folder) =>
        [.. Directory.EnumerateFiles(folder, "*.stamp", SearchOption.AllDirectories).SelectMany(File.ReadLines).Select(static line => line[65..])];

    private static string Hash(string path) => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(path)));
}
