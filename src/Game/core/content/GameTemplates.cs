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
        templates.Kinds.Add(typeof(GameTemplates).Assembly);
        templates.FindText = key => TextManager.Instance.HasText(key) ? TextManagerExtension.GetText(key) : null;
    }
}
