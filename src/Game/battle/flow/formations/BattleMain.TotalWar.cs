using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>A total war: when a squad is beaten, the next one of its side takes the field against the survivors.</summary>
public sealed partial class BattleMain
{
    /// <returns>Whether the beaten team has one more squad; its round banner is then open.</returns>
    private bool TryNextTotalWarSquad(TeamType beaten, BattleUIState banner)
    {
        if (SceneType != SceneType.PvPBattleTotalWar) return false;
        Board.IncreasePvPTotalWarBattlePhase(beaten);
        var squads = beaten == TeamType.Red ? State.pvpOpponent?.savedFormation : State.savedFormation.savedFormation;
        if (GetPvPTotalWarSavedFormation(squads ?? [], beaten).Count == 0) return false;
        battleData.IncreaseRound();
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
        else FieldNextSquad();
        SpawnPet();
        RepositionPlayers(winner);
        windowController.RefreshWindow();
        ResetTimeScale();
        if (Board.IsExistBattlePlayers(winner))
            windowController.OpenBattleStateWindow(BattleUIState.PvPTotalWarRoundStart, battleData.GetCurrentRound());
        // Only copies had survived, who have left by now: this squad is beaten, too.
        else if (winner == TeamType.Red) OnClearStage();
        else
        {
            Toast("CopyCannotGoOn");
            OnFailStage(isForce: false);
        }
    }

    /// <summary>Who has fallen stands beside nobody any more.</summary>
    private void FieldNextSquad()
    {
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
