using Engine;
using Engine.UI;
using Karvex.Misc;

/// <summary>Loads fonts from the content. Each font is loaded once and kept until every user has released it.</summary>
public static partial class ContentFontProvider
{
    private static readonly Dictionary<string, Entry> Entries = [];

    /// <summary>Returns the font's reference count, or 0 if the font isn't loaded.</summary>
    public static int GetRefCount(string key) => Entries.TryGetValue(key, out var entry) ? entry.RefCount : 0;

    /// <summary>Loads a font, or returns null if this fails. In that case, the next call tries again.</summary>
    public static async Task<Font?> AcquireFontForKeyAsync(string? key)
    {
        if (string.IsNullOrEmpty(key)) return null;
        if (!Entries.TryGetValue(key, out var entry))
            Entries[key] = entry = new Entry(World.Current.Service<ContentSystem>().LoadAsync<Font>(key));
        entry.RefCount++;
        if (await entry.Handle.Task is { } font) return font;
        Log.Warning($"ContentFontProvider: Load failed for key {key} - status {entry.Handle.Status}");
        entry.Handle.Release();
        Entries.Remove(key);
        return null;
    }

    public static void ReleaseFontForKey(string? key)
    {
        if (string.IsNullOrEmpty(key) || !Entries.TryGetValue(key, out var entry) || --entry.RefCount > 0) return;
        entry.Handle.Release();
        Entries.Remove(key);
    }

    public static Task<Font?> LoadForAsync(SystemLanguage language) => AcquireFontForKeyAsync(GetKey(language));

    public static async Task<List<Font>> LoadFallbacksForAsync(SystemLanguage language)
    {
        var fonts = new List<Font>();
        foreach (var key in GetFallbackKeys(language))
            if (await AcquireFontForKeyAsync(key) is { } font) fonts.Add(font);
        return fonts;
    }

    private sealed class Entry(ContentHandle<Font> handle)
    {
        public ContentHandle<Font> Handle { get; } = handle;

        public int RefCount { get; set; }
    }
}
