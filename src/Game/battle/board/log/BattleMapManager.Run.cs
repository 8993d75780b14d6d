using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>What units and skills ask of the run.</summary>
public sealed partial class BattleMapManager
{
    /// <summary>A copy of the unit beside it, with that share of its main stats.</summary>
    public BattlePlayer? DuplicateCharacter(BattlePlayer target, float statusValueRate) => throw new NotImplementedException();

    public void ChangeBattleGold(int gold) => throw new NotImplementedException();

    public int GetCurrentBattleRound() => throw new NotImplementedException();

    /// <summary>The hero has no other around it.</summary>
    public bool CheckApplyEffectNoAroundAlly(int unitId) => throw new NotImplementedException();

    public void AddRouletteChangeStatus(ChangeStatusInfo info) => throw new NotImplementedException();

    public void SetIsEquipItem() => throw new NotImplementedException();

    public bool IsLimitedRefreshSaleCharacter() => throw new NotImplementedException();
}
