using System.Numerics;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Keeps the window's cells over the board, and the units of the bench on their cells.</summary>
public sealed partial class BattleMain
{
    /// <summary>Where the first hero places itself, and a free cell beside it: lessons merge there and drag here.</summary>
    private const int FirstGroundSlot = 12;
    private const int SecondGroundSlot = 8;

    /// <summary>Places of the bench slots in the world of the figures.</summary>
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

    /// <summary>The last step of nearly every command.</summary>
    private void RefreshWaitingPlayer()
    {
        UpdateBattleWaitingWindowGroundSlotPos();
        SaveBattleDataLocal();
        foreach (var hero in battleData.GetWaitingRoomCharacter())
            if (SlotOf(hero) is { } place && Board.GetWaitPlayer(hero.uid) is { } unit)
                ArriveFromSaleSlot(unit, place, () => PutOnSlot(hero, unit));
        Board.RemoveAllUpgradableVisualEffect();
    }

    /// <summary>The hero may have left the bench while its trail was flying.</summary>
    private void PutOnSlot(BattleCharacterData hero, BattlePlayer unit)
    {
        if (SlotOf(hero) is not { } place) return;
        unit.SetVisible(true);
        unit.ForceChangePos(place);
        unit.ResetStatus(true);
        // After a round the view has not come back to the bench yet.
        if (battleUI.bench.Alpha < 1) Board.FadeWaitPlayers(battleUI.bench.Alpha);
    }

    private Vector3? SlotOf(BattleCharacterData hero) =>
        hero.waitingPositionIndex >= 0 && hero.waitingPositionIndex < waitingSlotPos.Count ? waitingSlotPos[hero.waitingPositionIndex] : null;
}
