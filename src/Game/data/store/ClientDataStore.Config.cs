/*
 * Looks up settings by key as text and parses them on each call, independently of the machine's
 * culture.
 */
using System.Globalization;
using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Values that game designers adjust. There are no defaults: a missing or malformed value is an error in the content.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientGameConfig> gameConfigs = new();

    public string GetGameConfigValue(string key) => gameConfigs.First(static row => row.Key, key)?.Value
        ?? throw new KeyNotFoundException($"The table GameConfig has no key \"{key}\".");

    /// <summary>
    /// Accepts a sign and surrounding spaces, but throws for "1.5" and for numbers outside the
    /// range of int. A missing key throws KeyNotFoundException before any parsing.
    /// </summary>
    public int GetGameConfigValueInt(string key) =>
        int.TryParse(GetGameConfigValue(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"GameConfig {key}: \"{GetGameConfigValue(key)}\" is no whole number.");

    /// <summary>
    /// The decimal separator must be a point: "0.5" is accepted, "0,5" throws.
    /// </summary>
    public float GetGameConfigValueFloat(string key) =>
        float.TryParse(GetGameConfigValue(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"GameConfig {key}: \"{GetGameConfigValue(key)}\" is no number.");
}
