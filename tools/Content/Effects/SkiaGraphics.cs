/*
 * Implements the engine's drawing interface on a Skia surface. DrawQuads sets the clip area and
 * splits the quads into runs of equal blending, and Draw turns each run into one triangle mesh,
 * textured with the image from ImageOf. Positions and clip areas count from the bottom, but Skia
 * counts from the top, so both are flipped using the height.
 */
using Engine;
using SkiaSharp;

namespace Karvex.Tools.Content.Effects;

/// <summary>Draws the game's graphics into an image, without a window or graphics device.</summary>
internal sealed class SkiaGraphics(SKSurface surface, int height) : IGraphics
{
    /// <summary>
    /// Two triangles for each quad, which share the diagonal from corner 0 to corner 2.
    /// </summary>
    private static readonly ushort[] Corners = [0, 1, 2, 0, 2, 3];

    public void Clear(Color color) => surface.Canvas.Clear(new SKColorF(color.R, color.G, color.B));

    /// <summary>Draws quads. Successive quads with the same blending are drawn together. Colours with an alpha of 0 are blended additively.</summary>
    public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads)
    {
        surface.Canvas.Save();
        // With a height of 360, an area with Y 100 and height 50 gets its top edge at 210.
        if (clip is { } area) surface.Canvas.ClipRect(SKRect.Create(area.X, height - area.Y - area.Height, area.Width, area.Height));
        for (var first = 0; first < quads;)
        {
            // The first vertex of a quad decides the blending of the whole quad.
            var end = first + 1;
            while (end < quads && Adds(vertices[end * 4]) == Adds(vertices[first * 4])) end++;
            Draw(texture, Adds(vertices[first * 4]) || shading == Shading.Additive, vertices.AsSpan(first * 4, (end - first) * 4));
            first = end;
        }

        surface.Canvas.Restore();
    }

    private void Draw(Texture texture, bool isAdded, ReadOnlySpan<Vertex> vertices)
    {
        var places = new SKPoint[vertices.Length];
        var pixels = new SKPoint[vertices.Length];
        var colors = new SKColor[vertices.Length];
        var indices = new ushort[vertices.Length / 4 * 6];
        for (var i = 0; i < vertices.Length; i++)
        {
            places[i] = new(vertices[i].Position.X, height - vertices[i].Position.Y);
            // The image shader works in pixels, so the texture coordinates are scaled by the size
            // of the texture.
            pixels[i] = new(vertices[i].Texture.X * texture.Width, vertices[i].Texture.Y * texture.Height);
            colors[i] = Unpack(vertices[i].Color);
        }

        // Entry 7 belongs to the second quad: 7 / 6 * 4 + Corners[1] = 5. Indices have 16 bits, so
        // one run can address at most 16,384 quads.
        for (var i = 0; i < indices.Length; i++) indices[i] = (ushort)(i / 6 * 4 + Corners[i % 6]);
        using var shader = ImageOf(texture)
            .ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.None));
        using var paint = new SKPaint { Shader = shader, BlendMode = isAdded ? SKBlendMode.Plus : SKBlendMode.SrcOver };
        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, pixels, colors, indices);
        surface.Canvas.DrawVertices(mesh, SKBlendMode.Modulate, paint);
    }

    /// <summary>
    /// A colour of 0 is fully transparent and not additive.
    /// </summary>
    private static bool Adds(Vertex vertex) => vertex.Color >> 24 == 0 && vertex.Color != 0;

    private static SKColor Unpack(uint color)
    {
        // Divides the channels by alpha, because SKColor isn't premultiplied: a channel of 64 with
        // an alpha of 128 becomes 127. Additive colours have no alpha and count as opaque, which
        // leaves their channels unchanged.
        var alpha = color >> 24 == 0 ? 255 : color >> 24;
        byte Part(int shift) => (byte)Math.Min(255, (color >> shift & 0xFF) * 255 / alpha);
        return color == 0 ? SKColors.Transparent : new SKColor(Part(0), Part(8), Part(16), (byte)alpha);
    }

    private static SKImage ImageOf(Texture texture)
    {
        // The image is kept in the texture and reused by later draws, so callers must not dispose
        // of it. Later changes to Pixels have no effect while it is kept.
        if (texture.DeviceTexture is SKImage known) return known;
        var image = SKImage.FromPixelCopy(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), texture.Pixels);
        texture.DeviceTexture = image;
        return image;
    }
}
