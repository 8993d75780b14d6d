using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Handles the expansion of the squad and the use of items.</summary>
public sealed partial class BattleMain
{
    public void OnClick_ExpandFormation()
    {
        var reason = battleData.IsMaxExpandSquadCount() ? "SquadIsLargest" : NotEnoughGold;
        if (Refuse(battleData.CanExpandSquad(), reason, needsFirstRound: true)) return;
        battleData.ExpandSquad();
        SaveBattleDataLocal();
        NotifyOfFreePlace();
    }

    public void OnItemDragEndOverGroundSlot(int itemUid, int endIndex) => DropItem(itemUid, battleData.FindSeenOnGround(endIndex));

    public void OnItemDragEndOverCharacterSlot(int itemUid, int endIndex) => DropItem(itemUid, battleData.FindSeenOnBench(endIndex));

    /// <summary>Uses a summon ticket that is dropped on the sell area. Keeps the ticket if no hero can join.</summary>
    public void OnItemSlotDragEnd_CharacterSellArea(int itemUid)
    {
        if (battleData.GetBattleItem(itemUid)?.itemData is not { EItemType: BattleItemType.SummonTicket } ticket) return;
        if (Refuse(isPossible: true, reason: "")) return;
        var wasFull = battleData.IsExceedWaitingRoomCapacity();
        var hero = battleData.AddRandomCharacter(ticket.CharacterGrade, out var errorMsg);
        ShowErrorToastMessage(errorMsg);
        if (hero != null)
        {
            battleData.RemoveItem(itemUid);
            CreateGroundCharacter(hero, isWaiting: true, isResetAllStatus: true);
            if (wasFull) PlaceByItself(hero);
            GiveStars();
        }

        RefreshWaitingPlayer();
        windowController.RefreshWindow();
        windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.ItemSummonCharacter);
    }

    private void DropItem(int itemUid, BattleCharacterData? hero)
    {
        if (hero == null || Refuse(isPossible: true, reason: "")) return;
        battleData.ItemOverCharacter(itemUid, hero);
        ResetAllPlayerStatus();
        windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.EquipItemCharacter);
        windowController.RefreshWindow();
    }

    private void OnAddedBattleItem() => SaveBattleDataLocal();

    /// <summary>
    /// Tells the player that an item has returned to the inventory, because it may be better than the items that the heroes wear.
    /// </summary>
    private void ShowReturnedItem(BattleItem item) =>
        windowController.OpenToastMessage(string.Format(Text("IsBackInBag"), Text(item.itemData?.NameKey)));

    private void OnItemOverCharacter() => SaveBattleDataLocal();
}
