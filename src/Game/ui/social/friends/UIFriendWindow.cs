using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Friends, those who may become some, and the points that friends send each other once a day.</summary>
public sealed partial class UIFriendWindow : UILobbyWindowBase
{
    public ToggleGroup tabGrid = null!;
    public Label friendshipPointText = null!;
    public Label todayFriendshipPointText = null!;
    public Label friendCountText = null!;
    public Button sendAllBtn = null!;

    /// <summary>Takes the player's greeting, or the name to search for.</summary>
    public TextField inputField = null!;
    public Label greetingTitleText = null!;
    public Label findTitleText = null!;
    public Label submitText = null!;

    private readonly List<UIFriendWindowTab> tabs = [];
    private FriendDisplayCategory selectedDisplayCategory;

    private bool IsSearch => selectedDisplayCategory == FriendDisplayCategory.FindFriend;

    protected override void OnCreate() => UIHelper.TrimStringWithLengthOfByte(inputField, text => eventHandler.OnShowToastMessage(text));

    /// <summary>Always with the list of friends, which is asked for anew.</summary>
    public override void OpenWindow()
    {
        selectedDisplayCategory = FriendDisplayCategory.FriendList;
        base.OpenWindow();
        FillInput();
        eventHandler.OnClick_FriendTab(selectedDisplayCategory);
    }

    /// <summary>Whatever is listed, the points of the day come with the friends.</summary>
    public override void AskAnew() => eventHandler.OnClick_FriendTab(FriendDisplayCategory.FriendList);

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

    /// <summary>Not with every refresh: the player may be writing.</summary>
    public void FillInput() => inputField.Text = IsSearch ? "" : dataStore.GetAccount().greeting;

    private void OnTabValueChanged(FriendDisplayCategory category, bool isOn)
    {
        if (!isOn || category == selectedDisplayCategory) return;
        selectedDisplayCategory = category;
        FillInput();
        // The answer draws the window anew. A search has something to show before.
        eventHandler.OnClick_FriendTab(category);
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
