/*
 * Uses five textures of equal size in separate frames and checks which ones HeldTextures passes to
 * its release callback, and when.
 */
using Engine;
using Karvex.Desktop.Window;

namespace Karvex.Desktop.Tests;

public sealed class HeldTexturesTests
{
    [Fact]
    public void The_least_recently_used_textures_are_released_when_the_memory_limit_is_exceeded()
    {
        var released = new List<string>();
        var held = new HeldTextures(3 * 1600, texture => released.Add(texture.Name));
        var textures = new[] { "a", "b", "c", "d", "e" }.Select(static name => new Texture(name, 20, 15, static () => [])).ToList();
        foreach (var texture in textures[..3]) UseIn(texture);
        // Makes "b" the least recently used texture, followed by "c".
        UseIn(textures[0]);
        held.BeginFrame();
        Assert.Empty(released);

        UseIn(textures[3]);
        UseIn(textures[4]);
        Assert.Empty(released);
        // Nothing is released until these frames have passed; then "a", "d" and "e" remain.
        for (var i = 0; i < HeldTextures.Recent; i++) UseIn(textures[3]);
        Assert.Equal(["b", "c"], released);

        void UseIn(Texture texture)
        {
            held.BeginFrame();
            held.Use(texture);
        }
    }
}
