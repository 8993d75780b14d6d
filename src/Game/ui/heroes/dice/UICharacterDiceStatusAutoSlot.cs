using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>One of the stats that the dice are rolled for.</summary>
public sealed class UICharacterDiceStatusAutoSlot : Widget
{
    public Label statusText = null!;
}
