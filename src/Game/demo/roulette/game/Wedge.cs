using Engine;
using Engine.UI;

namespace Brenmoor.Roulette.Game;

/// <summary>A prize on the wheel. The template shows the prize at the top of the wheel, and <see cref="Init"/> rotates it into place.</summary>
public sealed class Wedge : Component
{
    public SceneObject center = null!;
    public Image icon = null!;
    public Label count = null!;

    /// <param name="angle">The rotation around the wheel's centre, in degrees.</param>
    public void Init(Sprite? sprite, int coins, float angle)
    {
        icon.Sprite = sprite;
        count.Text = $"x{coins}";
        center.LocalRotation = angle;
    }
}
