using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Color = Engine.Color;
using Texture = Engine.Texture;

namespace Karvex.Desktop.Window;

/// <summary>Draws the platform layer's quads with MonoGame.</summary>
internal sealed class DeviceGraphics : IGraphics
{
    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0));

    private static readonly SamplerState Smooth = new()
    {
        AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp, Filter = TextureFilter.Linear,
        MaxMipLevel = SmallerPictures.Levels, MipMapLevelOfDetailBias = -0.5f,
    };

    private static readonly RasterizerState Clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    private readonly GraphicsDevice device;
    private readonly EffectPass normal, greyScale;
    private readonly EffectParameter pixel;
    private short[] indices = [];

    public DeviceGraphics(GraphicsDevice device)
    {
        this.device = device;
        var effect = new Effect(device, EffectFile.Make(ReadCode("Quad.vert.glsl"),
            ("Normal", ReadCode("Normal.frag.glsl")), ("GreyScale", ReadCode("GreyScale.frag.glsl"))));
        (normal, greyScale) = (effect.Techniques["Normal"].Passes[0], effect.Techniques["GreyScale"].Passes[0]);
        pixel = effect.Parameters["pixel"];
    }

    public void Clear(Color color)
    {
        device.Clear(new Microsoft.Xna.Framework.Color(color.R, color.G, color.B, 1));
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.SamplerStates[0] = Smooth;
        pixel.SetValue(new Vector4(2f / device.Viewport.Width, 2f / device.Viewport.Height, 0, 0));
    }

    public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads)
    {
        device.RasterizerState = clip == null ? RasterizerState.CullNone : Clipped;
        if (clip is { } area) device.ScissorRectangle = new(area.X, device.Viewport.Height - area.Y - area.Height, area.Width, area.Height);
        (shading == Shading.GreyScale ? greyScale : normal).Apply();
        device.Textures[0] = Upload(texture);
        if (indices.Length < quads * 6) indices = MakeIndices(vertices.Length / 4);
        device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, vertices, 0, quads * 4, indices, 0, quads * 2, Layout);
    }

    /// <summary>Copies the pixels to the device when it has none yet or older ones.</summary>
    private Texture2D Upload(Texture texture)
    {
        if (texture.DeviceTexture is Upload held && held.Version == texture.Version) return held.Picture;
        // Whoever writes into a texture makes it for the size in which it is seen, as letters are.
        var isFixed = texture.Version == 1;
        var picture = (texture.DeviceTexture as Upload)?.Picture ?? new Texture2D(device, texture.Width, texture.Height, isFixed, SurfaceFormat.Color);
        picture.SetData(0, null, texture.Pixels, 0, texture.Pixels.Length);
        if (picture.LevelCount > 1) UploadSmaller(picture, texture.Pixels);
        texture.DeviceTexture = new Upload(picture, texture.Version);
        texture.ForgetPixels();
        return picture;
    }

    private static void UploadSmaller(Texture2D picture, byte[] pixels)
    {
        var (width, height) = (picture.Width, picture.Height);
        for (var level = 1; level <= Math.Min(SmallerPictures.Levels, picture.LevelCount - 1); level++)
        {
            pixels = SmallerPictures.Halve(pixels, width, height);
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            picture.SetData(level, null, pixels, 0, pixels.Length);
        }
    }

    private static short[] MakeIndices(int quads)
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var made = new short[quads * 6];
        for (var i = 0; i < made.Length; i++) made[i] = (short)(i / 6 * 4 + corners[i % 6]);
        return made;
    }

    private static string ReadCode(string name)
    {
        using var code = new StreamReader(typeof(DeviceGraphics).Assembly.GetManifestResourceStream(name)!);
        return code.ReadToEnd();
    }
}

internal sealed record Upload(Texture2D Picture, int Version);
