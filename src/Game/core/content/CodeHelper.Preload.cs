using Engine;
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.Misc;

public static partial class CodeHelper
{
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

    private static void ForEachTemplate(string label, Action<string, Template> action)
    {
        foreach (var key in World.Current.Service<ContentSystem>().Index.KeysOf(label))
            if (World.Current.Service<Templates>().Load(key) is { } template) action(key, template);
    }
}
