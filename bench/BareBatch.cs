/*
 * Turns each quad that the engine draws into the arguments of one sprite batch call and keeps them
 * in a list. Clear empties the list, and Draw replays it without emptying it, so one recorded
 * frame can be drawn repeatedly. Shading and clip area are not recorded.
 */
using Engine;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Texture = Engine.Texture;

namespace Karvex.Bench;

/// <summary>Records the quads that the engine draws, and draws them again using only MonoGame's sprite batch, for comparison.</summary>
internal sealed class BareBatch(GraphicsDevice device) : IGraphics
{
    private readonly SpriteBatch batch = new(device);
    private readonly List<Item> items = [];

    public int Count => items.Count;

    public void Clear(Engine.Color color) => items.Clear();

    public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads)
    {
        for (var i = 0; i < quads; i++) items.Add(Record(texture, vertices.AsSpan(i * 4, 4)));
    }

    public void Draw()
    {
        device.Clear(Microsoft.Xna.Framework.Color.Black);
        batch.Begin(SpriteSortMode.Deferred, BlendState.AlphaBlend, SamplerState.LinearClamp, DepthStencilState.None, RasterizerState.CullNone);
        foreach (var item in items)
            batch.Draw(item.Picture, item.Position, item.Source, item.Color, item.Rotation, Vector2.Zero, item.Scale, SpriteEffects.None, 0);
        batch.End();
    }

    /// <summary>
    /// Expects corner 1 at the far end of the width from corner 0, corner 3 at the far end of the
    /// height, and corner 2 opposite. Edge length divided by source size gives the scale: 48 pixels
    /// over 32 texels is 1.5.
    /// </summary>
    private Item Record(Texture texture, ReadOnlySpan<Vertex> corners)
    {
        // The cast needs a texture that already has its Upload.
        var picture = ((Desktop.Window.Upload)texture.DeviceTexture!).Picture;
        var size = new Vector2(texture.Width, texture.Height);
        var (from, to) = (corners[0].Texture * size, corners[2].Texture * size);
        // At least one texel each way, because the scale below divides by this size.
        var source = new Rectangle((int)from.X, (int)from.Y, Math.Max(1, (int)(to.X - from.X)), Math.Max(1, (int)(to.Y - from.Y)));
        var (right, down) = (corners[1].Position - corners[0].Position, corners[3].Position - corners[0].Position);
        // The vertices count y upwards and the batch counts it downwards, so the height and the
        // angle are both flipped: in a viewport of 720, y = 700 becomes 20.
        return new(picture, new(corners[0].Position.X, device.Viewport.Height - corners[0].Position.Y), source,
            new Microsoft.Xna.Framework.Color(corners[0].Color), -MathF.Atan2(right.Y, right.X),
            new(right.Length() / source.Width, down.Length() / source.Height));
    }

    private readonly record struct Item(Texture2D Picture, Vector2 Position, Rectangle Source,
        Microsoft.Xna.Framework.Color Color, float Rotation, Vector2 Scale);
}
