/*
 * Gives feedback during a drag: heroes that can gain a grade are marked, and an effect follows the
 * pointer on the board. The handlers get the matching heroes from battleData, and
 * PlayUpgradableVisualEffect finds their units by uid. The two kinds of marks end separately:
 * OnDragEnd_Slot hides the effect on the cell, while OnDragEndItemSlot and RefreshWaitingPlayer
 * remove the marks on the heroes.
 */
using System.Numerics;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Marks the heroes that can gain a grade, and the cell below the pointer, while the player drags something.</summary>
public sealed partial class BattleMain
{
    public override void OnFocusUpgradableCharacters() => PlayUpgradableVisualEffect(battleData.GetUpgradableCharacters());

    public void OnDragStart_WaitingCharacterSlot(int index)
    {
        if (battleData.GetWaitingRoomCharacter(index) is not { } hero) return;
        PlayUpgradableVisualEffect(battleData.GetUpgradableCharacters(hero));
        // Hide the unit, because the window draws it while it is dragged.
        Board.GetWaitPlayer(hero.uid)?.SetVisible(false);
    }

    public void OnDragBeginGroundCharacterSlot(int index)
    {
        if (battleData.GetBattleGroundCharacter(index) is not { } hero) return;
        Board.EnableCharacterSpawnPosXZ(GetBattleGroundIndexToPosXZ(index), false);
        PlayUpgradableVisualEffect(battleData.GetUpgradableCharacters(hero));
    }

    public void OnDragBegin_ItemSlot(int itemUid)
    {
        // Only grade tickets mark heroes, chosen by the ticket's grade. Other items, and a uid
        // without an item, mark nothing.
        if (battleData.GetBattleItem(itemUid)?.itemData is { EItemType: BattleItemType.GradeTicket } ticket)
            PlayUpgradableVisualEffect(battleData.GetUpgradableCharacters(ticket.CharacterGrade));
    }

    public void OnDragEndItemSlot() => Board.RemoveAllUpgradableVisualEffect();

    public void OnDrag_WaitingSlot(Vector3 position) => SetDragSlotEffect(position);

    public void OnDrag_BattleSlot(Vector3 position) => SetDragSlotEffect(position);

    public void OnDragEnd_Slot()
    {
        if (dragSlotEffect != null) dragSlotEffect.Object.IsActive = false;
    }

    private void SetDragSlotEffect(Vector3 position)
    {
        if (dragSlotEffect == null) return;
        dragSlotEffect.Object.IsActive = true;
        // The pointer's position belongs to the UI camera, but the effect lies on the board, so
        // convert it to the board's camera.
        dragSlotEffect.Object.Position = CodeHelper.WorldToUIPosition(uiCamera, characterCamera, position);
    }

    private static void PlayUpgradableVisualEffect(List<BattleCharacterData> heroes)
    {
        // Skips a hero if the board has no unit for it.
        foreach (var hero in heroes) Board.GetPlayer(hero.uid)?.PlayUpgradableVisualEffect();
    }
}
