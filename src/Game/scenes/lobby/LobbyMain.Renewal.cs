using Engine;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// Updates the lobby when a new day or week has begun, even if this happened during a battle. The windows that show daily or weekly data request it
/// again, so that they never show outdated data.
/// </summary>
public sealed partial class LobbyMain
{
    /// <summary>Whether the windows are requesting their data again. Responses can then arrive that the player hasn't asked for.</summary>
    private bool isRenewing;

    /// <summary>The entrance points in the last frame, and those that the windows show.</summary>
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

        if (State.MustWindowsAskAnew && !IsCelebrating) Renew();
    }

    /// <summary>
    /// Whether a window is still presenting new goods to the player. It reads them from the store, which must not change during that time.
    /// </summary>
    private bool IsCelebrating => windowController.GetWindowType<UISummonWindow>() is { isProgressDirecting: true }
        || windowController.IsOpenedTopWindow<UIRewardInfoWindow>() || windowController.IsOpenedTopWindow<UIAccountLevelUpWindow>();

    private void Renew()
    {
        State.BeginAskingAnew();
        isRenewing = true;
        State.ForgetEntries();
        // This request must come first, because it tells the server that the player is online today. Some windows show when players were last online.
        Server.GetContentsAlarm();
        windowController.AskAnew();
        // Also request the account, because windows that open later may use its data without a request.
        Server.GetAccount();
    }

    /// <summary>
    /// Opens the window for a response. If the response was requested only to update the open windows, updates the window but doesn't open it.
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
    /// Refreshes the windows once the entrance points have stopped changing, because after a long battle, the home screen recharges them by one point
    /// per frame.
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
