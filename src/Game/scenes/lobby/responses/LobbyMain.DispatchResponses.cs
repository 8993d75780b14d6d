/*
 * Stores dispatch and offline mode results in State and then brings the matching window up to
 * date. OnGetDispatch opens the dispatch window, and the later dispatch callbacks refresh it after
 * a hero is assigned, a reward is claimed or the level rises. The offline mode callbacks share one
 * window; claiming and cancelling both end in ChangeOfflineMode.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses that concern dispatched heroes and the offline mode. Both earn rewards even while the game is closed.</summary>
public sealed partial class LobbyMain
{
    public void OnGetDispatch(GetDispatchResponse response)
    {
        State.SetDispatch(response.dispatch);
        State.SetDispatchCharacter(response.dispatchCharacters);
        windowController.OpenWindowType<UIDispatchWindow>();
        // The tutorial event is raised after the window opens, so a tutorial step that starts here
        // finds it on screen.
        SetTutorialEvent(TutorialStartEventType.OpenDispatchWindow);
    }

    public void OnSetDispatchCharacter(SetDispatchCharacterResponse response)
    {
        State.ChangeDispatchCharacter(response.dispatchCharacter);
        // The selection window has done its work once the hero is assigned, so it closes before
        // the dispatch window behind it is redrawn.
        Close<UIDispatchCharacterSelectWindow>();
        windowController.RefreshWindow<UIDispatchWindow>();
    }

    public void OnRewardDispatch(RewardDispatchResponse response)
    {
        State.SetDispatch(response.dispatch);
        windowController.RefreshWindow<UIDispatchWindow>();
    }

    public void OnUpgradeDispatch(UpgradeDispatchResponse response)
    {
        State.SetDispatch(response.dispatch);
        windowController.GetWindowType<UIDispatchWindow>()?.PlayLevelUpEffect();
        windowController.RefreshWindow<UIDispatchWindow>();
    }

    public void OnRewardDispatchBox(RewardDispatchBoxResponse response)
    {
        // This response carries an item and no dispatch data, so the stored dispatch stays as it
        // is.
        State.ChangeItem(response.item);
        windowController.RefreshWindow<UIDispatchWindow>();
    }

    public void OnStartOfflineMode(StartOfflineModeResponse response)
    {
        State.ChangeOfflineMode(response.state, response.startTime);
        windowController.RefreshWindow<UIOfflineModeWindow>();
    }

    public void OnRewardOfflineMode(RewardOfflineModeResponse response) => ChangeOfflineMode(response.state);

    public void OnCancelOfflineMode(CancelOfflineModeResponse response) => ChangeOfflineMode(response.state);

    /// <summary>
    /// Claiming and cancelling pass the new state without a start time, unlike OnStartOfflineMode,
    /// which supplies both.
    /// </summary>
    private void ChangeOfflineMode(int state)
    {
        State.ChangeOfflineMode(state);
        windowController.RefreshWindow<UIOfflineModeWindow>();
    }
}
