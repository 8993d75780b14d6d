using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>Scenes in which the player arranges a squad for a mode instead of fighting.</summary>
public sealed partial class BattleMain
{
    private const string NobodyPlaced = "NoSetPvPBattlePlayers";

    public void OnClick_SetPvPFormationBtn()
    {
        switch (SceneType)
        {
            case SceneType.PvPFormation:
                AskToSave("Confirm_Message_SetPvPFormation", heroes => Server.SetPvPFormation(
                    Device.SelectedPvPType.ToSavedFormationBattleMode(false), Device.SelectedPvPType, heroes, Device.LastSelectedPresetId));
                break;
            case SceneType.InfiniteTowerFormation:
                AskToSave("Confirm_Message_InfiniteTowerSaveFormation", heroes => SaveFormation(SavedFormationBattleMode.InfiniteTower, heroes));
                break;
            case SceneType.GuildRaidBossFormation:
                AskToSave("Confirm_Message_GuildRaidSaveFormation", heroes => SaveFormation(
                    SavedFormationBattleMode.GuildRaid1 + selectedSceneData.SubId - 1, heroes));
                break;
            case SceneType.DailyDungeonFormation:
                AskToSave("Confirm_Message_DailyDungeonSaveFormation", heroes => SaveFormation(
                    selectedSceneData.EDailyDungeonType.GetSavedFormationBattleMode(), heroes));
                break;
        }
    }

    public void OnSetPvPFormation(SetPvPFormationResponse answer)
    {
        State.EndPvPSetFormation(Device.SelectedPvPType);
        KeepFormation(answer.formation);
    }

    public void OnSaveBattleFormation(SaveBattleFormationResponse answer) => KeepFormation(answer.formation);

    private void KeepFormation(SavedFormation? formation)
    {
        State.SetSavedFormation(formation);
        GoLobbyProcess();
    }

    private void SaveFormation(SavedFormationBattleMode mode, List<ServerSavedFormationCharacter> heroes) =>
        Server.SaveBattleFormation(mode, heroes, Device.LastSelectedPresetId);

    /// <summary>The heroes on the ground are looked up when the player confirms.</summary>
    private void AskToSave(string question, Action<List<ServerSavedFormationCharacter>> save)
    {
        if (battleData.GetBattleGroundCharacter().Count == 0)
        {
            windowController.OpenMessagePopup(Text(NobodyPlaced));
            return;
        }

        var warning = battleData.GetWaitingRoomCharacter().Count > 0 ? $"\n\n{Text("BenchIsNotSaved")}" : "";
        windowController.OpenCommonConfirmWindow(Text(question) + warning, () => save(battleData.GetSavedFormationCharacters()), null);
    }
}
