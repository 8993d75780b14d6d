using System.Text.Json;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>The list of bundles that the content host offers, one per label.</summary>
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
    public long size; // The size of the packed file in bytes.
    public string sha256 = ""; // The hash of the packed file in hexadecimal digits.

    /// <summary>Throws if a value is invalid.</summary>
    internal void Check()
    {
        // The label must be a plain name, because it becomes part of a file path and of a web address.
        if (!PlainName().IsMatch(label)) throw new JsonException($"Bundle label \"{Log.Escape(label)}\": expected small letters, digits and \"_\".");
        if (size <= 0) throw new JsonException($"Bundle \"{label}\": size {size}, expected more than 0.");
        if (sha256.Length != 64) throw new JsonException($"Bundle \"{label}\": expected a SHA-256 of 64 digits.");
    }

    [GeneratedRegex(@"\A[a-z0-9_]+\z")]
    private static partial Regex PlainName();
}
