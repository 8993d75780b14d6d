using Engine;
using Karvex.Data;

namespace Karvex.Global;

/// <summary>Lets templates name the game's own components and texts.</summary>
public static class GameTemplates
{
    public static void Connect(World world)
    {
        ClientDataStore.Instance.PreloadText();
        var templates = world.Service<Templates>();
        Teach(templates);
        templates.FindText = key => TextManager.Instance.HasText(key) ? TextManagerExtension.GetText(key) : null;
    }

    /// <summary>The game's components, and figures by the name of their skeleton.</summary>
    public static void Teach(Templates templates)
    {
        templates.Kinds.Add(typeof(GameTemplates).Assembly);
        templates.Values.Add<SkeletonData>("a figure with its side, such as hero_01_front", ResourceLoader.LoadCharacterSkeletonDataAsset);
    }
}
