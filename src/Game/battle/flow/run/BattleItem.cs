using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>An item of the run, worn by a hero or lying in the inventory.</summary>
public sealed class BattleItem
{
    /// <summary>Uid of the hero that wears it; 0 in the inventory.</summary>
    public int ownerId;

    /// <summary>Uid of the hero that wore it before.</summary>
    public int prevOwnerId;

    public int uid;

    /// <summary>Hero id of the last wearer. Only <see cref="ownerId"/> says whether it is worn.</summary>
    public int characterId;

    /// <summary>None when a saved run names an item that the tables no longer have.</summary>
    public ClientBattleItem? itemData;

    public BattleItem() { }

    public BattleItem(ClientBattleItem? itemData) => this.itemData = itemData;

    public BattleItem(int uid, ClientBattleItem? itemData) : this(itemData) => this.uid = uid;

    public int PrevOwnerId { get => prevOwnerId; set => prevOwnerId = value; }

    public ClientBattleItem? ItemData { get => itemData; set => itemData = value; }

    public int Uid => uid;

    public int CharacterId { get => characterId; set => characterId = value; }

    /// <summary>It lies in the inventory, and somebody could wear it.</summary>
    public bool IsFreeEquipment() => ownerId == 0 && itemData?.EItemType == BattleItemType.Equipment;

    /// <summary>Gives the unit what the item does beyond its stats.</summary>
    public void Apply(BattlePlayer? player)
    {
        if (player == null || itemData == null) return;
        player.ApplyStatusEffect(itemData.StatusEffectIdList);
        player.SetOpenSkill(itemData.SkillIdList, 0);
    }

    public List<ChangeStatusInfo> GetStatusInfos() => itemData?.GetChangeStatusInfos() ?? [];

    public void UnEquip() => characterId = ownerId = prevOwnerId = 0;
}
