using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    public void ReadyToBattle() => throw new NotImplementedException();

    public bool IsReady() => throw new NotImplementedException();

    public bool IsStartBattle() => throw new NotImplementedException();

    public void SetForceBattleState(BattleState state) => throw new NotImplementedException();

    public void StartBattle() => throw new NotImplementedException();

    public void StartBattlePlayer(BattlePlayer unit) => throw new NotImplementedException();

    /// <summary>Takes a dead unit off the board; the round ends with the last of a side.</summary>
    public void DeadPlayer(BattlePlayer unit) => throw new NotImplementedException();

    public void ClearStageProcess(bool isRemovePlayer) => throw new NotImplementedException();

    /// <summary>Ends the round at once; Blue wins it with any unit left.</summary>
    public void ForceClearStageRound() => throw new NotImplementedException();

    /// <summary>At the end of the battle scene.</summary>
    public void Reset() => throw new NotImplementedException();

    public void DestroyProjectiles() => throw new NotImplementedException();
}
