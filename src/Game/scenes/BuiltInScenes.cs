using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Scenes;

/// <summary>The scenes that ship with the program and can be loaded before anything is downloaded.</summary>
public static class BuiltInScenes
{
    public const string Title = "Scene_Title";
    public const string Demo = "Demo";
    public const string Gallery = "Gallery";

    /// <summary>Registers all built-in scenes except the gallery, which the desktop program registers.</summary>
    public static void Register(World world)
    {
        world.Scenes.Register(CodeHelper.EmptyScene, _ => { });
        world.Scenes.Register(Title, "Assets/Scenes/Scene_Title.scene");
        world.Scenes.Register(CommonObject.LoginScene, "Assets/Scenes/Scene_Login.scene");
        world.Scenes.Register(Demo, "Assets/Demo/Demo.scene");
        world.Scenes.Register("Game", "Assets/Demo/Game.scene");
    }
}
