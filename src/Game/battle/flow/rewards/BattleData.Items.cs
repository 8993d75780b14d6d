namespace Karvex.Battle;

public sealed partial class BattleData
{
    public bool IsExistNoEquipItem() => throw new NotImplementedException();
    public void AddBattleItem(int itemId) => throw new NotImplementedException();
    public BattleItem? GetBattleItem(int uid) => throw new NotImplementedException();
    public BattleItem EquipItem(BattleItem item, BattleCharacterData characterData) => throw new NotImplementedException();
    public void ItemOverCharacter(int itemUid, BattleCharacterData? characterData) => throw new NotImplementedException();
    public void UnEquipCharacterItem(int characterUid) => throw new NotImplementedException();
    public void RemoveItem(int itemUid) => throw new NotImplementedException();
    public void BuyShopBattleItem(int itemId) => throw new NotImplementedException();
    public void SetBattleItemShopItems(List<ShopBattleItem> items) => throw new NotImplementedException();

    /// <returns>Uid of the raised hero; 0 when there is none to raise.</returns>
    public int RandomIncreaseCharacterGrade() => throw new NotImplementedException();
}
