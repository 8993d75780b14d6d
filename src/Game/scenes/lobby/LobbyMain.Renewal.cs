using Engine;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Reloads the lobby's data when it is outdated, for example because a new day has begun.</summary>
public sealed partial class LobbyMain
{
    /// <summary>Whether the open windows are reloading their data. The responses to these requests must not open any window.</summary>
    private bool isRenewing;

    /// <summary>The account's entrance points: the number in the last frame, and the number that the windows show.</summary>
    private (int Last, int Shown) entrancePoints;

    private void ReloadWhenOutdated()
    {
        FollowEntrancePoints();
        if (Server.IsBusy || greeting == null) return;
        if (isRenewing)
        {
            isRenewing = false;
            windowController.RefreshWindow();
        }

        // Wait until the player has closed a message, because the game ignores clicks while windows reload.
        if (State.AreWindowsOutdated && !IsPresentingGoods && !windowController.IsOpenedTopWindow<UICommonMessageWindow>()) Renew();
    }

    /// <summary>Whether a summon effect is playing or a reward window is in front. The data store must not be reloaded until this is over.</summary>
    private bool IsPresentingGoods => windowController.GetWindowType<UISummonWindow>() is { isProgressDirecting: true }
        || windowController.IsOpenedTopWindow<UIRewardInfoWindow>() || windowController.IsOpenedTopWindow<UIAccountLevelUpWindow>();

    private void Renew()
    {
        State.MarkWindowsUpToDate();
        isRenewing = true;
        State.ForgetEntries();
        // Send this request first, because the server then updates the time of the player's last visit, which some of the windows show.
        Server.GetContentsAlarm();
        windowController.ReloadData();
        // Also request the account, because windows that are opened later may use its data without requesting it.
        Server.GetAccount();
    }

    /// <summary>Opens the window whose data has arrived.</summary>
    private void Show<T>(Action<T>? prepare = null) where T : UIWindowBase
    {
        if (!isRenewing || World.Service<Input>().IsCausedByPlayer) windowController.OpenWindowType(prepare);
        // The data was only requested to update the open windows, so don't reopen a window that the player has closed.
        else if (windowController.GetWindowType<T>() is { IsOpened: true } window)
        {
            prepare?.Invoke(window);
            window.OpenWindow();
        }
    }

    /// <summary>
    /// Refreshes the windows only after the entrance points have stopped changing, because the points that recharged during a long battle are
    /// added one per frame.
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
