using Karvex.Battle;

namespace Karvex.Data.Client;

/// <summary>A synergy tier that is active on one side of the board.</summary>
public sealed class BattleSynergyInfo
{
    public ClientBattleSynergy? data;
    public TeamType teamType;
}
