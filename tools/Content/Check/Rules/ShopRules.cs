using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Check.Rules;

internal static class ShopRules
{
    public static readonly TableRules[] All =
    [
        new TableRules<ClientShopData>("ShopData").Key("Id").Texts("NameKey", "DescKey").Names<ShopDisplayCategory>("ShopCategory").Reward()
            .Rows("ShopData", "PackageId", "OpenConditionProductId")
            .Sprites("@PackageBgAtlas", "PackageBg").Rule(Package).Rule(Payment).Rule(Limits).Rule(Offer).Rule(Icon)
            .Period("SellStartDate", "SellEndDate").Whole(Tickets).Whole(Tabs).Whole(ShopBargains.Check),
        new TableRules<ClientShopRandomBox>("ShopRandomBox").Reward().Sum("Rate", 10000, "Id").Rule((row, checker) =>
        {
            if (!checker.Use("ShopData", "RewardType/RewardId", $"ShopRandomBox/{row["Id"]}"))
                checker.Report.Error(row, "Id", "a box that ShopData sells");
        }),
        new TableRules<ClientShopClearChapterReward>("ShopClearChapterReward").Key("WorldDifficulty/SceneId").Row("BattleScene", "SceneId").Reward(),
        new TableRules<ClientRandomBoxRate>("RandomBoxRate").Key("Type/Id/RuneGrade/AccessoryGrade").Positive("Rate").Sum("Rate", 10000, "Type/Id"),
        new TableRules<ClientDrawCountRate>("DrawCountRate").Key("DrawType/Count").Sum("Rate", 10000, "DrawType").Rule((row, checker) =>
        {
            var info = checker["DrawInfo"].Find("Category", row["DrawType"]);
            if (row["Count"] == Config("MaxSpecialSummonCount"))
            {
                // The rate must be the same as in GameConfig, because the window with the odds of a summon shows both values.
                if (row["Rate"] != Config("SpecialSummonRate"))
                    checker.Report.Error(row, "Rate", $"{Config("SpecialSummonRate")}, the SpecialSummonRate of GameConfig");
            }
            else if (info.Count == 0 || row.Int("Count") < info[0].Int("MinCount") || row.Int("Count") > info[0].Int("MaxCount"))
                checker.Report.Error(row, "Count", "a number of cards inside the range of DrawInfo, or that of a special summon");

            string? Config(string key) => checker["GameConfig"].Find("Key", key).FirstOrDefault()?["Value"];
        }),
        new TableRules<ClientDrawInfo>("DrawInfo").Key("Category").Every<CommonDrawType>("Category"),
        new TableRules<ClientAdvertisementReward>("AdvertisementReward").Key("Id").Rows("ShopData", "ProductId").Reward()
            .Positive("MaxRewardCount").Every<AdvertisementCategory>("Category"),
    ];

    private static void Package(Row row, Checker checker)
    {
        var isComponent = row["ProductCategory"] == "PackageComponent";
        if (isComponent != (row["PackageId"] != "0"))
            checker.Report.Error(row, "PackageId", isComponent ? "the package this belongs to" : "0, since this is no part of a package");
        if (row["ProductCategory"] != "Package") return;
        var parts = checker["ShopData"].Find("PackageId", row["Id"]);
        if (parts.Count == 0) checker.Report.Error(row, "Id", "a package with parts that name it in PackageId");
        if (row["DisplayCategory"] == "DailyReceive" && (parts.Count(part => part["ReceiveDaily"] == "1") != 1 || parts.Count != 2))
            checker.Report.Error(row, "Id", "one part received at once and one received daily");
    }

    private static void Payment(Row row, Checker checker)
    {
        var known = row["PaymentMethod"] switch
        {
            "Item" => checker.Use("ItemData", "Id", row["PaymentId"]),
            "Advertisement" => checker.Use("AdvertisementReward", "Id/ProductId", $"{row["PaymentId"]}/{row["Id"]}"),
            _ => true,
        };
        if (!known) checker.Report.Error(row, "PaymentId", $"what is paid with by {row["PaymentMethod"]}");
        if (row["PaymentMethod"] is not ("Free" or "Advertisement") && row.Int("Price") == 0)
            checker.Report.Error(row, "Price", "a price above 0, or the PaymentMethod Free");
        if (row["PaymentMethod"] == "Cash")
            checker.Report.Error(row, "PaymentMethod", "another payment: the shop does not list products for real money");
    }

    /// <summary>Finds limits that the game would ignore, so that players could buy the product for ever or without a limit.</summary>
    private static void Limits(Row row, Checker checker)
    {
        if (row["IsPeriodicSell"] != "1" && (row["SellStartDate"], row["SellEndDate"]) != (Calendars.Always, Calendars.Never))
            checker.Report.Error(row, "IsPeriodicSell", "1, since the product is only sold between two dates");
        if (row["BuyLimitType"] != "None" && row.Int("BuyLimitCount") == 0)
            checker.Report.Error(row, "BuyLimitCount", "a number above 0, or the BuyLimitType None");
    }

    private static void Offer(Row row, Checker checker)
    {
        if (row["OutbreakType"] == "None") return;
        var table = row["OutbreakType"] == "ClearFirstNormalStage" ? "BattleScene" : "Character";
        if (!checker.Use(table, "Id", row["OutbreakId"])) checker.Report.Error(row, "OutbreakId", $"the id of a row in {table}");
        if (row.Int("OutbreakEndHour") <= 0) checker.Report.Error(row, "OutbreakEndHour", "the hours this offer lasts");
    }

    private static void Icon(Row row, Checker checker)
    {
        if (row["ApplyIcon"] == "1" && !checker.Assets.HasSprite(row["IconAtlas"], row["Icon"]))
            checker.Report.Error(row, "Icon", $"a sprite of the atlas {row["IconAtlas"]}");
    }

    /// <summary>Checks the first product for each type of summon ticket, which the summon window offers. It must be one ticket for gems.</summary>
    private static void Tickets(TableFile table, Checker checker)
    {
        foreach (var ticket in new[] { ItemType.CharacterSummonTicket, ItemType.CharacterSummonPickupTicket, ItemType.PetSummonTicket,
            ItemType.PetSummonPickupTicket, ItemType.CharacterCustomSummonTicket, ItemType.PetCustomSummonTicket })
        {
            var item = checker["ItemData"].Find("ItemType", ticket.ToString()).FirstOrDefault()?["Id"];
            if (table.Find("RewardType/RewardId/PackageId", $"Item/{item}/0").FirstOrDefault() is not { } first)
                checker.Report.Error(table.Path, 1, $"RewardId: no product sells {ticket}, expected one for gems");
            else if (first["PaymentMethod"] != "Gem" || first["RewardCount"] != "1")
                checker.Report.Error(first, "PaymentMethod", $"Gem for one {ticket}: the first product of a ticket sells it singly");
        }
    }

    private static void Tabs(TableFile table, Checker checker)
    {
        foreach (var tab in Enum.GetValues<ShopDisplayCategory>()
            .Where(tab => tab is not (ShopDisplayCategory.None or ShopDisplayCategory.Daily or ShopDisplayCategory.OutBreak)))
        {
            TableRules.Expect(table, "DisplayCategory", tab.ToString(), checker);
            if (tab is not (ShopDisplayCategory.Event or ShopDisplayCategory.Alchemist) && !checker.HasText(tab.ToString()))
                checker.Report.Error(checker["TextData"].Path, 1, $"Key: no text {tab}, expected the name of this shop tab");
        }
    }
}
