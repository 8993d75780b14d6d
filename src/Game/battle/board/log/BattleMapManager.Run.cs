using Karvex.Battle;
using Karvex.Battle.StatusEffects;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Gives units and skills access to the run, for example to its gold and its current round.</summary>
public sealed partial class BattleMapManager
{
    /// <summary>The stat changes that the player has won in the roulette. They apply to all units of the player's side.</summary>
    public List<ChangeStatusInfo> RouletteStatusInfos { get; set; } = [];

    public BattleFeats Feats { get; set; } = new();

    /// <summary>Whether any of the player's units has worn an item in this run.</summary>
    public bool IsEquipItem => Feats.hasWornItem;

    public void ChangeBattleGold(int gold) => battleData?.ChangeBattleGold(gold);

    public int GetCurrentBattleRound() => battleData?.GetCurrentRound() ?? 0;

    /// <summary>Whether the hero was placed without an ally on the eight cells around it.</summary>
    /// <remarks>The positions of an opponent's heroes come from the board, because the run only contains the player's heroes.</remarks>
    public bool CheckApplyEffectNoAroundAlly(int unitId) =>
        GetBattlePlayer(unitId) is { CreateInfo.battleSpawnType: BattleSpawnType.PvPOpponent } foe
            ? !GetAlivePlayersSameTeam(foe.TeamType).Exists(other => other.SpawnPosXZ.IsBeside(foe.SpawnPosXZ))
            : battleData?.GetBattleCharactersNoAroundCharacterIds().Contains(unitId) == true;

    /// <summary>Keeps the stat change of the effect for the rest of the run.</summary>
    public void AddCharacterStatusEternally(int unitId, StatusEffect effect) => battleData?.SetCharacterStatusEternally(unitId, effect);

    public void AddRouletteChangeStatus(ChangeStatusInfo info) =>
        RouletteStatusInfos.Merge(info.statType, info.changeStatusType, info.statValue);

    public void SetIsEquipItem() => Feats.hasWornItem = true;

    public bool IsLimitedRefreshSaleCharacter() => SceneType == SceneType.Stage;
}
