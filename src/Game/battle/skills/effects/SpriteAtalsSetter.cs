using Engine;

namespace Karvex.Battle;

/// <summary>Shows a named sprite of an atlas on the renderer of its object.</summary>
public sealed class SpriteAtalsSetter : Component
{
    public Atlas? spriteAtlas;
    public string spriteName = "";

    protected override void OnStart()
    {
        if (GetComponent<SpriteRenderer>() is { } renderer) renderer.Sprite = spriteAtlas?.Sprites.GetValueOrDefault(spriteName);
    }
}
