using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The chance of a dice line.</summary>
public sealed class UICharacterDiceStatusRateSlot : Widget
{
    public Image gradeImage = null!;
    public Label gradeText = null!;
    public Label statusText = null!;
    public Label rateText = null!;
}
