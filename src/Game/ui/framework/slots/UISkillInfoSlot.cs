using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UISkillInfoSlot : Widget
{
    public Image skillIcon = null!;

    [SetByCode]
    public int skillId;

    /// <summary>Raised when the icon is tapped. Arguments: the skill id, and the slot's world position.</summary>
    [SetByCode]
    public Action<int, Vector3>? onClickIcon;

    public void OnClick_Icon() => onClickIcon?.Invoke(skillId, Object.Position);
}
