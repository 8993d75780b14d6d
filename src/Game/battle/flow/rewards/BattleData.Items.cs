using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Manages the run's items: equipment that heroes wear, and tickets.</summary>
public sealed partial class BattleData
{
    /// <summary>Whether there is equipment in the inventory and a hero without equipment on the board.</summary>
    public bool IsExistNoEquipItem() =>
        Items.Exists(static item => item.IsFreeEquipment())
        && BattleCharacters.Exists(static hero => IsPlaying(hero) && hero.equipItems.Count < GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT);

    public void AddBattleItem(int itemId)
    {
        if (ClientDataStore.Instance.GetBattleItem(itemId) is not { } row) return;
        Items.Add(new(BattleIdIssuer.Instance.IssueId(BattleIDCategory.BattleItem), row));
        onAddedBattleItem?.Invoke();
    }

    public BattleItem? GetBattleItem(int uid) => Items.Find(item => item.uid == uid);

    /// <summary>Gives an item to a hero. The item that the hero wore before returns to the inventory.</summary>
    public BattleItem EquipItem(BattleItem item, BattleCharacterData characterData)
    {
        var unit = BattleMapManager.Instance.GetPlayer(characterData.uid);
        if (unit == null || unit.IsFixedType() || characterData.isFixedType) return item;
        item.prevOwnerId = TakeFromWearer(item);
        if (characterData.equipItems.Count >= GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT)
        {
            foreach (var worn in characterData.equipItems) worn.ownerId = 0;
            characterData.equipItems.Clear();
        }

        characterData.equipItems.Add(item);
        item.ownerId = characterData.uid;
        item.characterId = characterData.characterData.characterId;
        unit.EquipItems(characterData.equipItems);
        return item;
    }

    /// <summary>Uses an item on a hero: equips equipment, or uses up a grade ticket if it matches the hero's grade.</summary>
    public void ItemOverCharacter(int itemUid, BattleCharacterData? characterData)
    {
        if (characterData == null || GetBattleItem(itemUid) is not { itemData: { } row } item) return;
        switch (row.EItemType)
        {
            case BattleItemType.Equipment: EquipItem(item, characterData); break;
            case BattleItemType.GradeTicket when row.CharacterGrade == 0 || row.CharacterGrade == characterData.Grade:
                if (IncreaseGrade(characterData, true)) RemoveItem(itemUid);
                break;
        }

        onItemOverCharacter?.Invoke();
    }

    public void UnEquipCharacterItem(int characterUid) => Items.Find(item => item.ownerId == characterUid)?.UnEquip();

    public void RemoveItem(int itemUid) => Items.RemoveAll(item => item.uid == itemUid);

    /// <summary>Buys an item that the equipment shop offers.</summary>
    public void BuyShopBattleItem(int itemId)
    {
        if (ShopSelectedBattleItems.Find(offer => offer.battleItem.Id == itemId) is not { sold: false } offer) return;
        if (BattleGold < offer.battleItem.Price) return;
        ChangeBattleGold(-offer.battleItem.Price);
        offer.sold = true;
        AddBattleItem(itemId);
    }

    public void SetBattleItemShopItems(List<ShopBattleItem> items) => ShopSelectedBattleItems = items;

    /// <summary>Raises the grade of a random hero.</summary>
    /// <returns>The uid of this hero, or 0 if no hero can gain a grade.</returns>
    public int RandomIncreaseCharacterGrade()
    {
        if (CodeHelper.RandomSelectList(GetUpgradableCharacters(0)) is not { } hero) return 0;
        IncreaseGrade(hero, false);
        return hero.uid;
    }

    /// <summary>Takes the item from the hero that wears it.</summary>
    /// <returns>The uid of this hero, or 0 if the item is in the inventory.</returns>
    private int TakeFromWearer(BattleItem item)
    {
        if (item.ownerId == 0 || BattleCharacters.Find(hero => hero.uid == item.ownerId) is not { } wearer) return 0;
        wearer.equipItems.Remove(item);
        item.ownerId = 0;
        BattleMapManager.Instance.GetPlayer(wearer.uid)?.EquipItems(wearer.equipItems);
        return wearer.uid;
    }
}
