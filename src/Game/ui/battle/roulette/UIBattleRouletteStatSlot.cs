using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows one type of prize in the list beside the roulette wheel.</summary>
public sealed class UIBattleRouletteStatSlot : Widget
{
    public Image iconImg = null!;
    public Label nameText = null!;
}
