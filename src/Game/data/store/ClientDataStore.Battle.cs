using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for what players can get between rounds: items, shop products and roulette prizes.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientBattleItem> battleItems = new();
    private Table<ClientBattleRoulette> battleRoulettes = new();
    private Table<ClientStageShopProduct> stageShopProducts = new();

    public List<ClientBattleItem> GetBattleItems() => battleItems.Rows;

    public ClientBattleItem? GetBattleItem(int id) => battleItems.First(static row => row.Id, id);

    public ClientBattleItem? GetBattleItem(BattleItemType itemType, int grade) =>
        battleItems.First(static row => (row.EItemType, row.Grade), (itemType, grade));

    /// <summary>Returns the equipment of a grade, or all equipment if the grade is 0.</summary>
    public List<ClientBattleItem> GetBattleEquipmentGrade(int grade) => battleItems.Rows.FindAll(
        row => row.EItemType == BattleItemType.Equipment && (grade == 0 || row.Grade == grade));

    /// <summary>Returns a random battle item. Tickets are included.</summary>
    public ClientBattleItem? GetRandomBattleEquipment() => CodeHelper.RandomSelectList(battleItems.Rows);

    public List<ClientBattleRoulette> GetBattleRouletteData() => battleRoulettes.Rows;

    public ClientStageShopProduct? GetStageShopProduct(int id) => stageShopProducts.First(static row => row.Id, id);

    /// <summary>Returns the products that the shop can offer in rounds with battle items of this grade.</summary>
    public List<ClientStageShopProduct> GetStageShopProducts(StageShopCategory category, int grade) =>
        stageShopProducts.Rows.FindAll(row => row.ECategory == category && row.GradeList.Contains(grade));
}
