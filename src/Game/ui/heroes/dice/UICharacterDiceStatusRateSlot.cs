using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>How often the dice bring a line.</summary>
public sealed class UICharacterDiceStatusRateSlot : Widget
{
    public Image gradeImage = null!;
    public Label gradeText = null!;
    public Label statusText = null!;
    public Label rateText = null!;
}
