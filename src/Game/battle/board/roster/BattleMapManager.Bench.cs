/*
 * Keeps benched units in their own list, and a move hands the same unit object from one list to
 * the other. Both moves find the unit by the hero's uid and do nothing if it isn't there. Each
 * takes the grade from the hero data, but items are equipped only on the way to the board.
 */
using Karvex.Battle;

namespace Karvex.Global;

/// <summary>Manages the units on the bench, and moves units between the bench and the board.</summary>
public sealed partial class BattleMapManager
{
    private readonly List<BattlePlayer> waitPlayers = [];

    public void AddWaitPlayer(BattlePlayer unit)
    {
        unit.IsWaitPlayer = true;
        unit.EnableCollider(false);
        waitPlayers.Add(unit);
    }

    public void RemoveWaitPlayer(BattlePlayer? unit) => Remove(unit, waitPlayers);

    public void RemoveWaitPlayer(int unitId)
    {
        if (GetWaitPlayer(unitId) is not { } unit) return;
        unit.ForceDeath();
        waitPlayers.Remove(unit);
    }

    public BattlePlayer? GetWaitPlayer(int unitId) => waitPlayers.Find(unit => unit.Id == unitId);

    public List<BattlePlayer> GetWaitPlayerTeamType(TeamType teamType) => waitPlayers.FindAll(unit => unit.TeamType == teamType);

    public void FadeWaitPlayers(float alpha)
    {
        foreach (var unit in waitPlayers)
        {
            unit.ChangeAlpha(alpha);
            // The bar needs an alpha of exactly 1, so a half-faded unit at 0.5 has none.
            unit.EnableHPBar(alpha == 1 && unit.Object.IsActive);
        }
    }

    public void MoveWaitingToBattlePlayer(BattleCharacterData hero, GridPos cell)
    {
        if (GetWaitPlayer(hero.uid) is not { } unit) return;
        PlaceOn(unit, cell);
        unit.SetGrade(hero.Grade);
        waitPlayers.Remove(unit);
        AddPlayer(unit);
        unit.EquipItems(hero.equipItems);
    }

    public void MoveBattleToWaiting(BattleCharacterData hero)
    {
        if (GetBattlePlayer(hero.uid) is not { } unit) return;
        unit.SpawnPosXZ = GridPos.None;
        unit.SetVisible(false);
        unit.SetGrade(hero.Grade);
        unit.RemoveAllEffect();
        // The unit joins the bench first, so it is in both lists until RemovePlayer runs.
        AddWaitPlayer(unit);
        RemovePlayer(unit);
    }
}
