/*
 * Switches between a page with guilds to join and a page for creating one. A tab click stores the
 * tab type and calls Refresh, which shows the matching page and fills only that one. Searching and
 * renewing the recommendations go through the event handler, and the list is read from the data
 * store at the next Refresh.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Lets players without a guild join one or create their own.</summary>
public sealed partial class UIGuildJoinWindow : UILobbyWindowBase
{
    public ToggleGroup tabGrid = null!;
    public SceneObject joinPage = null!;
    public SceneObject createPage = null!;
    public TextField searchInput = null!;
    public UIGuildRecommendScroller recommendScroller = null!;

    private readonly List<UIGuildJoinTab> tabs = [];
    /// <summary>
    /// Starts at the enum's zero value and isn't reset by Refresh, so the chosen tab survives new
    /// data.
    /// </summary>
    private GuildJoinTabType tabType;

    /// <summary>
    /// Also covers the two fields of the creation page, because OnCreate serves both pages.
    /// </summary>
    protected override void OnCreate()
    {
        UIHelper.TrimStringWithLengthOfByte(searchInput, text => eventHandler.OnShowToastMessage(text));
        UIHelper.TrimStringWithLengthOfByte(nameInput, text => eventHandler.OnShowToastMessage(text));
        UIHelper.TrimStringWithLengthOfByte(greetingInput, text => eventHandler.OnShowToastMessage(text));
    }

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateTabs(tabs, tabGrid, Enum.GetValues<GuildJoinTabType>(), OnToggleValueChanged);
        UIHelper.ShowChosenTab(tabs, tabType);
        joinPage.IsActive = tabType == GuildJoinTabType.GuildJoin;
        createPage.IsActive = tabType == GuildJoinTabType.GuildCreate;
        if (joinPage.IsActive) recommendScroller.SetData(dataStore.GetRecommendGuild(), dataStore, eventHandler.OnClick_GuildJoinBtn);
        else RefreshCreatePage();
    }

    private void OnToggleValueChanged(GuildJoinTabType tabType, bool isOn)
    {
        if (!isOn) return;
        // The parameter hides the field of the same name, so "this" is required.
        this.tabType = tabType;
        Refresh();
    }

    public void OnClick_SearchGuild() => eventHandler.OnClick_SearchGuild(CodeHelper.TrimZWSP(searchInput.DisplayedText));

    public void OnClick_RefreshRecommendGuild() => eventHandler.OnClick_RefreshRecommendGuild();
}
