using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the chat of all players and the chat of the guild, with the newest message last.</summary>
public sealed partial class UIChatWindow : UICommonWindowBase
{
    public ToggleGroup tabGrid = null!;
    public Scroll scroll = null!;
    public SceneObject normalChatGrid = null!;

    private readonly List<UIChatTab> tabs = [];
    private readonly List<UIChatSlot> slots = [];
    private ChatTabType selectedTabType = ChatTabType.Normal;

    public override void Preload() => CreateSlots();

    public override void OpenWindow()
    {
        base.OpenWindow();
        ShowNewest();
    }

    public override void Refresh()
    {
        base.Refresh();
        // A list that is shorter than its view can't be scrolled, so it counts as scrolled to the end.
        var isAtEnd = scroll.Room.Y <= 0 || scroll.VerticalPosition <= 0.01f;
        RefreshTabs();
        CreateSlots();
        // Show only the newest messages, because the data store doesn't limit the guild's history to the number of slots.
        var lines = commonDataStore.GetNormalChatMessages(selectedTabType).TakeLast(slots.Count).ToList();
        UIHelper.ShowSlots(slots, lines, ShowLine);
        if (isAtEnd) ShowNewest();
    }

    private void RefreshTabs()
    {
        UIHelper.CreateTabs(tabs, tabGrid, Enum.GetValues<ChatTabType>(), OnTabValueChanged);
        if (!commonDataStore.HasGuild()) selectedTabType = ChatTabType.Normal;
        foreach (var tab in tabs) tab.Object.IsActive = tab.tabType != ChatTabType.Guild || commonDataStore.HasGuild();
        UIHelper.ShowChosenTab(tabs, selectedTabType);
    }

    private void CreateSlots() => UIHelper.CreateSlot(nameof(UIChatSlot), slots, normalChatGrid, 1, GameFixedConfig.MAX_NORMAL_CHAT_COUNT);

    private void ShowNewest() => scroll.VerticalPosition = 0;

    private void ShowLine(UIChatSlot slot, ServerChatMessage line)
    {
        (slot.message, slot.onClickPortraitImg) = (line, message => iUICommonEventHandler?.OnClick_ChatUserPortraitImg(message));
        slot.nameText.Text = NameOf(line);
        slot.messageText.Text = line.msg;
        UIHelper.SetPortrait(slot.portraitImg, line.profilePortraitId, commonDataStore);
    }

    /// <summary>Returns the author's name, preceded by the coloured names of the author's guild and title.</summary>
    private string NameOf(ServerChatMessage line)
    {
        var guild = line.guildName.Length > 0 ? $"<#369720>[{Markup.Literal(line.guildName)}]</color> " : "";
        var title = commonDataStore.GetAccountTitleData(AccountTitleCategory.None).Find(row => row.Id == line.accountTitleId);
        return $"{guild}{(title == null ? "" : $"<#4581b0>[{GetText(title.TitleNameKey)}]</color> ")}{Markup.Literal(line.name)}";
    }

    private void OnTabValueChanged(ChatTabType tabType, bool isOn)
    {
        if (!isOn) return;
        selectedTabType = tabType;
        Refresh();
        ShowNewest();
    }

    public void OnClick_Setting() => iUICommonEventHandler?.OnClick_ChatSettingBtn();
}
