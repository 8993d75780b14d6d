using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Karvex.Tools.Content.Atlases;

/// <summary>The source files of built content, such as an atlas.</summary>
/// <remarks>A stamp file contains the hashes of the source files, so that only changed content is built again.</remarks>
public sealed class InputSet
{
    private readonly ConcurrentDictionary<string, byte> paths = new();

    public void Add(string path) => paths.TryAdd(Normalise(path), 0);

    /// <summary>Replaces backslashes with slashes, so that paths are the same on Windows.</summary>
    public static string Normalise(string path) => path.Replace('\\', '/');

    /// <summary>Writes the stamp atomically, because an interrupted build could leave an incomplete stamp, which would break later builds.</summary>
    public void WriteStamp(string stamp) => AtomicFile.Write(stamp, Encoding.UTF8.GetBytes(
        string.Join('\n', paths.Keys.Order(StringComparer.Ordinal).Select(static path => $"{Hash(path)} {path}"))), isDurable: false);

    public static bool IsCurrent(string stamp)
    {
        if (!File.Exists(stamp))
            return false;
        return File.ReadLines(stamp).All(line => File.Exists(line[65..]) && Hash(line[65..]) == line[..64]);
    }

    /// <summary>Returns the source files of everything that was built into this folder.</summary>
    public static HashSet<string> AllBelow(string folder) =>
        [.. Directory.EnumerateFiles(folder, "*.stamp", SearchOption.AllDirectories).SelectMany(File.ReadLines).Select(static line => line[65..])];

    private static string Hash(string path) => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(path)));
}
