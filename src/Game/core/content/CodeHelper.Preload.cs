using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Global;
using Karvex.UI.Window;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Large ones for what the main menu's windows only make when they open.</summary>
    private static readonly string[] CellAtlases = ["UI_Synergy", "UI_PackageImage"];

    /// <summary>Fills the pool of the battle, so that no first cast waits for its templates.</summary>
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

    /// <summary>Reads the templates of windows and battles, one a frame, while the player looks at the title: no scene then waits for them.</summary>
    public static IEnumerator<Wait> ReadTemplatesAhead()
    {
        var index = World.Current.Service<ContentSystem>().Index;
        string[] keys = [.. SceneWindows.All.Select(UIWindowController.KeyOf), .. index.KeysOf("effect"), .. index.KeysOf("projectile")];
        foreach (var key in keys)
        {
            World.Current.Service<Templates>().Load(key);
            yield return Wait.Frame;
        }
    }

    /// <summary>Reads the figures of all heroes, one a frame: some windows show them all at once.</summary>
    public static IEnumerator<Wait> ReadFiguresAhead()
    {
        foreach (var hero in ClientDataStore.Instance.GetCharacterDataAll().FindAll(static row => row.Drawable == 1))
        {
            ResourceLoader.LoadCharacterSkeletonDataAsset(GetCharacterSkinSpine(hero.Id) + AnimDirection.FRONT.GetSpineNamePostfix());
            yield return Wait.Frame;
        }
    }

    /// <summary>Brings the pictures of windows that nobody has opened yet to the device, a piece a frame. What is still missing when a window
    /// opens fades in.</summary>
    public static IEnumerator<Wait> ReadPicturesAhead(Painter painter)
    {
        foreach (var picture in CellAtlases.SelectMany(static name => ResourceLoader.LoadSync<Atlas>(ContentKeys.Atlas(name))?.Sprites.Values ?? [])
                     .Select(static sprite => sprite.Texture).Distinct())
            while (!painter.Prepare(picture))
                yield return Wait.Frame;
        foreach (var window in World.Current.Scenes.FindComponents<UIWindowBase>(includeHidden: true))
        {
            if (!window.Exists()) yield break;
            var pictures = window.Object.GetComponentsInChildren<Image>(includeHidden: true).Select(static image => image.Sprite?.Texture);
            foreach (var picture in pictures.OfType<Texture>().Distinct())
                while (!painter.Prepare(picture))
                    yield return Wait.Frame;
            yield return Wait.Frame;
        }
    }

    private static void ForEachTemplate(string label, Action<string, Template> action)
    {
        foreach (var key in World.Current.Service<ContentSystem>().Index.KeysOf(label))
            if (World.Current.Service<Templates>().Load(key) is { } template) action(key, template);
    }
}
