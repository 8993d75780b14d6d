using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>Handles total wars: when a squad is beaten, the next squad of its side fights the survivors.</summary>
public sealed partial class BattleMain
{
    /// <summary>If the beaten side has another squad, opens the banner at the end of the round.</summary>
    /// <returns>True if there is another squad.</returns>
    private bool TryNextTotalWarSquad(TeamType beaten, BattleUIState banner)
    {
        if (SceneType != SceneType.PvPBattleTotalWar) return false;
        Board.IncreasePvPTotalWarBattlePhase(beaten);
        var squads = beaten == TeamType.Red ? State.pvpOpponent?.savedFormation : State.savedFormation.savedFormation;
        if (GetPvPTotalWarSavedFormation(squads ?? [], beaten).Count == 0) return false;
        battleData.IncreaseRound();
        // Reset the speed before the banner opens, because it would otherwise close too soon after a long fight.
        ResetTimeScale();
        ShowRoundEnd(banner);
        return true;
    }

    private static List<ServerSavedFormationCharacter> GetPvPTotalWarSavedFormation(List<ServerSavedFormationCharacter> heroes, TeamType team) =>
        heroes.FindAll(hero => hero.battleMode == Board.GetTotalWarMode(team));

    private static List<ServerBattleFormationBase> GetPvPTotalWarSavedFormationPet(List<ServerBattleFormationBase> pets, TeamType team) =>
        pets.FindAll(pet => pet.battleMode == Board.GetTotalWarMode(team));

    private void StartPvPTotalWarNextRound(TeamType winner)
    {
        BattleObjectPool.Instance.ReturnAllObject();
        pathGrid.Scan();
        if (winner == TeamType.Blue) SpawnPvPOpponent();
        else SpawnNextSquad();
        SpawnPet();
        RepositionPlayers(winner);
        windowController.RefreshWindow();
        if (Board.IsExistBattlePlayers(winner))
            windowController.OpenBattleStateWindow(BattleUIState.PvPTotalWarRoundStart, battleData.GetCurrentRound());
        // The winners had only duplicated and summoned units left. These units have been removed above, so both squads count as beaten.
        else if (winner == TeamType.Red) OnClearStage();
        else
        {
            Toast("CopyCannotGoOn");
            OnFailStage(isForce: false);
        }
    }

    /// <summary>Replaces the beaten squad with the next one.</summary>
    private void SpawnNextSquad()
    {
        // Remove the beaten heroes, because they would count as neighbours of the new ones.
        battleData.RemoveAllCharacters();
        SpawnSavedPlayers();
    }

    private void StartTotalWarFight()
    {
        ResetAllPlayerStatus();
        StartBattle();
        Board.ResetPlayersRoundProperties();
        windowController.RefreshWindow();
        CountDownPetSkills();
    }
}
