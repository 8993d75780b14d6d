using System.Numerics;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Aligns the window's cells with the board, and the units on the bench with their slots.</summary>
public sealed partial class BattleMain
{
    /// <summary>The first cell that is filled automatically, and a free cell beside it. Tutorials point at these cells.</summary>
    private const int FirstGroundSlot = 12;
    private const int SecondGroundSlot = 8;

    /// <summary>The positions of the bench slots in the world coordinates of the units.</summary>
    private List<Vector3> waitingSlotPos = [];

    private void UpdateBattleWaitingWindowGroundSlotPos()
    {
        WaitingWindow?.SetBattleGroundPos(ToWindow(GetCellPosition(new(0, 0))));
        var lastRow = GetCellPosition(new(0, GameFixedConfig.BATTLE_ASTAR_MAX_POSITION_Y));
        WaitingWindow?.SetWaitingGroundPos(ToWindow(lastRow - new Vector3(BattleData.GroundColumns * pathGrid.NodeSize, 0, 0)));
        RefreshWaitingSlotPos();
    }

    private void RefreshWaitingSlotPos()
    {
        if (WaitingWindow is not { battleWaitingSlotPos: var bench, battleGroundSlotPos: var ground }) return;
        waitingSlotPos = bench.ConvertAll(place => CodeHelper.WorldToUIPosition(uiCamera, characterCamera, place));
        if (bench.Count == 0 || ground.Count <= SecondGroundSlot || TutorialWindow == null) return;
        TutorialWindow.SetWaitingSlotPos(OverWindow(bench[0]));
        TutorialWindow.SetGroundSlotPos(OverWindow(ground[FirstGroundSlot]));
        TutorialWindow.SetFirstDragGroundSlotPos(OverWindow(ground[SecondGroundSlot]));
    }

    private Vector3 ToWindow(Vector3 place) => CodeHelper.WorldToUIPosition(characterCamera, uiCamera, place);

    private Vector3 OverWindow(Vector3 place) => CodeHelper.WorldToUIPosition(uiCamera, overUICamera, place);

    /// <summary>Puts each benched unit into its slot, and saves the run. Called after nearly every action on the preparation screen.</summary>
    private void RefreshWaitingPlayer()
    {
        UpdateBattleWaitingWindowGroundSlotPos();
        SaveBattleDataLocal();
        foreach (var hero in battleData.GetWaitingRoomCharacter())
            if (SlotOf(hero) is { } place && Board.GetWaitPlayer(hero.uid) is { } unit)
                ArriveFromSaleSlot(unit, place, () => PutOnSlot(hero, unit));
        Board.RemoveAllUpgradableVisualEffect();
    }

    /// <summary>Shows a unit in its bench slot, unless the hero has left the bench while the trail of light was flying to the slot.</summary>
    private void PutOnSlot(BattleCharacterData hero, BattlePlayer unit)
    {
        if (SlotOf(hero) is not { } place) return;
        unit.SetVisible(true);
        unit.ForceChangePos(place);
        unit.ResetStatus(true);
        // Give the unit the same transparency as the bench, which fades in while the camera returns to the preparation screen.
        if (battleUI.bench.Alpha < 1) Board.FadeWaitPlayers(battleUI.bench.Alpha);
    }

    private Vector3? SlotOf(BattleCharacterData hero) =>
        hero.waitingPositionIndex >= 0 && hero.waitingPositionIndex < waitingSlotPos.Count ? waitingSlotPos[hero.waitingPositionIndex] : null;
}
