/*
 * Reads a bare JSON array by wrapping it in an object: `[1,2]` becomes `{"Items":[1,2]}`, which is
 * parsed and unwrapped again.
 */
using Engine;

namespace Karvex.Misc;

/// <summary>Reads arrays from JSON.</summary>
public static class JsonHelper
{
    public static string FixJson(string value) => $"{{\"Items\":{value}}}";

    public static T[] FromJson<T>(string json) => RecordJson.Read<Wrapper<T>>(json).Items;

    public static T[] FromJsonFixJson<T>(string json) => FromJson<T>(FixJson(json));

    private sealed class Wrapper<T>
    {
        /// <summary>
        /// The name must match the key in `FixJson`.
        /// </summary>
        public T[] Items = [];
    }
}
