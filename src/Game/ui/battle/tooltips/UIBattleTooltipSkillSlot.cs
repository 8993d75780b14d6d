/*
 * Holds the widgets of one skill, which the status tooltip fills.
 */
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIBattleTooltipSkillSlot : Widget
{
    public Label skillNameText = null!;
    public Label skillDescText = null!;
    public Image skillIcon = null!;
}
