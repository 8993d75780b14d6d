/*
 * Collects the two squads of a total war formation and sends them in one request. Confirming the
 * first squad stores it as phase 1 and clears the scene for the second. Confirming the second
 * stores it as phase 2 and sends both. Until then, the first squad is held in
 * pvpTotalWarFormationCharacters.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>Handles the formation of a total war. Its two squads are set up one after the other and sent together.</summary>
public sealed partial class BattleMain
{
    private readonly List<ServerSavedFormationCharacter> pvpTotalWarFormationCharacters = [];

    public void OnClick_TotalWarPvPAFormationBtn() => AskToSave("Confirm_Message_TotalWarAFormation", SavedFormationBattleMode.None, (_, heroes) =>
    {
        KeepSquad(heroes, 1);
        ArrangeSecondSquad();
    });

    public void OnClick_TotalWarPvPBFormationBtn() => AskToSave("Confirm_Message_TotalWarBFormation", SavedFormationBattleMode.PvP_TotalWar, (mode, heroes) =>
    {
        KeepSquad(heroes, 2);
        // Pass the preset of the first squad, because LastSelectedPresetId has pointed at the
        // second one since ArrangeSecondSquad.
        Server.SetPvPFormation(mode, Device.SelectedPvPType, pvpTotalWarFormationCharacters,
            GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID);
    });

    /// <summary>Stores a squad until both squads are sent. Replaces an earlier version of the same squad.</summary>
    private void KeepSquad(List<ServerSavedFormationCharacter> heroes, int phase)
    {
        foreach (var hero in heroes) hero.phase = phase;
        // Without this, a squad that is confirmed twice would be in the list twice.
        pvpTotalWarFormationCharacters.RemoveAll(hero => hero.phase == phase);
        pvpTotalWarFormationCharacters.AddRange(heroes);
    }

    private void ArrangeSecondSquad()
    {
        Device.LastSelectedPresetId = GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID + 1;
        SpawnPet();
        battleData.RemoveAllCharacters();
        battleData.ClearItems();
        Board.RemoveAllPlayers(TeamType.Blue);
        Board.RemoveAllWaitPlayers();
        Board.TotalWarFormationPage++;
        battleData.RefreshSaleCharacters(true);
        battleData.ResetStartGold();
        battleData.ResetCapacity();
        battleData.ClearShopSelectedBattleItems();
        CreateArtifactScarecrow();
        // Swap the buttons, so that the next confirmation stores phase 2 and sends both squads.
        WaitingWindow?.totalWarAFormationBtn.Object.IsActive = false;
        WaitingWindow?.totalWarBFormationBtn.Object.IsActive = true;
        windowController.RefreshWindow();
    }
}
