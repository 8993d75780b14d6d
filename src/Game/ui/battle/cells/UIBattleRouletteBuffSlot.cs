using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a stat change that the player has won on the roulette wheel. The change applies to all of the player's units.</summary>
public sealed class UIBattleRouletteBuffSlot : Widget
{
    public Image buffImage = null!;
    public Label buffText = null!;
}
