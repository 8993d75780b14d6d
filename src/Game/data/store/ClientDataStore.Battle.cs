using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>What a battle run offers: items, shop between rounds, roulette.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientBattleItem> battleItems = new();
    private Table<ClientBattleRoulette> battleRoulettes = new();
    private Table<ClientStageShopProduct> stageShopProducts = new();

    public List<ClientBattleItem> GetBattleItems() => battleItems.Rows;

    public ClientBattleItem? GetBattleItem(int id) => battleItems.First(static row => row.Id, id);

    public ClientBattleItem? GetBattleItem(BattleItemType itemType, int grade) =>
        battleItems.First(static row => (row.EItemType, row.Grade), (itemType, grade));

    /// <summary>Equipment of a grade; 0 takes every grade.</summary>
    public List<ClientBattleItem> GetBattleEquipmentGrade(int grade) => battleItems.Rows.FindAll(
        row => row.EItemType == BattleItemType.Equipment && (grade == 0 || row.Grade == grade));

    /// <summary>Any battle item, tickets included.</summary>
    public ClientBattleItem? GetRandomBattleEquipment() => CodeHelper.RandomSelectList(battleItems.Rows);

    public List<ClientBattleRoulette> GetBattleRouletteData() => battleRoulettes.Rows;

    public ClientStageShopProduct? GetStageShopProduct(int id) => stageShopProducts.First(static row => row.Id, id);

    /// <summary>The offers for rounds with battle items of a grade.</summary>
    public List<ClientStageShopProduct> GetStageShopProducts(StageShopCategory category, int grade) =>
        stageShopProducts.Rows.FindAll(row => row.ECategory == category && row.GradeList.Contains(grade));
}
