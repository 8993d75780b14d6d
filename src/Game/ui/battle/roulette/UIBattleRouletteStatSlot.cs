using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A kind of prize.</summary>
public sealed class UIBattleRouletteStatSlot : Widget
{
    public Image iconImg = null!;
    public Label nameText = null!;
}
