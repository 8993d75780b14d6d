using Karvex.Data;
using Karvex.Global;

namespace Karvex.Battle;

public sealed partial class BattleData
{
    /// <summary>Returns the data to save. The caller must add the data of the board and the open windows.</summary>
    public StoredBattleData ToStored() => new()
    {
        battleGold = BattleGold,
        squadCapacity = SquadCapacity,
        currentRound = currentRound,
        gameLifeCount = GameLifeCount,
        saleCharacters = SaleCharacters,
        battleCharacters = BattleCharacters,
        items = Items,
        freeRefreshCharacterCount = freeRefreshCharacterCount,
        characterBuyInfos = characterBuyCountInfo,
        rouletteStatusInfos = BattleMapManager.Instance.RouletteStatusInfos,
        rouletteCount = playRouletteCount,
        dues = PendingRewards,
        isSaleLocked = IsLockCharacterSale,
        equipmentOnOffer = ShopSelectedBattleItems,
        isNextRefreshFree = isNextFreshFree,
        lastLostRound = lastLostRound,
    };

    /// <summary>Continues a saved run. Heroes and items get new ids in the current battle.</summary>
    public void LoadSaveData(StoredBattleData stored)
    {
        BattleGold = stored.battleGold;
        SquadCapacity = stored.squadCapacity;
        currentRound = stored.currentRound;
        GameLifeCount = stored.gameLifeCount;
        freeRefreshCharacterCount = stored.freeRefreshCharacterCount;
        playRouletteCount = stored.rouletteCount;
        characterBuyCountInfo = stored.characterBuyInfos;
        SaleCharacters = stored.saleCharacters;
        IsLockCharacterSale = stored.isSaleLocked;
        PendingRewards = stored.dues;
        ShopSelectedBattleItems = stored.equipmentOnOffer;
        isNextFreshFree = stored.isNextRefreshFree;
        lastLostRound = stored.lastLostRound;
        Items = stored.items;
        BattleCharacters = stored.battleCharacters;
        BattleMapManager.Instance.RouletteStatusInfos = stored.rouletteStatusInfos;

        foreach (var item in Items)
        {
            item.uid = BattleIdIssuer.Instance.IssueId(BattleIDCategory.BattleItem);
            item.itemData = item.itemData == null ? null : ClientDataStore.Instance.GetBattleItem(item.itemData.Id);
        }

        Renumber(BattleCharacters.ConvertAll(hero => (hero, Items.FindAll(item => item.ownerId == hero.uid))));
    }

    /// <param name="wearers">
    /// All heroes, each with the items that it wears. The caller must find the items before this method changes the first id, because a hero's
    /// new id can be another hero's old id.
    /// </param>
    private static void Renumber(List<(BattleCharacterData Hero, List<BattleItem> Worn)> wearers)
    {
        foreach (var (hero, worn) in wearers)
        {
            hero.uid = BattleIdIssuer.Instance.IssueId(BattleIDCategory.Character);
            hero.equipItems = worn;
            foreach (var item in worn) (item.ownerId, item.prevOwnerId) = (hero.uid, 0);
        }
    }
}
