using Engine;
using Engine.UI;
using Karvex.Desktop.Start;
using Karvex.Scenes;

namespace Karvex.Desktop.Gallery;

/// <summary>Shows individual templates of windows and cells to the developers who design them.</summary>
internal static class GalleryScene
{
    /// <param name="template">The name of the template to show first, or null.</param>
    public static void Register(World world, string? template)
    {
        var keys = world.Service<ContentSystem>().Index.Keys
            .Where(static key => key.StartsWith("Assets/Prefabs/UI/", StringComparison.Ordinal))
            .Where(static key => key.EndsWith(ContentKeys.Template, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal).ToList();
        var wanted = $"/{template}{ContentKeys.Template}";
        var first = template == null ? 0 : keys.FindIndex(key => key.EndsWith(wanted, StringComparison.OrdinalIgnoreCase));
        if (first < 0) throw new StartFailure($"--gallery: there is no template '{template}'");
        world.Scenes.Register(BuiltInScenes.Gallery, _ => Build(world, keys, first));
    }

    private static void Build(World world, List<string> keys, int first)
    {
        world.Service<Renderer>().Background = Color.Parse("#231A40");
        var camera = new SceneObject("uiCamera", null, world).AddComponent<Camera>(c => c.IsMain = true);
        var canvas = new SceneObject("canvas", null, world);
        canvas.AddComponent<CanvasScaler>(scaler => scaler.Mode = ScaleMode.Expand);
        // Draw the canvas in front of the HP bars, in case the template shows a battle.
        canvas.AddComponent<Canvas>(c => (c.Camera, c.SortingOrder) = (camera, 1));
        canvas.AddComponent<GalleryBrowser>(browser => (browser.Keys, browser.Index) = (keys, first));
    }
}
