/*
 * Holds the widgets of a pet's skill cell and passes skillId to onClickSlot, if a handler is set.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIPetInfoSkillSlot : Widget
{
    public Image skillIcon = null!;
    public Label skillNameText = null!;
    public Label skillDescText = null!;

    [SetByCode]
    public int skillId;

    [SetByCode]
    public Action<int>? onClickSlot;

    public void OnClick_Slot() => onClickSlot?.Invoke(skillId);
}
