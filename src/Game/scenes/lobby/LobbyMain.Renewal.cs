using Engine;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// Updates the lobby when a new day or week has begun, even if this happened during a battle. Windows that show daily or weekly data then request
/// this data again.
/// </summary>
public sealed partial class LobbyMain
{
    /// <summary>
    /// Whether the open windows are requesting their data again. The player hasn't asked for these responses, so they must not open any window.
    /// </summary>
    private bool isRenewing;

    /// <summary>The account's entrance points: the number in the last frame, and the number that the windows show.</summary>
    private (int Last, int Shown) entrancePoints;

    private void KeepUpWithTime()
    {
        FollowEntrancePoints();
        if (Server.IsBusy || greeting == null) return;
        if (isRenewing)
        {
            isRenewing = false;
            windowController.RefreshWindow();
        }

        if (State.MustWindowsAskAnew && !IsPresentingGoods) Renew();
    }

    /// <summary>
    /// Whether a window is presenting new goods to the player. The window reads them from the store, which must not change until it has finished.
    /// </summary>
    private bool IsPresentingGoods => windowController.GetWindowType<UISummonWindow>() is { isProgressDirecting: true }
        || windowController.IsOpenedTopWindow<UIRewardInfoWindow>() || windowController.IsOpenedTopWindow<UIAccountLevelUpWindow>();

    private void Renew()
    {
        State.BeginAskingAnew();
        isRenewing = true;
        State.ForgetEntries();
        // Send this request first: it tells the server that the player is online today, and some of the windows show when players were last online.
        Server.GetContentsAlarm();
        windowController.AskAnew();
        // Also request the account, because windows that are opened later may use its data without requesting it.
        Server.GetAccount();
    }

    /// <summary>
    /// Opens the window whose data has arrived. If the data was only requested to update the open windows, refreshes the window, but doesn't open it
    /// again if the player has closed it.
    /// </summary>
    private void Show<T>(Action<T>? prepare = null) where T : UIWindowBase
    {
        if (!isRenewing || World.Service<Input>().IsCause) windowController.OpenWindowType(prepare);
        else if (windowController.GetWindowType<T>() is { IsOpened: true } window)
        {
            prepare?.Invoke(window);
            window.OpenWindow();
        }
    }

    /// <summary>
    /// Refreshes the windows once the entrance points have stopped changing, because after a long battle they grow by one point per frame.
    /// </summary>
    private void FollowEntrancePoints()
    {
        var now = State.account.entrancePoint;
        if (now == entrancePoints.Last && now != entrancePoints.Shown)
        {
            entrancePoints.Shown = now;
            windowController.RefreshEntrancePoints();
        }

        entrancePoints.Last = now;
    }
}
