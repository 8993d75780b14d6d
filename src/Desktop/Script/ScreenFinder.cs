using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Desktop.Script;

/// <summary>Finds visible objects by their names.</summary>
internal sealed class ScreenFinder(World world)
{
    private readonly List<SceneObject> found = [];

    /// <summary>Returns the visible objects with this name, in tree order.</summary>
    /// <param name="name">
    /// "UIShopWindow/close" finds "close" anywhere below "UIShopWindow". "slot#3" finds the third object called "slot".
    /// </param>
    public IReadOnlyList<SceneObject> Find(string name)
    {
        var (path, number) = name.Split('#') is [var start, var end] && int.TryParse(end, out var n) ? (start, n) : (name, 0);
        found.Clear();
        foreach (var root in world.Scenes.Active.Roots.Concat(world.Scenes.Kept.Roots)) Collect(root, path.Split('/'));
        return number == 0 ? found : found.Skip(number - 1).Take(1).ToList();
    }

    /// <summary>Returns the centre of the first object with this name that isn't covered, in screen pixels, or null.</summary>
    /// <param name="problem">The reason if the result is null.</param>
    public Vector2? FindOpen(string name, out string problem)
    {
        problem = "Presses reach nothing yet";
        if (world.Service<CanvasInput>().IsResting) return null;
        problem = $"'{name}' is not shown";
        foreach (var thing in Find(name))
        {
            if (PlaceOf(thing) is not { } place) continue;
            if (thing.Rect == null || world.Service<CanvasInput>().ObjectAt(place) is not { } top || IsPartOf(top, thing) || IsPartOf(thing, top))
                return place;
            problem = $"'{name}' is covered by '{top.Name}'";
        }

        return null;
    }

    public string TextOf(SceneObject thing) =>
        string.Join(' ', thing.GetComponentsInChildren<Label>().Select(label => label.Text));

    private Vector2? PlaceOf(SceneObject thing)
    {
        var camera = thing.GetComponentInParents<Canvas>()?.Camera ?? CameraOf(thing.Layer);
        var middle = thing.Rect is { } rect ? Vector2.Transform((rect.Min + rect.Max) / 2, thing.ToWorld) : new(thing.Position.X, thing.Position.Y);
        if (camera?.WorldToScreen(new(middle, 0)) is not { } place) return null;
        var screen = world.Service<Screen>();
        return place.X >= 0 && place.Y >= 0 && place.X < screen.Width && place.Y < screen.Height ? new(place.X, place.Y) : null;
    }

    private Camera? CameraOf(int layer) =>
        world.Scenes.FindComponents<Camera>().Where(camera => (camera.LayerMask >> layer & 1) != 0).MaxBy(camera => camera.Order);

    private void Collect(SceneObject at, ReadOnlySpan<string> path)
    {
        if (!at.IsShown) return;
        if (at.Name == path[0])
        {
            if (path.Length == 1) found.Add(at);
            else path = path[1..];
        }

        foreach (var child in at.Children) Collect(child, path);
    }

    private static bool IsPartOf(SceneObject inner, SceneObject outer)
    {
        for (SceneObject? at = inner; at != null; at = at.Parent)
            if (at == outer) return true;
        return false;
    }
}
