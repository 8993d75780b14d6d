/*
 * Fills a window with two tabs, one for members and one for applications. Refresh draws from the
 * data store: it sets up the tabs and the member count, activates the page that matches tabType,
 * and fills just that page. Choosing a tab stores its type in tabType and runs Refresh again.
 * ReloadData goes through the event handler instead of redrawing what is already stored.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the members of the guild, and the applications to join it.</summary>
public sealed partial class UIGuildMemberWindow : UILobbyWindowBase
{
    public ToggleGroup tabGrid = null!;
    public Label memberCountText = null!;
    public SceneObject memberPage = null!;
    public SceneObject applicationPage = null!;
    public SceneObject applicationGrid = null!;
    public Label emptyText = null!;

    private readonly List<UIGuildMemberTab> tabs = [];
    private readonly List<UIGuildApplicationSlot> applicationSlots = [];
    private GuildMemberTabTye tabType = GuildMemberTabTye.GuildMemberTab_GuildMember;

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateTabs(tabs, tabGrid, Enum.GetValues<GuildMemberTabTye>(), OnToggleValueChanged);
        UIHelper.ShowChosenTab(tabs, tabType);
        // Reads "12/30" for 12 members and a limit of 30. Without a guild, nothing follows the
        // slash.
        memberCountText.Text = $"{dataStore.GetGuildMembers().Count}/{dataStore.GetGuild()?.maxMemberCount}";
        memberPage.IsActive = tabType == GuildMemberTabTye.GuildMemberTab_GuildMember;
        applicationPage.IsActive = tabType == GuildMemberTabTye.GuildMemberTab_Application;
        if (memberPage.IsActive) RefreshMembers();
        else RefreshApplications();
    }

    public override void ReloadData() => eventHandler.OnClick_GuildMemberBtn();

    private void OnToggleValueChanged(GuildMemberTabTye tabType, bool isOn)
    {
        // The tab that is switched off reports here too, and must not replace the chosen type.
        if (!isOn) return;
        // Refresh picks the page from the field, so the field has to change first.
        this.tabType = tabType;
        Refresh();
    }

    private void RefreshApplications()
    {
        var applications = dataStore.GetGuildApplications();
        UIHelper.CreateSlot(nameof(UIGuildApplicationSlot), applicationSlots, applicationGrid, 1, applications.Count);
        UIHelper.ShowSlots(applicationSlots, applications, ShowApplication);
        emptyText.Object.IsActive = applications.Count == 0;
    }

    private void ShowApplication(UIGuildApplicationSlot slot, ServerGuildApplication application)
    {
        (slot.applicantId, slot.onAccept) = (application.accountId, eventHandler.OnAccept_GuildApplication);
        slot.nameText.Text = application.name;
        // The application carries experience points, not a level, so the level is looked up from
        // them.
        slot.levelText.Text = string.Format(GetText("LevelPrefix"), dataStore.GetAccountLevelByExp(application.accountExp));
        UIHelper.SetPortrait(slot.portraitImage, application.profilePortraitId, dataStore);
    }
}
