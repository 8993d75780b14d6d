using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;

namespace Karvex.Global;

/// <summary>Methods that affect many units at once. They must iterate over copies, because dying units leave the roster immediately.</summary>
public sealed partial class BattleMapManager
{
    /// <summary>The physical attack that a unit gains each time the developers' super power mode is turned on or off.</summary>
    private const float SuperPowerAttack = 200;

    public void HideUnits()
    {
        foreach (var unit in GetGroundAndBench()) unit.SetVisible(false);
    }

    public void ForceChangeAllPlayerState(State<BattlePlayer> state)
    {
        foreach (var unit in GetValidPlayers()) unit.ChangeState(state, isChangeForce: true);
    }

    /// <summary>Makes the whole team stand idle.</summary>
    public void ForceChangePlayerState(TeamType teamType)
    {
        foreach (var unit in GetValidPlayers())
            if (unit.TeamType == teamType) unit.ChangeState(IdleState.Instance, isChangeForce: true);
    }

    public void RemoveAllBattlePlayers()
    {
        foreach (var unit in GetValidPlayers()) unit.ForceDeath();
        battlePlayers.Clear();
    }

    public void RemoveAllPlayers(TeamType teamType)
    {
        foreach (var unit in GetAlivePlayersSameTeam(teamType))
            if (unit.IsValid()) unit.ForceDeath();
    }

    public void RemoveAllWaitPlayers()
    {
        foreach (var unit in waitPlayers.ToArray())
            if (unit.IsValid()) unit.ForceDeath();
        waitPlayers.Clear();
    }

    public void ClearEnemies()
    {
        DropInvalidPlayers();
        RemoveAllPlayers(TeamType.Red);
    }

    /// <summary>Kills the unit with this id on the board or, if there is none, on the bench.</summary>
    public void ForceDeathCharacter(int unitId) => GetPlayer(unitId)?.ForceDeath();

    public void ResetPlayersRoundProperties()
    {
        foreach (var unit in GetValidPlayers()) unit.ResetRoundProperties();
    }

    public void RemoveAllPlayerVisualEffect(bool isIncludeStatusEffect)
    {
        foreach (var unit in GetGroundAndBench()) unit.RemoveVisualEffectAll(isIncludeStatusEffect);
    }

    /// <summary>Removes the marks on heroes that could be merged.</summary>
    public void RemoveAllUpgradableVisualEffect()
    {
        foreach (var unit in GetGroundAndBench()) unit.RemoveVisualUpgradableEffect();
    }

    public void IncreasePlayerGrade(int unitId)
    {
        GetBattlePlayer(unitId)?.IncreaseBattleGrade(1);
        GetWaitPlayer(unitId)?.IncreaseBattleGrade(1);
    }

    public void IncreaseAllPlayerGrade()
    {
        foreach (var unit in GetGroundAndBench()) unit.IncreaseBattleGrade(1);
    }

    public void ToggleSuperPowerMode(TeamType teamType)
    {
        foreach (var unit in GetAlivePlayersSameTeam(teamType))
        {
            unit.ToggleSuperPower();
            unit.ChangeStatusValue(CharacterStatusType.PhysicalAttackPower, SuperPowerAttack);
        }
    }

    public void IncreasePlayersFullMp(TeamType teamType)
    {
        foreach (var unit in GetAlivePlayersSameTeam(teamType)) unit.IncreaseFullMp();
    }

    private List<BattlePlayer> GetValidPlayers()
    {
        DropInvalidPlayers();
        return [.. battlePlayers];
    }

    private List<BattlePlayer> GetGroundAndBench()
    {
        DropInvalidPlayers();
        return [.. battlePlayers, .. waitPlayers];
    }
}
