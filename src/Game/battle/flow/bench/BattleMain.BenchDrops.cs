using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Handles units that are dragged from the bench and dropped.</summary>
public sealed partial class BattleMain
{
    public void OnDragged_BattleGroundSlot(int start, int end)
    {
        var isForbidden = IsTutorialProgress(TutorialStartEventType.FirstBattle1) && battleData.GetBattleGroundCharacter(end) != null;
        if (!Board.IsReady() || isForbidden)
        {
            RefreshWaitingPlayer();
            return;
        }

        var isUpgraded = MoveWaitingCharacterToBattleGround(start, end, isAutoPlace: false);
        if (isUpgraded) windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.BattleCharacterUpgrade);
        else if (!MustMerge) windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.BattleCharacterDrag);
    }

    public void OnDragged_BattleCharacterSlot(int start, int end)
    {
        battleData.ExchangeBattleCharacterPosition(start, end, out var isUpgraded, out var removeCharacterId);
        if (isUpgraded)
        {
            RemoveUnit(removeCharacterId);
            windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.BattleCharacterUpgrade);
        }

        RefreshWaitingPlayer();
        windowController.RefreshWindow();
    }

    public void OnDragEnd_Waiting_CharacterSellArea(int index)
    {
        if (battleData.GetWaitingRoomCharacter(index) is not { } hero) return;
        if (RefuseToSell())
        {
            Board.GetWaitPlayer(hero.uid)?.SetVisible(true);
            return;
        }

        RemoveUnit(hero.uid);
        battleData.SellWaitingCharacter(index);
        ResetAllPlayerStatus();
        FinishSale();
    }

    public void OnDragEndWaitingCharacterSlot_NoSlot() => RefreshWaitingPlayer();

    /// <summary>Whether the current tutorial requires the player to merge two heroes.</summary>
    private bool MustMerge => TutorialWindow?.GetCurrentRequirement() == TutorialNextRequirement.UpgradeBattleCharacter;

    /// <param name="isAutoPlace">Whether the game places the hero automatically, and therefore without error messages.</param>
    /// <returns>True if the hero has merged with the hero on the cell.</returns>
    private bool MoveWaitingCharacterToBattleGround(int waitingIndex, int groundIndex, bool isAutoPlace)
    {
        RememberSynergies();
        if (!battleData.ChangeWaitingToBattleGround(waitingIndex, groundIndex, out var isUpgraded, out var removeCharacterId, out var errorMsg))
        {
            if (!isAutoPlace) ShowErrorToastMessage(errorMsg);
            RefreshWaitingPlayer();
            return false;
        }

        if (isUpgraded) RemoveUnit(removeCharacterId);
        if (battleData.GetBattleGroundCharacter(groundIndex) is { } placed) MoveUnitToGround(placed);
        if (battleData.GetWaitingRoomCharacter(waitingIndex) is { } swapped) Board.MoveBattleToWaiting(swapped);
        ResetAllPlayerStatus();
        RefreshWaitingPlayer();
        PlayEffectSynergyActivated();
        return isUpgraded;
    }

    private void MoveUnitToGround(BattleCharacterData hero)
    {
        Board.MoveWaitingToBattlePlayer(hero, GetBattleGroundIndexToPosXZ(hero.groundPositionIndex));
        WaitingWindow?.SetGroundSlotCharacterId(hero.groundPositionIndex, hero.characterData.characterId);
        if (Board.GetPlayer(hero.uid) is { } unit) ArriveFromSaleSlot(unit, unit.GetPosition(), () => unit.SetVisible(true));
    }

    /// <summary>Removes the unit of a hero that leaves the run.</summary>
    private static void RemoveUnit(int uid)
    {
        if (Board.GetWaitPlayer(uid) != null) Board.RemoveWaitPlayer(uid);
        else Board.ForceDeathCharacter(uid);
    }

    /// <summary>Refuses to sell the last hero, and any hero during a tutorial about buying.</summary>
    /// <returns>True if the sale is refused.</returns>
    private bool RefuseToSell()
    {
        // The tutorial's text covers the sell area, so the player could only sell by mistake.
        if (IsBuyingTutorial) return true;
        if (!battleData.IsOnlyBelowOneCharacter()) return false;
        ShowErrorToastMessage("Fail_Sell_Character_Desc_Not_Enough_Character");
        return true;
    }

    private void FinishSale()
    {
        PlaySound(UISoundEffectType.Button_Reroll);
        RefreshWaitingPlayer();
        windowController.RefreshWindow();
        WaitingWindow?.PlaySellEffect();
    }
}
