using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Units by the cells of the ground that they were placed on.</summary>
public sealed partial class BattleMapManager
{
    public BattlePlayer? GetCharacterSpawnPosXZ(GridPos cell) => throw new NotImplementedException();

    public void ExchangeGroundCharacterSpawnPos(GridPos start, GridPos end) => throw new NotImplementedException();

    public void ForceDeathCharacterPosXZ(GridPos cell) => throw new NotImplementedException();

    public void EnableCharacter(GridPos cell, bool isEnabled) => throw new NotImplementedException();

    /// <summary>With its HP bar.</summary>
    public void EnableCharacterSpawnPosXZ(GridPos cell, bool isEnabled) => throw new NotImplementedException();
}
