using Engine;

namespace Karvex.Battle;

/// <summary>An obstacle on the board.</summary>
public sealed class BattleObstacle : Component
{
    public int round;
    public SpriteRenderer sprite = null!;

    public void SetSprite(Sprite picture) => sprite.Sprite = picture;
}
