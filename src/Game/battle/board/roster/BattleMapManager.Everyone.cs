using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>What happens to many units at once.</summary>
public sealed partial class BattleMapManager
{
    public void ForceChangeAllPlayerState(State<BattlePlayer> state) => throw new NotImplementedException();

    /// <summary>The whole team stands idle.</summary>
    public void ForceChangePlayerState(TeamType teamType) => throw new NotImplementedException();

    public void RemoveAllBattlePlayers() => throw new NotImplementedException();

    public void RemoveAllPlayers(TeamType teamType) => throw new NotImplementedException();

    public void RemoveAllWaitPlayers(TeamType teamType) => throw new NotImplementedException();

    public void ClearEnemies() => throw new NotImplementedException();

    public void ForceDeathCharacter(int unitId) => throw new NotImplementedException();

    public void ResetPlayersRoundProperties() => throw new NotImplementedException();

    public void RemoveAllPlayerVisualEffect(bool isIncludeStatusEffect) => throw new NotImplementedException();

    /// <summary>The marks of heroes that could be merged.</summary>
    public void RemoveAllUpgradableVisualEffect() => throw new NotImplementedException();

    public void IncreasePlayerGrade(int unitId) => throw new NotImplementedException();

    public void IncreaseAllPlayerGrade() => throw new NotImplementedException();

    public void ToggleSuperPowerMode(TeamType teamType) => throw new NotImplementedException();

    public void IncreasePlayersFullMp(TeamType teamType) => throw new NotImplementedException();
}
