using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>Handles scenes in which the player sets up a squad for a mode instead of fighting.</summary>
public sealed partial class BattleMain
{
    private const string NobodyPlaced = "NoSetPvPBattlePlayers";

    public void OnClick_SetPvPFormationBtn()
    {
        var savedMode = (SavedFormationBattleMode)SavedFormationModes.Of(selectedSceneData).FirstOrDefault();
        switch (SceneType)
        {
            case SceneType.PvPFormation:
                AskToSave("Confirm_Message_SetPvPFormation", savedMode, (mode, heroes) =>
                    Server.SetPvPFormation(mode, Device.SelectedPvPType, heroes, Device.LastSelectedPresetId));
                break;
            case SceneType.InfiniteTowerFormation: AskToSave("Confirm_Message_InfiniteTowerSaveFormation", savedMode, SaveFormation); break;
            case SceneType.GuildRaidBossFormation: AskToSave("Confirm_Message_GuildRaidSaveFormation", savedMode, SaveFormation); break;
            case SceneType.DailyDungeonFormation: AskToSave("Confirm_Message_DailyDungeonSaveFormation", savedMode, SaveFormation); break;
        }
    }

    /// <summary>Called when the server has saved the formation that the player has set up.</summary>
    public void OnSetPvPFormation(SetPvPFormationResponse response)
    {
        if (SceneType is SceneType.PvPFormation or SceneType.PvPTotalWarFormation) State.EndPvPSetFormation(Device.SelectedPvPType);
        KeepFormation(response.formation);
    }

    public void OnSaveBattleFormation(SaveBattleFormationResponse response) => KeepFormation(response.formation);

    private void KeepFormation(SavedFormation? formation)
    {
        State.SetSavedFormation(formation);
        State.MarkWindowsOutdated(); // Windows must reload the number of formation changes left today.
        GoLobbyProcess();
    }

    private void SaveFormation(SavedFormationBattleMode mode, List<ServerSavedFormationCharacter> heroes) =>
        Server.SaveBattleFormation(mode, heroes, Device.LastSelectedPresetId);

    /// <summary>Asks whether to save the formation. Saves the heroes that are on the board when the player confirms.</summary>
    /// <param name="mode">
    /// The mode of the formation, or None for the first squad of a total war, which isn't sent to the server yet.
    /// </param>
    private void AskToSave(
        string question, SavedFormationBattleMode mode, Action<SavedFormationBattleMode, List<ServerSavedFormationCharacter>> save)
    {
        if (battleData.GetBattleGroundCharacter().Count == 0)
        {
            windowController.OpenMessagePopup(Text(NobodyPlaced));
            return;
        }

        var notes = string.Concat(FindSavingNotes(mode).Select(static note => $"\n{note}"));
        windowController.OpenCommonConfirmWindow(
            notes.Length == 0 ? Text(question) : $"{Text(question)}\n{notes}", () => save(mode, battleData.GetSavedFormationCharacters()), null);
    }

    private IEnumerable<string> FindSavingNotes(SavedFormationBattleMode mode)
    {
        if (battleData.CanGrow) yield return Text("GoldIsLeft");
        if (battleData.GetWaitingRoomCharacter().Count > 0) yield return Text("BenchIsNotSaved");
        if (FormationChanges.IsSpent(State.savedFormation, mode)) yield return string.Format(Text("TakesFormationChange"), ChangesLeft);
    }

    private int ChangesLeft => SceneType == SceneType.GuildRaidBossFormation
        ? State.GetGuildMemberRaid(selectedSceneData.SubId)?.setFormationCount ?? 0
        : State.GetPvPStatus(Device.SelectedPvPType)?.setFormationCount ?? 0;
}
