/*
 * Fills a given world with a fixed amount of drawing work. Build adds the camera, then the
 * sprites, which share one generated texture, and then a canvas with a grid of panels and a denser
 * grid of labels. Place puts both kinds of widget on the same grid, so labels lie over panels.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Bench;

/// <summary>A scene with 3,000 rotated sprites, 100 nine-slice panels and 200 outlined labels.</summary>
internal static class BusyScene
{
    public static void Build(World world)
    {
        var camera = new SceneObject("camera", world: world).AddComponent<Camera>();
        AddSprites(world);
        var canvas = new SceneObject("canvas", world: world);
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<Canvas>(it => it.Camera = camera);
        var panel = world.Service<ContentSystem>().FindSprite("UI_Common", "common_ui_panel");
        for (var i = 0; i < 100; i++) Place<Image>(canvas, i % 10, i / 10, new(150, 80), image => image.Sprite = panel);
        // Twenty labels to a row, in steps of half a column: label 21 gets column 0.5 and row 1.
        for (var i = 0; i < 200; i++)
            Place<Label>(canvas, i % 20 / 2f, i / 20, new(80, 40), label => (label.Text, label.Outline) = ($"Hero {i}", 3));
    }

    /// <summary>
    /// Columns 0 to 9 map to x from -810 to 810 and rows 0 to 9 to y from -450 to 450, so the grid
    /// is centred on the anchor.
    /// </summary>
    private static void Place<T>(SceneObject canvas, float column, int row, Vector2 size, Action<T> setUp) where T : Widget, new()
    {
        var node = new SceneObject(typeof(T).Name, canvas);
        var rect = node.AddComponent<RectNode>();
        (rect.Size, rect.AnchoredPosition) = (size, new(column * 180 - 810, row * 100 - 450));
        node.AddComponent(setUp);
    }

    private static void AddSprites(World world)
    {
        var picture = new Texture("disc", 64, 64, MakeDisc);
        var sprite = new Sprite("disc", picture, 0, 0, 64, 64);
        for (var i = 0; i < 3000; i++)
        {
            var thing = new SceneObject("sprite", world: world)
            {
                Position = new(world.CosmeticRandom.Range(-8, 8), world.CosmeticRandom.Range(-4.5f, 4.5f), 0),
                Rotation = world.CosmeticRandom.Range(0, 360),
                LocalScale = new Vector3(0.5f),
            };
            thing.AddComponent<SpriteRenderer>(renderer => renderer.Sprite = sprite);
        }
    }

    /// <summary>
    /// Uses four bytes for each pixel; those outside the disc stay zero, and so transparent.
    /// </summary>
    private static byte[] MakeDisc()
    {
        var pixels = new byte[64 * 64 * 4];
        for (var i = 0; i < 64 * 64; i++)
        {
            var inside = Vector2.Distance(new(i % 64, i / 64), new(31.5f)) < 30;
            // The index ends at 4095, so i / 16 is at most 255 and fits a byte.
            if (inside) (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 3]) = (200, (byte)(i / 16), 255);
        }

        return pixels;
    }
}
