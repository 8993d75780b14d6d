/*
 * Builds the submenu's slots once and routes their clicks by type. CreateSubMenu is called from
 * OnCreate and leaves the menu hidden. Opening activates the object and toggles the tween; closing
 * only tells the tween to close, and its Closed callback deactivates the object.
 * RefreshContentsAlarm adds squad growth and friend requests to the dots that the base class
 * handles, and runs again on each click of the open button.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The submenu for less frequent tasks, which opens from a single button.</summary>
public sealed partial class UILobbyMainWindow
{
    public SceneObject subMenuObj = null!;
    public OpenCloseTween subMenuTween = null!;
    public SceneObject subMenuGrid = null!;

    private readonly List<UIMainSubMenuSlot> subMenuSlots = [];

    public void OnClick_OpenSubMenu()
    {
        // Must be active before the tween runs, because the Closed callback deactivates it.
        subMenuObj.IsActive = true;
        subMenuTween.Toggle();
        RefreshContentsAlarm();
    }

    /// <summary>Updates the notification dots. Checks friend requests here, because the server's notification data doesn't include them.</summary>
    public override void RefreshContentsAlarm()
    {
        // Runs first, so that the values set below win over whatever it sets.
        base.RefreshContentsAlarm();
        var squadAlarm = contentsAlarms.Find(static alarm => alarm.alarmType == ContentsAlarmType.Squad);
        // Sets the dot to on or off, unlike the loop below.
        squadAlarm?.alarmImage?.SetAlarm(ServerDataStore.Instance.CanSquadGrow());
        if (dataStore.GetFriends(FriendDisplayCategory.ReceivedFriendRequests).Count == 0) return;
        // Only turns dots on. Without requests, the method has already returned and the base
        // class's result stands. The submenu's button gets a dot too, so that the request is
        // noticed while the menu is closed.
        foreach (var alarm in contentsAlarms.Where(alarm => alarm.alarmType == ContentsAlarmType.SubMenu || alarm == FriendSlot?.contentsAlarm))
            alarm.alarmImage?.Enabled = true;
    }

    private UIMainSubMenuSlot? FriendSlot => subMenuSlots.Find(slot => slot.subMenuType == MainSubMenuType.Friend);

    public void OnClick_CloseSubMenu() => subMenuTween.Close();

    /// <summary>Closes the submenu. Called for the back key.</summary>
    /// <returns>False if the submenu wasn't open.</returns>
    public bool TryCloseSubMenu()
    {
        // Read before Close, which may change it.
        var isOpen = subMenuTween.IsOpen;
        subMenuTween.Close();
        return isOpen;
    }

    private void CreateSubMenu()
    {
        subMenuTween.JumpTo(0);
        // Deactivating here instead of in the click handler keeps the menu visible while it
        // closes.
        subMenuTween.Closed = () => subMenuObj.IsActive = false;
        subMenuObj.IsActive = false;
        // Skip the season pass, because it has a button of its own.
        foreach (var type in Enum.GetValues<MainSubMenuType>().Where(type => type != MainSubMenuType.SeasonPass))
            if (UIHelper.CreateSlot(nameof(UIMainSubMenuSlot), subMenuSlots, subMenuGrid) is { } slot) SetSubMenuSlot(slot, type);
    }

    private void SetSubMenuSlot(UIMainSubMenuSlot slot, MainSubMenuType type)
    {
        slot.subMenuType = type;
        slot.onClickBtn = OnClick_SubMenu;
        slot.nameText.Text = GetText(type.ToString());
        slot.iconImage.Sprite = CodeHelper.GetSprite("UI_Lobby", type.IconName());
        // The friend slot gets None as well, so RefreshContentsAlarm finds its alarm through
        // FriendSlot and not by type.
        slot.contentsAlarm.alarmType = type == MainSubMenuType.CollectBook ? ContentsAlarmType.CollectBook : ContentsAlarmType.None;
    }

    private void OnClick_SubMenu(MainSubMenuType type)
    {
        // Closes the menu first, whichever entry was chosen.
        subMenuTween.Close();
        switch (type)
        {
            case MainSubMenuType.CollectBook: eventHandler.OnClick_OpenCollectionBook(); break;
            case MainSubMenuType.Friend: eventHandler.OnClick_OpenFriendWindow(); break;
            case MainSubMenuType.Community: CodeHelper.ShowUrlPopupPositionSize(CommunityPage); break;
            case MainSubMenuType.Attendance: eventHandler.OnClick_OpenAttendanceWindow(); break;
            case MainSubMenuType.Notice: eventHandler.OnClick_ShowAnnouncements(); break;
            case MainSubMenuType.SeasonPass: eventHandler.OnClick_OpenSeasonPassWindow(); break;
        }
    }

    /// <summary>
    /// Chosen by the server type that was selected last, and evaluated again on each click.
    /// </summary>
    private static string CommunityPage =>
        CodeHelper.CheckLastSelectedServerType("global") ? ServerAddresses.GlobalCommunity : ServerAddresses.Community;
}
