using System.Numerics;
using Karvex.Data.Client;

namespace Karvex.UI;

/// <summary>The player's actions on the preparation screen. Units are identified by the index of their cell, and items by their uid.</summary>
public partial interface IUIBattleEventHandler
{
    /// <summary>Starts the fight. Returns false if the preparation hasn't begun yet, or if the player must answer a question first.</summary>
    bool OnClick_BattleStart();
    void OnClick_ToggleWaitingBtn();
    void OnClick_ExpandFormation();
    void OnClick_AutoCharacterUpgrade();
    void OnClick_SetPvPFormationBtn();
    void OnClick_TotalWarPvPAFormationBtn();
    void OnClick_TotalWarPvPBFormationBtn();

    void OnClick_BattleCharacterSlot(int index, Vector3 pos);
    void OnClick_GroundCharacterSlot(int index);
    void OnClick_InventoryItemSlot(int uid, Vector3 pos);
    void OnClick_SynergyIcon(SynergyType synergyType, Vector3 pos);
    void OnClick_PetSkillSlot(int petId);

    // Called when the player starts or stops dragging a unit from the bench.
    void OnDragStart_WaitingCharacterSlot(int index);
    void OnDragged_BattleCharacterSlot(int start, int end);
    void OnDragged_BattleGroundSlot(int start, int end);
    void OnDragEnd_Waiting_CharacterSellArea(int index);
    void OnDragEndWaitingCharacterSlot_NoSlot();

    // Called when the player starts or stops dragging a unit from the board.
    void OnDragBeginGroundCharacterSlot(int index);
    void OnDragEndGroundSlotOverGroundSlot(int start, int end);
    void OnDragEndGround_OverWaitingCharacterSlot(int start, int end);
    void OnDragEnd_Ground_CharacterSellArea(int groundIndex);
    void OnGroundSlotDragEndNoSlot(int groundIndex);

    // Called when the player starts or stops dragging an item.
    void OnDragBegin_ItemSlot(int itemUid);
    void OnItemDragEndOverGroundSlot(int itemUid, int endIndex);
    void OnItemDragEndOverCharacterSlot(int itemUid, int endIndex);
    void OnItemSlotDragEnd_CharacterSellArea(int itemUid);
    void OnDragEndItemSlot();

    /// <summary>Called repeatedly while the player drags something over a cell of the bench.</summary>
    void OnDrag_WaitingSlot(Vector3 position);

    /// <summary>Called repeatedly while the player drags something over a cell of the board.</summary>
    void OnDrag_BattleSlot(Vector3 position);

    /// <summary>Called repeatedly while the player drags something that isn't over any cell, and at the end of each drag.</summary>
    void OnDragEnd_Slot();
}
