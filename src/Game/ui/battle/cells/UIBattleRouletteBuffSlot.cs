using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A stat change that the roulette has given to all units of the run.</summary>
public sealed class UIBattleRouletteBuffSlot : Widget
{
    public Image buffImage = null!;
    public Label buffText = null!;
}
