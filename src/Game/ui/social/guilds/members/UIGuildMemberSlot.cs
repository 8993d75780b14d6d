using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a member of the player's guild.</summary>
public sealed class UIGuildMemberSlot : Widget
{
    public Image portraitImage = null!;
    public Label nameText = null!;
    public Label levelText = null!;
    public Label rankText = null!;
    public Label contributionText = null!;
    public Label lastLoginText = null!;

    /// <summary>
    /// The check mark for members who have attended today. For members who can't attend yet, <see cref="attendanceStateText"/> is shown instead.
    /// </summary>
    public Toggle attendanceToggle = null!;
    public Label attendanceStateText = null!;
    public Button appointBtn = null!;
    public Button banishBtn = null!;

    [SetByCode]
    public ulong memberId;

    [SetByCode]
    public Action<ulong>? onClickAppointBtn;

    [SetByCode]
    public Action<ulong>? onClickBanishBtn;

    public void OnClick_Appoint() => onClickAppointBtn?.Invoke(memberId);

    public void OnClick_Banish() => onClickBanishBtn?.Invoke(memberId);
}
