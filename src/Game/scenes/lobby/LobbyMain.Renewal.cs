using Engine;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// Time goes on while the lobby is open, and in the battle before. What a new day or week begins anew is asked for again by the
/// windows that show it, so that nobody looks at yesterday.
/// </summary>
public sealed partial class LobbyMain
{
    /// <summary>Answers may come now that were not asked for by the player.</summary>
    private bool isRenewing;

    /// <summary>As of the last frame, and as the windows show them.</summary>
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

    /// <summary>What has come is still being shown, out of the store.</summary>
    private bool IsCelebrating => windowController.GetWindowType<UISummonWindow>() is { isProgressDirecting: true }
        || windowController.IsOpenedTopWindow<UIRewardInfoWindow>() || windowController.IsOpenedTopWindow<UIAccountLevelUpWindow>();

    private void Renew()
    {
        State.BeginAskingAnew();
        isRenewing = true;
        State.ForgetEntries();
        // The first sign of this player today: the windows may tell who was seen when.
        Server.GetContentsAlarm();
        windowController.AskAnew();
        // For windows that open later without asking.
        Server.GetAccount();
    }

    /// <summary>Opens the window that an answer was asked for. A renewed one is shown anew where it is.</summary>
    private void Show<T>(Action<T>? prepare = null) where T : UIWindowBase
    {
        if (!isRenewing || World.Service<Input>().IsCause) windowController.OpenWindowType(prepare);
        else if (windowController.GetWindowType<T>() is { IsOpened: true } window)
        {
            prepare?.Invoke(window);
            window.OpenWindow();
        }
    }

    /// <summary>The home screen recharges them, after a long battle one a frame.</summary>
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
