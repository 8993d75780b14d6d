/*
 * Displays the guild's level, experience, member count and emblem, and passes clicks on to the
 * event handler. Refresh reads everything from the data store in stages: without a guild the
 * window closes, and without the player's own member entry it stops after name, greeting and
 * level. ReloadData requests the guild again.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The main window of the player's guild.</summary>
public sealed class UIGuildWindow : UILobbyWindowBase
{
    public Label nameText = null!;
    public Label levelText = null!;
    public Label greetingText = null!;
    public Label memberCountText = null!;
    public Label expText = null!;
    public Image expBar = null!;
    public Image patternImage = null!;
    public Image backgroundImage = null!;
    public Button attendanceBtn = null!;
    public Button configBtn = null!;

    public override void Refresh()
    {
        base.Refresh();
        if (dataStore.GetGuild() is not { } guild)
        {
            // Close the window, because the player no longer has a guild.
            BackWindow();
            return;
        }

        nameText.Text = guild.name;
        greetingText.Text = guild.greeting;
        levelText.Text = string.Format(GetText("LevelPrefix"), dataStore.GetGuildLevelByExp(guild.exp));
        // The attendance and settings buttons depend on the player's own entry, so nothing below
        // can run without it.
        if (dataStore.GetMyGuildMember() is not { } own) return;
        expBar.FillAmount = dataStore.GetGuildExpRatio(guild.exp);
        // The cast cuts off the fraction: a ratio of 0.999 shows 99%, so 100% doesn't appear
        // before the bar is full.
        expText.Text = $"{(int)(expBar.FillAmount * 100)}%";
        SetRefusal(attendanceBtn, RefusalOfAttendance(own));
        // An empty key means that there is no reason to refuse; otherwise the key names the text
        // that explains it.
        SetRefusal(configBtn, ((GuildPositionType)own.position).CanConfig() ? "" : "GuildConfigRefusal");
        UIHelper.SetEmblemImageByStr(guild, dataStore, patternImage, backgroundImage);
        memberCountText.Text = $"{dataStore.GetGuildMembers().Count}/{guild.maxMemberCount}";
    }

    public override void ReloadData() => eventHandler.OnClick_GuildBtn();

    /// <summary>
    /// Checks participation first, so a member who can't take part yet is told to wait until
    /// tomorrow, whatever HasGreeted would return. The current UTC time is used for both checks.
    /// </summary>
    private static string RefusalOfAttendance(ServerGuildMember own)
    {
        if (!GuildRights.TakesPart(own, CodeHelper.UtcNow)) return "GuildAttendanceFromTomorrow";
        return GuildRights.HasGreeted(own, CodeHelper.UtcNow) ? "GuildAttendanceDone" : "";
    }

    public void OnClick_Member() => eventHandler.OnClick_GuildMemberBtn();

    public void OnClick_Attendance() => eventHandler.OnClick_GuildAttendanceBtn();

    public void OnClick_Setting() => eventHandler.OnClick_GuildSettingBtn();

    public void OnClick_Leave() => eventHandler.OnClick_LeaveGuild();

    public void OnClick_Shop() => eventHandler.OnClick_ShopBtn(ShopDisplayCategory.Guild);

    public void OnClick_Raid() => eventHandler.OnClick_GuildRaidBtn();
}
