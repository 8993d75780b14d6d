using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a kind of prize in the list beside the wheel of fortune.</summary>
public sealed class UIBattleRouletteStatSlot : Widget
{
    public Image iconImg = null!;
    public Label nameText = null!;
}
