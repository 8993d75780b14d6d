using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Tests.Play;

/// <summary>Finds usable buttons that are covered by other images, at several common window sizes.</summary>
public static class CoveredButtons
{
    /// <summary>The largest fraction of a button that may be covered. Small images such as numbers and stars may lie on a button.</summary>
    private const float MostCovered = 0.5f;

    private static readonly (int Width, int Height)[] shapes = [(1024, 768), (1280, 800), (1920, 1080), (2560, 1080)];

    public static List<string> Find(World world)
    {
        var screen = world.Service<Screen>();
        var (before, found) = (screen.Size, new List<string>());
        foreach (var (width, height) in shapes)
        {
            Show(width, height);
            found.AddRange(FindNow(world).Select(fault => $"{width} x {height}: {fault}"));
        }

        Show((int)before.X, (int)before.Y);
        return found;

        void Show(int width, int height)
        {
            screen.Resize(width, height);
            for (var frame = 0; frame < 2; frame++) world.Step(0);
        }
    }

    private static IEnumerable<string> FindNow(World world)
    {
        var drawn = Drawn(world).ToList();
        return from button in world.Scenes.FindComponents<Button>()
               where button.IsLit() && button.TargetGraphic is Image
               let over = drawn.Skip(drawn.IndexOf((Image)button.TargetGraphic!) + 1).Where(over => Covers(over, button)).ToList()
               // A usable button may be covered by another usable button that replaces it.
               where over.Count > 0 && !over.Exists(static image => image.Object.GetComponent<Button>() is { } other && other.IsLit())
               let cover = over[0]
               select $"{button.Object.Name} under {cover.Object.Parent?.Name}/{cover.Object.Name}";
    }

    /// <summary>Returns all images in draw order, from back to front.</summary>
    private static IEnumerable<Image> Drawn(World world) => world.Scenes.FindComponents<Canvas>().Where(static canvas => canvas.Camera != null)
        .OrderBy(static canvas => canvas.SortingLayer).ThenBy(static canvas => canvas.SortingOrder)
        .SelectMany(static canvas => canvas.Object.GetComponentsInChildren<Image>());

    private static bool Covers(Image over, Button button)
    {
        if (over is not { Enabled: true, Color.A: > 0.5f }) return false;
        for (var node = over.Object; node != null; node = node.Parent)
            if (node == button.Object) return false;
        var (low, high) = AreaOf(button);
        var (overLow, overHigh) = AreaOf(over);
        var shared = Vector2.Max(Vector2.Min(high, overHigh) - Vector2.Max(low, overLow), Vector2.Zero);
        return shared.X * shared.Y > MostCovered * (high.X - low.X) * (high.Y - low.Y);
    }

    /// <summary>Returns the area of the widget in screen pixels.</summary>
    private static (Vector2 Low, Vector2 High) AreaOf(Widget widget)
    {
        var camera = widget.Object.GetComponentInParents<Canvas>()!.Camera!;
        var (one, other) = (ToScreen(widget.Rect.Min), ToScreen(widget.Rect.Max));
        return (Vector2.Min(one, other), Vector2.Max(one, other));

        Vector2 ToScreen(Vector2 corner)
        {
            var seen = camera.WorldToScreen(new(Vector2.Transform(corner, widget.Object.ToWorld), 0));
            return new(seen.X, seen.Y);
        }
    }
}
