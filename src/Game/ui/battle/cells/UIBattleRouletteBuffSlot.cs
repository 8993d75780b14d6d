using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A stat change for all units of the run, won at the wheel of fortune (roulette).</summary>
public sealed class UIBattleRouletteBuffSlot : Widget
{
    public Image buffImage = null!;
    public Label buffText = null!;
}
