using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>An item in a battle, which a unit wears or which is in the inventory.</summary>
public sealed class BattleItem
{
    /// <summary>The uid of the hero that wears the item; 0 in the inventory. Not set for the items of saved squads and enemies.</summary>
    public int ownerId;

    /// <summary>The uid of the hero from whom the item was taken when it was last equipped, or 0.</summary>
    public int prevOwnerId;

    public int uid;

    /// <summary>The hero id of the last wearer, or 0. Only <see cref="ownerId"/> tells whether the item is worn.</summary>
    public int characterId;

    /// <summary>The item's table row, or null if the item isn't in the tables.</summary>
    public ClientBattleItem? itemData;

    public BattleItem() { }

    public BattleItem(ClientBattleItem? itemData) => this.itemData = itemData;

    public BattleItem(int uid, ClientBattleItem? itemData) : this(itemData) => this.uid = uid;

    public int PrevOwnerId { get => prevOwnerId; set => prevOwnerId = value; }

    public ClientBattleItem? ItemData { get => itemData; set => itemData = value; }

    public int Uid => uid;

    public int CharacterId { get => characterId; set => characterId = value; }

    /// <summary>Whether the item is equipment in the inventory.</summary>
    public bool IsFreeEquipment() => ownerId == 0 && itemData?.EItemType == BattleItemType.Equipment;

    /// <summary>Gives the unit the item's status effects and skills, but not its stats.</summary>
    public void Apply(BattlePlayer? player)
    {
        if (player == null || itemData == null) return;
        player.ApplyStatusEffect(itemData.StatusEffectIdList);
        player.SetOpenSkill(itemData.SkillIdList, 0);
    }

    public List<ChangeStatusInfo> GetStatusInfos() => itemData?.GetChangeStatusInfos() ?? [];

    public void UnEquip() => characterId = ownerId = prevOwnerId = 0;
}
