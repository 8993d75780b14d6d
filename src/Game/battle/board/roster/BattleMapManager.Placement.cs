using Karvex.Battle;

namespace Karvex.Global;

/// <summary>Finds, moves and removes units by the cell on which they were placed.</summary>
public sealed partial class BattleMapManager
{
    public BattlePlayer? GetCharacterSpawnPosXZ(GridPos cell) => battlePlayers.Find(unit => unit.SpawnPosXZ == cell);

    public void ExchangeGroundCharacterSpawnPos(GridPos start, GridPos end)
    {
        var (moved, replaced) = (GetCharacterSpawnPosXZ(start), GetCharacterSpawnPosXZ(end));
        if (moved == null) return;
        PlaceOn(moved, end);
        if (replaced != null) PlaceOn(replaced, start);
    }

    public void ForceDeathCharacterPosXZ(GridPos cell) => GetCharacterSpawnPosXZ(cell)?.ForceDeath();

    public void EnableCharacter(GridPos cell, bool isEnabled)
    {
        if (GetCharacterSpawnPosXZ(cell) is { } unit) unit.Object.IsActive = isEnabled;
    }

    /// <summary>Shows or hides the unit that was placed on the cell, together with its HP bar.</summary>
    public void EnableCharacterSpawnPosXZ(GridPos cell, bool isEnabled)
    {
        EnableCharacter(cell, isEnabled);
        GetCharacterSpawnPosXZ(cell)?.EnableHPBar(isEnabled);
    }

    private void PlaceOn(BattlePlayer unit, GridPos cell)
    {
        var node = Grid.NodeAt(cell.X, cell.Z) ?? throw new ArgumentOutOfRangeException(nameof(cell), cell, "It must lie on the board.");
        unit.SpawnPosXZ = cell;
        unit.Object.Position = node.Position;
        unit.SetVisible(true);
    }
}
