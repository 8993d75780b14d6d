/*
 * Declares the consistency rules for the shop, its random boxes, summon odds and advertisement
 * rewards. Most rules concern ShopData, where one table holds single products, packages and the
 * parts of packages. IsPart tells the parts apart, and many rules skip them because players see
 * only the package. Rules for a single row come first in the chain, followed by those for the
 * whole table: Tickets, Tabs and the price comparison of ShopBargains. Both Tickets and
 * ShopBargains select products by PackageId 0, which Part enforces for each row that is not a
 * part.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Check.Rules;

/// <summary>
/// The methods for single rows are independent of each other and report through the Checker, so a
/// row with several mistakes gets several errors.
/// </summary>
internal static class ShopRules
{
    /// <summary>The number of parts for which the card of a package has enough space.</summary>
    private const int MostParts = 5;

    /// <summary>
    /// Sum groups the rates by the columns in its last argument. In ShopRandomBox, the rows with
    /// the same Id must add up to 10000, which stands for 100 percent.
    /// </summary>
    public static readonly TableRules[] All =
    [
        new TableRules<ClientShopData>("ShopData").Key("Id").Texts("NameKey", "DescKey").Names<ShopDisplayCategory>("ShopCategory").Reward()
            .Sprites("@PackageBgAtlas", "PackageBg").Rule(Tab).Rule(Part).Rule(Package).Rule(Payment).Rule(Limits).Rule(Offer).Rule(Icon)
            .Period("SellStartDate", "SellEndDate").Whole(Tickets).Whole(Tabs).Whole(ShopBargains.Check),
        new TableRules<ClientShopRandomBox>("ShopRandomBox").Reward().Sum("Rate", 10000, "Id").Rule((row, checker) =>
        {
            // ShopData refers to a box by its type and id together, because the same number can
            // also be the id of another kind of reward.
            if (!checker.Use("ShopData", "RewardType/RewardId", $"ShopRandomBox/{row["Id"]}"))
                checker.Report.Error(row, "Id", "a box that ShopData sells");
        }),
        new TableRules<ClientShopClearChapterReward>("ShopClearChapterReward").Key("WorldDifficulty/SceneId").Row("BattleScene", "SceneId").Reward(),
        new TableRules<ClientRandomBoxRate>("RandomBoxRate").Key("Type/Id/RuneGrade/AccessoryGrade").Positive("Rate").Sum("Rate", 10000, "Type/Id"),
        new TableRules<ClientDrawCountRate>("DrawCountRate").Key("DrawType/Count").Sum("Rate", 10000, "DrawType").Rule((row, checker) =>
        {
            // DrawInfo gives the range of ordinary counts for this DrawType. The list can be
            // empty, which is tested below before its first row is used.
            var info = checker["DrawInfo"].Find("Category", row["DrawType"]);
            // The special count is exempt from the range. If DrawInfo allowed 1 to 10 and the
            // special count were 30, then 1 to 10 and 30 would pass, but 11 would be reported. If
            // the key is missing, Config returns null, so the row is checked against the range
            // like any other.
            if (row["Count"] == Config("MaxSpecialSummonCount"))
            {
                // The rate must be the same as in GameConfig, because the window with the odds of a summon shows both values.
                if (row["Rate"] != Config("SpecialSummonRate"))
                    checker.Report.Error(row, "Rate", $"{Config("SpecialSummonRate")}, the SpecialSummonRate of GameConfig");
            }
            else if (info.Count == 0 || row.Int("Count") < info[0].Int("MinCount") || row.Int("Count") > info[0].Int("MaxCount"))
                checker.Report.Error(row, "Count", "a number of cards inside the range of DrawInfo, or that of a special summon");

            // Values are compared as text, so the two tables must also write a rate in the same
            // way.
            string? Config(string key) => checker["GameConfig"].Find("Key", key).FirstOrDefault()?["Value"];
        }),
        new TableRules<ClientDrawInfo>("DrawInfo").Key("Category").Every<CommonDrawType>("Category"),
        new TableRules<ClientAdvertisementReward>("AdvertisementReward").Key("Id").Rows("ShopData", "ProductId").Reward()
            .Positive("MaxRewardCount").Every<AdvertisementCategory>("Category"),
    ];

    /// <summary>Returns the tabs on which players can see the product. On other tabs, its card would have no name or picture.</summary>
    private static ShopDisplayCategory[] TabsFor(Row product) => (product["ProductCategory"], product["RewardType"]) switch
    {
        ("Package", _) => [ShopDisplayCategory.Recommendation, ShopDisplayCategory.PickupPackage, ShopDisplayCategory.NormalPackage,
            ShopDisplayCategory.DailyReceive, ShopDisplayCategory.OutBreak],
        (_, "CharacterSkin") => [ShopDisplayCategory.CharacterSkin],
        (_, "ShopClearChapter") => [ShopDisplayCategory.ClearChapter],
        _ => [ShopDisplayCategory.Gem, ShopDisplayCategory.Goods, ShopDisplayCategory.PvP, ShopDisplayCategory.FriendshipPoint,
            ShopDisplayCategory.Guild, ShopDisplayCategory.RuneDisassembleMaterial, ShopDisplayCategory.Event, ShopDisplayCategory.Alchemist,
            ShopDisplayCategory.None],
    };

    /// <summary>
    /// Checks that a product is on a tab whose cards can show it. Parts are skipped because they
    /// have no card of their own.
    /// </summary>
    private static void Tab(Row row, Checker checker)
    {
        // For a package, TabsFor looks at the category before the reward, so its RewardType can't
        // move it to the tab for outfits.
        if (!IsPart(row) && !TabsFor(row).Any(tab => tab.ToString() == row["DisplayCategory"]))
            checker.Report.Error(row, "DisplayCategory", $"one of {string.Join(", ", TabsFor(row))}, which can show this product");
    }

    /// <summary>
    /// Only ProductCategory decides this, not PackageId. Part then makes sure that both columns
    /// agree.
    /// </summary>
    private static bool IsPart(Row row) => row["ProductCategory"] == "PackageComponent";

    /// <summary>
    /// Checks that a part belongs to the package above it, and that other rows belong to no
    /// package.
    /// </summary>
    private static void Part(Row row, Checker checker)
    {
        if (!IsPart(row))
        {
            // Other code finds the products for sale by PackageId 0, and the contents of a package
            // by its id. A product with a leftover PackageId would be missing from the first group
            // and would be added to the second.
            if (row["PackageId"] != "0") checker.Report.Error(row, "PackageId", "0, or the ProductCategory PackageComponent");
            return;
        }

        // Without this rule, a copied part with its old PackageId would change the old package.
        var above = row.Table.Rows.TakeWhile(other => other != row).LastOrDefault(static other => !IsPart(other));
        // The last row above that isn't a part must be the package. Below package 500, parts with
        // PackageId 500 pass, but one copied with 400 is reported. A part at the top of the table
        // has no such row, so above is null and it is reported too.
        if (above?["ProductCategory"] != "Package" || above["Id"] != row["PackageId"])
            checker.Report.Error(row, "PackageId", "the id of the package that contains this part, whose row is above its parts");
        // Limits skips parts, so their dates have to be checked here.
        if (HasDates(row)) checker.Report.Error(row, "SellStartDate", $"{Calendars.Always}, because only the dates of the package count");
        if (row["RewardType"] == "CharacterSkin")
            checker.Report.Error(row, "RewardType", "another reward, because a package doesn't show which outfit it contains");
    }

    /// <summary>
    /// Checks the texts of a package, the number of its parts and whether its tab fits the way they
    /// are delivered.
    /// </summary>
    private static void Package(Row row, Checker checker)
    {
        if (row["ProductCategory"] != "Package") return;
        // Packages need both keys filled in, whereas other products may leave them empty as far as
        // this rule is concerned.
        foreach (var text in new[] { "NameKey", "DescKey" })
            if (row[text].Length == 0) checker.Report.Error(row, text, "the key of a text");
        // Parts are found in the whole table by PackageId, so those in the wrong place are counted
        // here and reported by Part.
        var parts = checker["ShopData"].Find("PackageId", row["Id"]);
        if (parts.Count is 0 or > MostParts)
            checker.Report.Error(row, "Id", $"1 to {MostParts} parts that contain this id in PackageId, not {parts.Count}");
        var daily = parts.Count(static part => part["ReceiveDaily"] == "1");
        // The tab DailyReceive needs exactly two parts, one of them daily. All other tabs allow no
        // daily part. A package of three parts with one daily part is therefore reported on any
        // tab, and changing the tab alone can't correct it.
        if (row["DisplayCategory"] == "DailyReceive" ? (daily, parts.Count) != (1, 2) : daily > 0)
            checker.Report.Error(row, "DisplayCategory", "DailyReceive if one part is received at once and the other one daily, or else another tab");
    }

    private static void Payment(Row row, Checker checker)
    {
        // PaymentId has a different meaning for each method, and null means that it is correct. An
        // advertisement must refer back to this product, so a copied product that keeps the old
        // PaymentId is reported.
        var expected = row["PaymentMethod"] switch
        {
            "Item" => checker.Use("ItemData", "Id", row["PaymentId"]) ? null : "the id of a row in ItemData",
            "Advertisement" => checker.Use("AdvertisementReward", "Id/ProductId", $"{row["PaymentId"]}/{row["Id"]}")
                ? null : $"the id of a row in AdvertisementReward with ProductId {row["Id"]}",
            _ => row["PaymentId"] == "0" ? null : "0, or the PaymentMethod Item",
        };
        if (expected != null) checker.Report.Error(row, "PaymentId", expected);
        // The two conditions must be equal: Free and Advertisement need the price 0, and other
        // methods must not have it. The comparison finds both a free product with a price and a
        // paid one without.
        if ((row["PaymentMethod"] is "Free" or "Advertisement") != (row.Int("Price") == 0))
            checker.Report.Error(row, "Price", "a price above 0, or 0 and the PaymentMethod Free");
        if (row["PaymentMethod"] is "Cash" or "SeasonPassPoint")
            checker.Report.Error(row, "PaymentMethod", "another payment, because the server refuses this one");
    }

    /// <summary>Finds limits that the game would ignore, so that players could buy the product for ever or without a limit.</summary>
    private static void Limits(Row row, Checker checker)
    {
        // The limits and dates of the package apply to its parts, so these columns are not
        // compared for them.
        if (IsPart(row)) return;
        // Both directions are mistakes: dates without the flag would have no effect, and the flag
        // without dates would announce a period that has none.
        if (HasDates(row) != (row["IsPeriodicSell"] == "1"))
            checker.Report.Error(row, "IsPeriodicSell", HasDates(row) ? "1, since the product has dates" : "0, or the dates of the sale");
        // None goes with 0 and nothing else does. Weekly with 0 is reported, and so is None with
        // 3.
        if ((row["BuyLimitType"] == "None") != (row.Int("BuyLimitCount") == 0))
            checker.Report.Error(row, "BuyLimitCount", "0 with the BuyLimitType None, and a number above 0 with all others");
        if (row["RewardType"] == "CharacterSkin" && (row["BuyLimitType"], row["BuyLimitCount"]) != ("Eternally", "1"))
            checker.Report.Error(row, "BuyLimitType", "Eternally with BuyLimitCount 1, because players would pay again for an outfit that they own");
        // The row is in the table itself, so the search finds at least one row and the index 0 is
        // valid. The first product with an outfit passes, and later ones are reported with its
        // line.
        if (row["RewardType"] == "CharacterSkin"
            && row.Table.Find("RewardType/RewardId/RewardId2", $"CharacterSkin/{row["RewardId"]}/{row["RewardId2"]}")[0] is var first && first != row)
            checker.Report.Error(row, "RewardId", $"another outfit than in line {first.Line}, because players could buy the same outfit twice");
        // The key ends with 0 so that the id of a part isn't accepted, since players can't buy a
        // part by itself.
        if (row["OpenConditionProductId"] != "0" && !checker.Use("ShopData", "Id/PackageId", $"{row["OpenConditionProductId"]}/0"))
            checker.Report.Error(row, "OpenConditionProductId", "0, or the id of the package or single product that players must buy first");
    }

    /// <summary>
    /// One changed date is enough, so a sale with only a start or only an end also counts as having
    /// dates.
    /// </summary>
    private static bool HasDates(Row row) => (row["SellStartDate"], row["SellEndDate"]) != (Calendars.Always, Calendars.Never);

    /// <summary>Checks a special offer, which appears when the player clears a stage or promotes a hero.</summary>
    private static void Offer(Row row, Checker checker)
    {
        // OutBreak and an OutbreakType must occur together. Parts don't count as offers, so their
        // OutbreakType must be None even inside a special offer.
        var isOffer = row["DisplayCategory"] == "OutBreak" && !IsPart(row);
        if (isOffer != (row["OutbreakType"] != "None"))
            checker.Report.Error(row, "OutbreakType", isOffer ? "the event that triggers this offer" : "None, or the DisplayCategory OutBreak");
        // The columns checked below have a meaning only for offers.
        if (!isOffer) return;
        // The event decides which table OutbreakId refers to: a stage for ClearFirstNormalStage,
        // and a character for each other type.
        var table = row["OutbreakType"] == "ClearFirstNormalStage" ? "BattleScene" : "Character";
        if (!checker.Use(table, "Id", row["OutbreakId"])) checker.Report.Error(row, "OutbreakId", $"the id of a row in {table}");
        // As the row finds at least itself, the index 0 is valid. Two offers with the same id pass
        // if their events differ.
        if (row.Table.Find("OutbreakType/OutbreakId", $"{row["OutbreakType"]}/{row["OutbreakId"]}")[0] is var first && first != row)
            checker.Report.Error(row, "OutbreakId", $"another id than in line {first.Line}, because players only get the first offer for an event");
        if (row.Int("OutbreakEndHour") <= 0) checker.Report.Error(row, "OutbreakEndHour", "the hours this offer lasts");
        if (row["IsPeriodicSell"] == "1") checker.Report.Error(row, "IsPeriodicSell", "0, because only OutbreakEndHour limits this offer");
    }

    private static void Icon(Row row, Checker checker)
    {
        // A package needs its icon whatever ApplyIcon says. Other products are checked only if
        // they turn the icon on.
        if ((row["ApplyIcon"] == "1" || row["ProductCategory"] == "Package") && !checker.Assets.HasSprite(row["IconAtlas"], row["Icon"]))
            checker.Report.Error(row, "Icon", $"a sprite of the atlas {row["IconAtlas"]}");
    }

    /// <summary>Checks the first product that sells each type of summon ticket for gems, which the summon window always offers.</summary>
    private static void Tickets(TableFile table, Checker checker)
    {
        // A new type of ticket that the summon window offers has to be added to this list, or
        // nothing checks its product.
        foreach (var ticket in new[] { ItemType.CharacterSummonTicket, ItemType.CharacterSummonPickupTicket, ItemType.PetSummonTicket,
            ItemType.PetSummonPickupTicket, ItemType.CharacterCustomSummonTicket, ItemType.PetCustomSummonTicket })
        {
            // Products refer to the id of an item rather than to its type, so the ticket is first
            // looked up in ItemData.
            var item = checker["ItemData"].Find("ItemType", ticket.ToString()).FirstOrDefault()?["Id"];
            // Only the first match is checked, so the order of rows matters. If a product with ten
            // tickets stands above the one with a single ticket, it is reported although the
            // correct product exists. PackageId 0 leaves out tickets inside packages.
            if (table.Find("RewardType/RewardId/PackageId/PaymentMethod", $"Item/{item}/0/Gem").FirstOrDefault() is not { } first)
                checker.Report.Error(table.Path, 1, $"RewardId: no product sells {ticket}, expected one for gems");
            else if ((first["RewardCount"], first["BuyLimitType"], first["IsPeriodicSell"]) != ("1", "None", "0"))
                checker.Report.Error(first, "Id", $"one {ticket} without a limit or dates, which the summon window offers. Move others down");
        }
    }

    /// <summary>
    /// Checks that the tabs of the shop have at least one product and a name.
    /// </summary>
    private static void Tabs(TableFile table, Checker checker)
    {
        // The tabs come from the enum, so a new member needs a product and a text at once, unless
        // it is excluded here.
        foreach (var tab in Enum.GetValues<ShopDisplayCategory>()
            .Where(tab => tab is not (ShopDisplayCategory.None or ShopDisplayCategory.Daily or ShopDisplayCategory.OutBreak)))
        {
            TableRules.Expect(table, "DisplayCategory", tab.ToString(), checker);
            // The name of the enum member is the key of the text, so renaming a member also
            // requires a new key in TextData.
            if (tab is not (ShopDisplayCategory.Event or ShopDisplayCategory.Alchemist) && !checker.HasText(tab.ToString()))
                checker.Report.Error(checker["TextData"].Path, 1, $"Key: no text {tab}, expected the name of this shop tab");
        }
    }
}
