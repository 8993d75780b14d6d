/*
 * Carries the player from choosing a node or trial stage to starting its battle, and handles the
 * alchemist's buffs, formation and reset. The choice is kept in `Device`, where later clicks read
 * it, so selecting must come before entering. Confirming the formation, resetting, and skipping or
 * deleting a buff ask the player first.
 */
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions in the alchemist's dungeon and the trial dungeon.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_AlchemistEditSquad() => OpenEditSquad(PresetBattleMode.AlchemistDungeon);

    public void OnSelect_AlchemistDifficulty(AlchemistDifficultyType difficulty) => Device.SelectedAlchemistDifficultyType = difficulty;

    public void OnClick_AlchemistNode(int nodeId)
    {
        Device.SelectedAlchemistNodeId = nodeId;
        windowController.OpenWindowType<UIAlchemistNodeInfoWindow>();
    }

    public void OnClick_AlchemistEntranceBtn()
    {
        // Only the node right after the last cleared one can be entered. With `clearNodeId` 4,
        // `next` is 5: node 6 and node 4 each show a toast, and node 5 opens the entrance window.
        var next = dataStore.GetAlchemistDungeon().clearNodeId + 1;
        if (Device.SelectedAlchemistNodeId > next) Toast("ClearPrevAlchemistAreaDesc");
        else if (Device.SelectedAlchemistNodeId < next) Toast("AlreadyClearAlchemistAreaDesc");
        else windowController.OpenWindowType<UIAlchemistEntranceWindow>();
    }

    /// <summary>
    /// The formation check runs inside the callback given to `WithFullSquad`. If it fails, an error
    /// message opens and no battle is requested.
    /// </summary>
    public void OnClick_StartAlchemistBattle() => WithFullSquad(() =>
    {
        if (AlchemistSquads.HaveBegun(dataStore.GetAlchemistDungeonFormations())) Server.StartAlchemistDungeon();
        else windowController.OpenMessageClientError(ClientErrorCode.ERROR_Not_Confirm_Alchemist_Squad);
    });

    public void OnClick_ConfirmAlchemistDungeonFormation() =>
        Confirm("ConfirmAlchemistDungeonFormationDesc", Server.ConfirmAlchemistDungeonFormation);

    /// <summary>
    /// Uses `Ask` instead of `Confirm`, because the price is already formatted into the text and
    /// `Confirm` expects a key.
    /// </summary>
    public void OnClick_ResetAlchemistDungeon() =>
        Ask(Format("ResetAlchemistDungeonDesc", dataStore.Prices.AlchemistReset), Server.ResetAlchemistDungeon);

    public void OnSelectable_AlchemistDungeonBuff() => windowController.OpenWindowType<UIAlchemistBuffSelectWindow>();

    public void OnClick_AlchemistDungeonBuff(int order) => Server.SelectAlchemistDungeonBuff(order);

    public void OnClick_SkipAlchemistBuffSelect() => Confirm("SkipAlchemistBuffSelectDesc", Server.SkipAlchemistBuffSelect);

    public void OnClick_OpenAlchemistBuffCard() => windowController.OpenWindowType<UIAlchemistBuffCardInventoryWindow>();

    public void OnClick_DeleteAlchemistDungeonBuff(int order) =>
        Confirm("DeleteAlchemistBuffDesc", () => Server.DeleteAlchemistDungeonBuff(order));

    public void OnClick_TrialNode(int id)
    {
        Device.SelectedTrialStageId = id;
        windowController.OpenWindowType<UITrialEntranceWindow>(window => window.selectedTrialId = id);
    }

    public void OnClick_StartTrialBattle(int id)
    {
        // Store the stage before the request, because `StartTrialDungeon` is given no id.
        Device.SelectedTrialStageId = id;
        WithFullSquad(Server.StartTrialDungeon);
    }

    public void OnClick_SetTrialFormation(int id) => windowController.OpenWindowType<UIEditSquadWindow>(window =>
        (window.presetBattleMode, window.limitedSynergyTypeList) = (PresetBattleMode.Trial, State.GetTrialLimitedSynergies(id)));
}
