/*
 * Builds the member rows of the guild. RefreshMembers sorts a copy of the members, makes enough
 * slots and has ShowMember fill each one, with ShowAttendance and ShowRights setting the parts
 * that depend on state or rank. A smaller position number means a higher rank, and both the
 * sorting and the rights rely on this.
 */
using Engine;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIGuildMemberWindow
{
    public SceneObject memberGrid = null!;

    private readonly List<UIGuildMemberSlot> memberSlots = [];

    private void RefreshMembers()
    {
        // Sort by rank, then by experience, then by how long the members have been in the guild.
        var members = dataStore.GetGuildMembers()
            .OrderBy(one => one.position).ThenByDescending(one => one.memberExp).ThenBy(one => one.regTime).ToList();
        UIHelper.CreateSlot(nameof(UIGuildMemberSlot), memberSlots, memberGrid, 1, members.Count);
        UIHelper.ShowSlots(memberSlots, members, ShowMember);
    }

    private void ShowMember(UIGuildMemberSlot slot, ServerGuildMember member)
    {
        slot.memberId = member.memberId;
        slot.nameText.Text = member.memberName;
        slot.levelText.Text = string.Format(GetText("LevelPrefix"), dataStore.GetAccountLevelByExp(member.memberExp));
        slot.rankText.Text = GetText(((GuildPositionType)member.position).ToString());
        slot.contributionText.Text = string.Format(GetText("ContributionPointDesc"), member.contribution);
        slot.lastLoginText.Text = UIHelper.GetLastLoginText(member.lastLoginTime);
        UIHelper.SetPortrait(slot.portraitImage, member.profilePortraitId, dataStore);
        ShowAttendance(slot, member.attendanceState);
        ShowRights(slot, member);
    }

    /// <summary>
    /// UnableToAttend replaces the check mark with the text; any other state shows the mark, ticked
    /// only for AlreadyAttended. The toggle is set silently, so filling a row doesn't count as a
    /// click.
    /// </summary>
    private static void ShowAttendance(UIGuildMemberSlot slot, GuildAttendanceState state)
    {
        var canAttend = state != GuildAttendanceState.UnableToAttend;
        slot.attendanceToggle.Object.IsActive = canAttend;
        slot.attendanceToggle.SetSilently(state == GuildAttendanceState.AlreadyAttended);
        slot.attendanceStateText.Object.IsActive = !canAttend;
    }

    /// <summary>Shows the buttons that the player's rank allows. They are disabled for members whose rank isn't lower than the player's.</summary>
    private void ShowRights(UIGuildMemberSlot slot, ServerGuildMember member)
    {
        var own = dataStore.GetMyGuildMember();
        // Without an own entry the player is treated as a normal member.
        var rank = (GuildPositionType)(own?.position ?? (int)GuildPositionType.Guild_Normal);
        // With own position 1, a member at 2 is lower, but one at 1 isn't, which also rules out
        // the player's own row. A missing own entry makes the comparison false.
        var isLower = own?.position < member.position;
        (slot.appointBtn.Object.IsActive, slot.banishBtn.Object.IsActive) = (rank.CanAppoint(), rank.CanBanish());
        slot.appointBtn.SetEnable(isLower && rank.CanAppoint());
        slot.banishBtn.SetEnable(isLower && rank.CanBanish());
        (slot.onClickAppointBtn, slot.onClickBanishBtn) = (eventHandler.OnClick_GuildMemberAppointBtn, eventHandler.OnClick_GuildMemberBanishBtn);
    }
}
