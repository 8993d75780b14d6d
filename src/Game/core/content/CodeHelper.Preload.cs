using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Global;
using Karvex.UI.Window;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Atlases to load in advance. Many cells that use them are only created when a window opens.</summary>
    private static readonly string[] CellAtlases = ["UI_Synergy", "UI_PackageImage", "LobbyImageBtn"];

    /// <summary>Fills the object pool for battles, so that no skill has to load its templates when it is first cast.</summary>
    public static void PreLoadAssets(SceneObject? poolParent)
    {
        var pool = BattleObjectPool.Instance;
        pool.Finalize();
        pool.SetPoolParent(poolParent);
        ForEachTemplate("effect", pool.AddEffectResource);
        ForEachTemplate("projectile", pool.AddProjectileResource);
        foreach (var (key, texture) in World.Current.Service<ContentSystem>().LoadAll<Texture>("texture")) pool.AddTexture(key, texture);
        pool.IsPreload = true;
    }

    /// <summary>Loads templates in advance, one per frame, so that later scenes and windows don't have to wait for them.</summary>
    public static IEnumerator<Wait> ReadTemplatesAhead()
    {
        var index = World.Current.Service<ContentSystem>().Index;
        string[] labels = ["ui", "ui_effect", "effect", "projectile"];
        var keys = labels.SelectMany(index.KeysOf).Where(static key => key.EndsWith(ContentKeys.Template, StringComparison.Ordinal));
        foreach (var key in SceneWindows.All.Select(UIWindowController.KeyOf).Union(keys))
        {
            World.Current.Service<Templates>().Load(key);
            yield return Wait.Frame;
        }
    }

    /// <summary>Loads the pictures of windows and creates squad cells before the windows open. The work is spread over many frames.</summary>
    public static IEnumerator<Wait> PrepareWindows(Painter painter)
    {
        var windows = World.Current.Scenes.FindComponents<UIWindowBase>(includeHidden: true);
        var uncalled = windows.FindAll(static window => window.Layer != WindowLayer.Screen);
        // Load the pictures of tutorials and messages first, because they soon appear automatically.
        yield return Wait.For(Bring(uncalled.SelectMany(PicturesOf), painter));
        foreach (var window in windows) yield return Wait.For(window.MakeAhead(), isOver: () => !window.Exists());
        foreach (var pictures in windows.Where(static window => window.Exists()).Select(PicturesOf).Concat(CellAtlases.Select(PagesOf)))
        {
            yield return Wait.For(Bring(pictures, painter));
            yield return Wait.Frame;
        }
    }

    /// <summary>Loads the landscape of a story in advance, so that it is already visible when the first line appears.</summary>
    public static void PrepareStory(int dialogId)
    {
        if (ClientDataStore.Instance.GetCharacterStoryDialogs(dialogId) is not [{ IsShowBG: 1 } line, ..]) return;
        if (GetSprite(line.AtlasName, line.BgName) is { } landscape) World.Current.Service<Renderer>().Painter?.Prepare(landscape.Texture);
    }

    private static IEnumerator<Wait> Bring(IEnumerable<Texture> pictures, Painter painter)
    {
        foreach (var picture in pictures.Distinct())
            while (!painter.Prepare(picture))
                yield return Wait.Frame;
    }

    private static IEnumerable<Texture> PagesOf(string atlas) =>
        ResourceLoader.LoadSync<Atlas>(ContentKeys.Atlas(atlas))?.Sprites.Values.Select(static sprite => sprite.Texture) ?? [];

    private static IEnumerable<Texture> PicturesOf(UIWindowBase window) =>
        window.Object.GetComponentsInChildren<Image>(includeHidden: true).Select(static image => image.Sprite?.Texture).OfType<Texture>();

    private static void ForEachTemplate(string label, Action<string, Template> action)
    {
        foreach (var key in World.Current.Service<ContentSystem>().Index.KeysOf(label))
            if (World.Current.Service<Templates>().Load(key) is { } template) action(key, template);
    }
}
