using Engine;

namespace Karvex.Battle;

/// <summary>Something in the way on the board.</summary>
public sealed class BattleObstacle : Component
{
    public int round;
    public SpriteRenderer sprite = null!;

    public void SetSprite(Sprite picture) => sprite.Sprite = picture;
}
