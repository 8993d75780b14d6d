using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the offline mode and dispatched heroes, which both earn rewards while the player is away.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_OfflineModeBtn() => windowController.OpenWindowType<UIOfflineModeWindow>();

    public void OnClick_StartOfflineMode() => Confirm("StartOfflineModeConfirmDesc", Server.StartOfflineMode);

    public void OnClick_RewardOfflineMode()
    {
        if (dataStore.GetHighStageClearScene() is not { } record || dataStore.GetBattleScene(record.sceneId) is not { } stage) return;
        Ask(Format("RewardOfflineModeConfirmDesc", dataStore.GetOfflineClears(stage).EntrancePoints), Server.RewardOfflineMode);
    }

    public void OnClick_CancelOfflineMode() => Confirm("CancelOfflineModeConfirmDesc", Server.CancelOfflineMode);

    public void OnClick_DispatchWindow() => Server.GetDispatch();

    /// <summary>Recalls the dispatched hero in this slot, or lets the player choose a hero if the slot is empty.</summary>
    public void OnClick_DispatchCharacterSlot(int position)
    {
        windowController.GetWindowType<UIDispatchCharacterSelectWindow>()?.position = position;
        if (State.GetDispatchCharacterPosition(position) is { characterId: not 0 }) EndDispatch(position);
        else windowController.OpenWindowType<UIDispatchCharacterSelectWindow>();
    }

    /// <summary>
    /// Recalls a dispatched hero. First collects all rewards and opens all chests, because both depend on which heroes are dispatched.
    /// </summary>
    private void EndDispatch(int position)
    {
        var yield = UIHelper.GetDispatchYield(dataStore);
        if (yield is { IsEmpty: false }) Server.RewardDispatch();
        var chest = dataStore.GetItemDataItemType(ItemType.DispatchTreasure)!.Id;
        if (dataStore.GetItemStackCount(ItemType.DispatchTreasure) > 0 || yield?.CountOf(RewardType.Item, chest) > 0) Server.RewardDispatchBox();
        Server.SetDispatchCharacter(position, 0);
    }

    public void OnClick_SelectDispatchCharacter(int position, int characterId)
    {
        if (dataStore.GetDispatchCharacters().Exists(hero => hero.characterId == characterId)) Toast("Already_Set_Dispatch_Character");
        else Server.SetDispatchCharacter(position, characterId);
    }

    public void OnClick_DispatchReward() => Server.RewardDispatch();

    public void OnClick_UpgradeDispatch() => Server.UpgradeDispatch();

    public void OnClick_OpenDispatchRewardBox() => Server.RewardDispatchBox();

    public void OnClick_OpenDispatchBoxRateBtn() => windowController.OpenWindowType<UIDispatchRewardRateWindow>();
}
