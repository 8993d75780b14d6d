/*
 * Applies the drop of a unit that was dragged off a board cell, whether it lands on another cell,
 * a bench slot, the sell area or nowhere. battleData decides whether the drop is a merge, a swap
 * or a plain move, and the units on Board are adjusted to that outcome. A drop that is refused or
 * has no target ends in ShowOnGround, which enables the unit on its old cell again.
 */
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Handles units that are dragged from the board and dropped.</summary>
public sealed partial class BattleMain
{
    public void OnDragEndGroundSlotOverGroundSlot(int start, int end)
    {
        var (from, to) = (GetBattleGroundIndexToPosXZ(start), GetBattleGroundIndexToPosXZ(end));
        // True means that the two heroes have merged, so the unit still standing on the start cell
        // is surplus and is removed. Otherwise the units only trade spawn positions.
        if (battleData.ChangeGroundToGround(start, end))
        {
            windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.BattleCharacterUpgrade);
            Board.ForceDeathCharacterPosXZ(from);
        }
        else Board.ExchangeGroundCharacterSpawnPos(from, to);

        // Look the unit up by the target position, because only now does the merged or moved unit
        // belong there.
        Board.GetCharacterSpawnPosXZ(to)?.EnableHPBar(true);
        ResetAllPlayerStatus();
        SaveBattleDataLocal();
    }

    public void OnDragEndGround_OverWaitingCharacterSlot(int start, int end)
    {
        RememberSynergies();
        if (!Board.IsReady() || IsTutorialProgress(TutorialStartEventType.FirstBattle1) || MustMerge) ShowOnGround(start);
        else MoveGroundCharacterToBench(start, end);
        windowController.RefreshWindow();
    }

    public void OnDragEnd_Ground_CharacterSellArea(int groundIndex)
    {
        if (battleData.GetBattleGroundCharacter(groundIndex) is not { } hero) return;
        if (RefuseToSell())
        {
            ShowOnGround(groundIndex);
            return;
        }

        RememberSynergies();
        // The hero was read before the sale, so its uid is still known here.
        RemoveUnit(hero.uid);
        battleData.SellGroundCharacter(groundIndex);
        // Remove the projectiles before the stats are reset, because the reset creates new auras, which are projectiles, too.
        RemovePlayerSynergyProjectiles();
        ResetAllPlayerStatus();
        FinishSale();
        windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.BattleCharacterSell);
    }

    public void OnGroundSlotDragEndNoSlot(int groundIndex)
    {
        ShowOnGround(groundIndex);
        Board.RemoveAllUpgradableVisualEffect();
    }

    /// <summary>
    /// Finds the unit by the position of its cell, not by its uid, so the index must be the cell
    /// where the drag began.
    /// </summary>
    private void ShowOnGround(int groundIndex) => Board.EnableCharacterSpawnPosXZ(GetBattleGroundIndexToPosXZ(groundIndex), true);

    /// <summary>
    /// Returns the key of the text that explains why a hero can't move to the bench. If a swap is only possible by dragging from the bench,
    /// the text says so.
    /// </summary>
    private string WhyNotToBench(BattleCharacterData moved, int waitingIndex, string errorMsg) =>
        battleData.IsExceedWaitingRoomCapacity() ? BattleData.BenchIsFull
        : errorMsg == BattleData.TooManyCopies && battleData.GetWaitingRoomCharacter(waitingIndex) is { } pulled
            && battleData.CheckSameBattleGroundCharacterCount(pulled.characterData.characterId, moved.characterData.characterId) ? "SwapFromBench"
        : errorMsg;

    private void MoveGroundCharacterToBench(int groundIndex, int waitingIndex)
    {
        // Keep the dragged hero now, because after the change the cell is empty or holds the hero
        // from the bench.
        if (battleData.GetBattleGroundCharacter(groundIndex) is not { } moved) return;
        if (!battleData.ChangeGroundToWaiting(groundIndex, waitingIndex, out var isUpgraded, out var errorMsg))
        {
            ShowErrorToastMessage(WhyNotToBench(moved, waitingIndex, errorMsg));
            ShowOnGround(groundIndex);
            return;
        }

        // In a merge the dragged hero is the one that disappears, and the hero on the bench slot
        // stays.
        if (isUpgraded) RemoveUnit(moved.uid);
        else
        {
            Board.MoveBattleToWaiting(moved);
            // A hero on the cell at this point has come from the bench in a swap. After a plain
            // move the cell is empty and nothing follows.
            if (battleData.GetBattleGroundCharacter(groundIndex) is { } pulled) MoveUnitToGround(pulled);
        }

        RefreshWaitingPlayer();
        ResetAllPlayerStatus();
    }
}
