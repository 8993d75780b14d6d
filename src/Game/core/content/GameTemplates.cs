using Engine;
using Karvex.Data;

namespace Karvex.Global;

/// <summary>Makes the game's own components and texts available to templates.</summary>
public static class GameTemplates
{
    public static void Connect(World world)
    {
        ClientDataStore.Instance.PreloadText();
        var templates = world.Service<Templates>();
        Register(templates);
        templates.FindText = key => TextManager.Instance.HasText(key) ? TextManagerExtension.GetText(key) : null;
    }

    /// <summary>Makes the game's components and figures available to templates, which refer to figures by the names of their skeletons.</summary>
    public static void Register(Templates templates)
    {
        templates.Kinds.Add(typeof(GameTemplates).Assembly);
        templates.Values.Add<SkeletonData>("a figure with its side, such as hero_01_front", ResourceLoader.LoadCharacterSkeletonDataAsset);
    }
}
