using System.Text.Json;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>What the content host offers, one bundle per label.</summary>
public class BundleManifest
{
    public List<BundleInfo> bundles = [];

    public static BundleManifest Read(string json)
    {
        var manifest = RecordJson.Read<BundleManifest>(json);
        foreach (var bundle in manifest.bundles) bundle.Check();
        return manifest;
    }
}

public partial class BundleInfo
{
    public string label = "";
    public long size; // Bytes of the packed file.
    public string sha256 = ""; // Of the packed file, in hexadecimal digits.

    /// <summary>The label becomes a file name, here and in the address.</summary>
    internal void Check()
    {
        if (!PlainName().IsMatch(label)) throw new JsonException($"Bundle label \"{Log.Escape(label)}\": expected small letters, digits and \"_\".");
        if (size <= 0) throw new JsonException($"Bundle \"{label}\": size {size}, expected more than 0.");
        if (sha256.Length != 64) throw new JsonException($"Bundle \"{label}\": expected a SHA-256 of 64 digits.");
    }

    [GeneratedRegex(@"\A[a-z0-9_]+\z")]
    private static partial Regex PlainName();
}
