using Engine;
using Engine.UI;

namespace Brenmoor.Roulette.Game;

/// <summary>A prize on the wheel. Its art points to twelve o'clock.</summary>
public sealed class Wedge : Component
{
    public SceneObject center = null!;
    public Image icon = null!;
    public Label count = null!;

    /// <param name="angle">Degrees about the wheel's middle.</param>
    public void Init(Sprite? sprite, int coins, float angle)
    {
        icon.Sprite = sprite;
        count.Text = $"x{coins}";
        center.LocalRotation = angle;
    }
}
