using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a dice line (a random stat bonus) and its chance.</summary>
public sealed class UICharacterDiceStatusRateSlot : Widget
{
    public Image gradeImage = null!;
    public Label gradeText = null!;
    public Label statusText = null!;
    public Label rateText = null!;
}
