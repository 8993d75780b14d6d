using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a stat that the player wants to get by automatic rolling.</summary>
public sealed class UICharacterDiceStatusAutoSlot : Widget
{
    public Label statusText = null!;
}
