using Karvex.Battle;
using Karvex.Battle.StatusEffects;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>What units and skills ask of the run.</summary>
public sealed partial class BattleMapManager
{
    /// <summary>Stat changes won at the roulette, for Blue's units.</summary>
    public List<ChangeStatusInfo> RouletteStatusInfos { get; set; } = [];

    public BattleFeats Feats { get; set; } = new();

    /// <summary>Some unit has worn an item.</summary>
    public bool IsEquipItem => Feats.hasWornItem;

    public void ChangeBattleGold(int gold) => battleData?.ChangeBattleGold(gold);

    public int GetCurrentBattleRound() => battleData?.GetCurrentRound() ?? 0;

    /// <summary>The hero has no other around it. The run knows only the player's; where an opponent's began, the board does.</summary>
    public bool CheckApplyEffectNoAroundAlly(int unitId) =>
        GetBattlePlayer(unitId) is { CreateInfo.battleSpawnType: BattleSpawnType.PvPOpponent } foe
            ? !GetAlivePlayersSameTeam(foe.TeamType).Exists(other => other.SpawnPosXZ.IsBeside(foe.SpawnPosXZ))
            : battleData?.GetBattleCharactersNoAroundCharacterIds().Contains(unitId) == true;

    /// <summary>Keeps what the effect gives for the rest of the run.</summary>
    public void AddCharacterStatusEternally(int unitId, StatusEffect effect) => battleData?.SetCharacterStatusEternally(unitId, effect);

    public void AddRouletteChangeStatus(ChangeStatusInfo info) =>
        RouletteStatusInfos.Merge(info.statType, info.changeStatusType, info.statValue);

    public void SetIsEquipItem() => Feats.hasWornItem = true;

    public bool IsLimitedRefreshSaleCharacter() => SceneType == SceneType.Stage;
}
