using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows friends, friend requests and suggestions, and the points that friends can send each other once a day.</summary>
public sealed partial class UIFriendWindow : UILobbyWindowBase
{
    public ToggleGroup tabGrid = null!;
    public Label friendshipPointText = null!;
    public Label todayFriendshipPointText = null!;
    public Label friendCountText = null!;
    public Button sendAllBtn = null!;

    /// <summary>The field for the player's greeting or, when searching, for the name to find.</summary>
    public TextField inputField = null!;
    public Label greetingTitleText = null!;
    public Label findTitleText = null!;
    public Label submitText = null!;

    private readonly List<UIFriendWindowTab> tabs = [];
    private FriendDisplayCategory selectedDisplayCategory;

    private bool IsSearch => selectedDisplayCategory == FriendDisplayCategory.FindFriend;

    protected override void OnCreate() => UIHelper.TrimStringWithLengthOfByte(inputField, text => eventHandler.OnShowToastMessage(text));

    /// <summary>Opens the window at the friend list, and requests the current list.</summary>
    public override void OpenWindow()
    {
        selectedDisplayCategory = FriendDisplayCategory.FriendList;
        base.OpenWindow();
        FillInput();
        eventHandler.OnClick_FriendTab(selectedDisplayCategory);
    }

    /// <summary>Requests the shown list. Always requests the friend list as well, because its response contains the points received today.</summary>
    public override void ReloadData()
    {
        eventHandler.OnClick_FriendTab(FriendDisplayCategory.FriendList);
        if (selectedDisplayCategory != FriendDisplayCategory.FriendList) eventHandler.OnClick_FriendTab(selectedDisplayCategory);
    }

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateTabs(tabs, tabGrid, Enum.GetValues<FriendDisplayCategory>().Where(type => type != 0), OnTabValueChanged);
        UIHelper.ShowChosenTab(tabs, selectedDisplayCategory);
        foreach (var tab in tabs)
            tab.alarmImage.Enabled = tab.tabType == FriendDisplayCategory.ReceivedFriendRequests && dataStore.GetFriends(tab.tabType).Count > 0;
        RefreshPoints();
        RefreshRows();
        RefreshInput();
    }

    private void RefreshPoints()
    {
        var account = dataStore.GetAccount();
        friendshipPointText.Text = CodeHelper.GetCommaDigit(account.friendshipPoint);
        todayFriendshipPointText.Text = string.Format(
            GetText("TodayFriendshipPoint"), account.todayFriendshipPoint, dataStore.GetGameConfigInt("DailyMaxReceiveFriendshipPoint"));
        friendCountText.Text = $"{dataStore.GetFriends(FriendDisplayCategory.FriendList).Count}/{dataStore.GetGameConfigInt("MaxFriendCount")}";
        sendAllBtn.Object.IsActive = selectedDisplayCategory == FriendDisplayCategory.FriendList;
        sendAllBtn.SetEnable(dataStore.HaveFriendSendFriendshipPoint());
    }

    private void RefreshInput()
    {
        greetingTitleText.Object.IsActive = !IsSearch;
        findTitleText.Object.IsActive = IsSearch;
        submitText.Text = GetText(IsSearch ? "Search" : "EditGreeting");
    }

    /// <summary>Fills the text field. Don't call this on every refresh, because the player may be typing.</summary>
    public void FillInput() => inputField.Text = IsSearch ? "" : dataStore.GetAccount().greeting;

    private void OnTabValueChanged(FriendDisplayCategory category, bool isOn)
    {
        if (!isOn || category == selectedDisplayCategory) return;
        selectedDisplayCategory = category;
        FillInput();
        eventHandler.OnClick_FriendTab(category);
        // Show the search immediately, because the player can type without waiting for the response.
        if (IsSearch) Refresh();
    }

    public void SubmitEditGreeting()
    {
        var text = CodeHelper.TrimZWSP(inputField.DisplayedText);
        if (IsSearch) eventHandler.OnSubmit_FindFriendName(text);
        else eventHandler.OnSubmit_ChangeFriendGreeting(text);
    }

    public void OnClickSendAllFriendPoint() => eventHandler.OnClick_SendFriendshipPoint(0, true);

    public void OnClick_ShopBtn() => eventHandler.OnClick_ShopBtn(ShopDisplayCategory.FriendshipPoint);
}
