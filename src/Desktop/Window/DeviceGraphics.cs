/*
 * Draws batches of textured quads, with four vertices each, on a MonoGame device. Clear must come
 * first in a frame, because it begins the frame for Uploads and sets the blending, sampler and
 * pixel size for the batches. DrawQuads then sets what differs between batches: clipping, shader
 * and texture.
 */
using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Color = Engine.Color;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>Draws the engine's quads with MonoGame.</summary>
internal sealed class DeviceGraphics : IGraphics
{
    /// <summary>
    /// Must match the memory layout of the engine's vertices: position at byte 0, texture point at
    /// 8 and color at 16.
    /// </summary>
    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0));

    private static readonly SamplerState Smooth = new()
    {
        AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp, Filter = TextureFilter.Linear,
        MaxMipLevel = Mipmaps.Levels, MipMapLevelOfDetailBias = -0.5f,
    };

    private static readonly RasterizerState Clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    private readonly GraphicsDevice device;
    private readonly Uploads uploads;
    private readonly EffectPass normal, greyScale;
    private readonly EffectParameter pixel;
    private short[] indices = [];

    public DeviceGraphics(GraphicsDevice device, Clock clock)
    {
        (this.device, uploads) = (device, new(device, clock));
        var effect = new Effect(device, EffectFile.Make(ReadCode("Quad.vert.glsl"),
            ("Normal", ReadCode("Normal.frag.glsl")), ("GreyScale", ReadCode("GreyScale.frag.glsl"))));
        (normal, greyScale) = (effect.Techniques["Normal"].Passes[0], effect.Techniques["GreyScale"].Passes[0]);
        pixel = effect.Parameters["pixel"];
    }

    public FirstSight FirstSight { get => uploads.FirstSight; set => uploads.FirstSight = value; }

    public bool IsIncomplete => uploads.IsIncomplete;

    public bool Prepare(Texture texture) => uploads.Prepare(texture);

    public void Clear(Color color)
    {
        uploads.BeginFrame();
        device.Clear(new Microsoft.Xna.Framework.Color(color.R, color.G, color.B, 1));
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.SamplerStates[0] = Smooth;
        // The device's coordinates span 2 units, so in a viewport 1280 wide, a pixel is 2 / 1280 =
        // 0.0015625 units wide.
        pixel.SetValue(new Vector4(2f / device.Viewport.Width, 2f / device.Viewport.Height, 0, 0));
    }

    /// <summary>
    /// Fades the caller's vertices in place if the share is below 1, so they can't be reused
    /// unchanged afterwards.
    /// </summary>
    public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads)
    {
        device.RasterizerState = clip == null ? RasterizerState.CullNone : Clipped;
        // Clip areas are measured from the bottom, scissor rectangles from the top. In a viewport
        // 720 high, an area with Y 100 and height 50 starts at 720 - 100 - 50 = 570.
        if (clip is { } area) device.ScissorRectangle = new(area.X, device.Viewport.Height - area.Y - area.Height, area.Width, area.Height);
        (shading == Shading.GreyScale ? greyScale : normal).Apply();
        device.Textures[0] = uploads.PictureOf(texture, out var share);
        if (share < 1)
            foreach (ref var vertex in vertices.AsSpan(0, quads * 4)) vertex.Fade(share);
        // Covers the whole vertex array, so that larger batches from the same array need no new
        // indices.
        if (indices.Length < quads * 6) indices = MakeIndices(vertices.Length / 4);
        device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, vertices, 0, quads * 4, indices, 0, quads * 2, Layout);
    }

    private static short[] MakeIndices(int quads)
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var made = new short[quads * 6];
        // For example, index 8 belongs to quad 1: 8 / 6 * 4 + corners[2] = 6.
        for (var i = 0; i < made.Length; i++) made[i] = (short)(i / 6 * 4 + corners[i % 6]);
        return made;
    }

    /// <summary>
    /// The name must be that of an embedded resource, otherwise the constructor fails.
    /// </summary>
    private static string ReadCode(string name)
    {
        using var code = new StreamReader(typeof(DeviceGraphics).Assembly.GetManifestResourceStream(name)!);
        return code.ReadToEnd();
    }
}
