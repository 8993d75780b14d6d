using Engine;
using Engine.UI;
using Karvex.Scenes;

namespace Karvex.Desktop.Gallery;

/// <summary>Shows templates of windows and cells by themselves, for people who build them.</summary>
internal static class GalleryScene
{
    public static void Register(World world, string? template) =>
        world.Scenes.Register(BuiltInScenes.Gallery, _ => Build(world, template));

    private static void Build(World world, string? template)
    {
        world.Service<Renderer>().Background = Color.Parse("#231A40");
        var camera = new SceneObject("uiCamera", null, world).AddComponent<Camera>(c => c.IsMain = true);
        var canvas = new SceneObject("canvas", null, world);
        canvas.AddComponent<CanvasScaler>(scaler => scaler.Mode = ScaleMode.Expand);
        canvas.AddComponent<Canvas>(c => c.Camera = camera);
        canvas.AddComponent<GalleryBrowser>(browser => browser.Wanted = template);
    }
}
