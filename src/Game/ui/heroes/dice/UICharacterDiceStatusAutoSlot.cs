using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A stat for which the dice are rolled automatically.</summary>
public sealed class UICharacterDiceStatusAutoSlot : Widget
{
    public Label statusText = null!;
}
