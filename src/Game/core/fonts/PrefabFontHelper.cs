using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

/// <summary>Gives windows and cells the font of the player's language, unless the base fonts support this language.</summary>
public sealed partial class PrefabFontHelper : Component
{
    private const string GlobalServer = "global";

    private static PrefabFontHelper? _instance;

    private SystemLanguage? _cachedLang;
    private string? _cachedKey;
    private Font? _cachedFont;
    private readonly List<string> _cachedFallbackKeys = [];
    private readonly List<Font> _cachedFallbackFonts = [];
    private Routine? preload;

    /// <summary>The helper of the current world. It survives scene changes.</summary>
    public static PrefabFontHelper Instance =>
        _instance.OrNone() is { } held && held.World == World.Current ? held : _instance = Make();

    /// <summary>
    /// Whether the fonts are loaded. Reset this value to load them again, for example after the player has changed the language.
    /// </summary>
    public bool preloaded;

    /// <summary>Whether this is a global server. Its players use many languages, so the fonts must support all scripts.</summary>
    private bool globalMode;

    private static SystemLanguage CurrentLanguage => ClientLocalDataStore.Instance.SystemLanguage;

    protected override void OnDestroy() => ReleaseAll();

    /// <summary>Loads the fonts of the current language. Only one load runs at a time, and further callers wait for it.</summary>
    public IEnumerator<Wait> PreloadLanguage()
    {
        if (preload is not { IsDone: false }) preload = StartRoutine(Preload());
        yield return Wait.For(preload);
    }

    private IEnumerator<Wait> Preload()
    {
        var language = CurrentLanguage;
        globalMode = CodeHelper.CheckLastSelectedServerType(GlobalServer);
        if (preloaded && _cachedLang == language) yield break;
        ReleaseAll();
        _cachedLang = language;
        var main = ContentFontProvider.LoadForAsync(language);
        yield return Wait.For(main);
        _cachedFont = main.IsCompletedSuccessfully ? main.Result : null;
        _cachedKey = _cachedFont == null ? null : ContentFontProvider.GetKey(language);
        if (_cachedFont == null) Log.Info($"[PrefabFontHelper] Content font not found for {language}. Using base-font mode.");
        if (globalMode)
        {
            var fallbacks = ContentFontProvider.LoadFallbacksForAsync(language);
            yield return Wait.For(fallbacks);
            if (fallbacks.IsCompletedSuccessfully) _cachedFallbackFonts.AddRange(fallbacks.Result);
            _cachedFallbackKeys.AddRange(ContentFontProvider.GetFallbackKeys(language));
        }

        if (_cachedFont != null) SetFallbacks(_cachedFont);
        preloaded = true;
    }

    private void ReleaseAll()
    {
        ContentFontProvider.ReleaseFontForKey(_cachedKey);
        _cachedFallbackKeys.ForEach(ContentFontProvider.ReleaseFontForKey);
        _cachedFallbackKeys.Clear();
        _cachedFallbackFonts.Clear();
        (_cachedFont, _cachedKey, _cachedLang) = (null, null, null);
    }

    /// <summary>Sets the fallback fonts of a font.</summary>
    /// <remarks>
    /// The font of the current language also falls back to the base font and its fallbacks, to show names in other scripts. This
    /// must also work before a server is selected, because the title screen shows the names of all languages.
    /// </remarks>
    private void SetFallbacks(Font font)
    {
        var usual = World.Service<Templates>().Theme.DefaultFont;
        List<Font> all = font == _cachedFont ? [.. _cachedFallbackFonts, usual, .. usual.Fallbacks] : _cachedFallbackFonts;
        List<Font> wanted = [.. all.Distinct().Where(other => other != font)];
        if (!font.Fallbacks.SequenceEqual(wanted)) font.Fallbacks = wanted;
    }

    private static PrefabFontHelper Make()
    {
        var root = World.Current.Scenes.FindObject(nameof(PrefabFontHelper));
        if (root == null)
        {
            root = new SceneObject(nameof(PrefabFontHelper), world: World.Current);
            root.KeepAcrossScenes();
        }

        return root.GetComponent<PrefabFontHelper>() ?? root.AddComponent<PrefabFontHelper>();
    }
}
