using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses that concern dispatched heroes and the offline mode. Both earn rewards even while the game is closed.</summary>
public sealed partial class LobbyMain
{
    public void OnGetDispatch(GetDispatchResponse answer)
    {
        State.SetDispatch(answer.dispatch);
        State.SetDispatchCharacter(answer.dispatchCharacters);
        windowController.OpenWindowType<UIDispatchWindow>();
        SetTutorialEvent(TutorialStartEventType.OpenDispatchWindow);
    }

    public void OnSetDispatchCharacter(SetDispatchCharacterResponse answer)
    {
        State.ChangeDispatchCharacter(answer.dispatchCharacter);
        Close<UIDispatchCharacterSelectWindow>();
        windowController.RefreshWindow<UIDispatchWindow>();
    }

    public void OnRewardDispatch(RewardDispatchResponse answer)
    {
        State.SetDispatch(answer.dispatch);
        windowController.RefreshWindow<UIDispatchWindow>();
    }

    public void OnUpgradeDispatch(UpgradeDispatchResponse answer)
    {
        State.SetDispatch(answer.dispatch);
        windowController.GetWindowType<UIDispatchWindow>()?.PlayLevelUpEffect();
        windowController.RefreshWindow<UIDispatchWindow>();
    }

    public void OnRewardDispatchBox(RewardDispatchBoxResponse answer)
    {
        State.ChangeItem(answer.item);
        windowController.RefreshWindow<UIDispatchWindow>();
    }

    public void OnStartOfflineMode(StartOfflineModeResponse answer)
    {
        State.ChangeOfflineMode(answer.state, answer.startTime);
        windowController.RefreshWindow<UIOfflineModeWindow>();
    }

    public void OnRewardOfflineMode(RewardOfflineModeResponse answer) => ChangeOfflineMode(answer.state);

    public void OnCancelOfflineMode(CancelOfflineModeResponse answer) => ChangeOfflineMode(answer.state);

    private void ChangeOfflineMode(int state)
    {
        State.ChangeOfflineMode(state);
        windowController.RefreshWindow<UIOfflineModeWindow>();
    }
}
