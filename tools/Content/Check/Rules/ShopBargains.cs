using System.Collections.Immutable;
using Karvex.Misc;

namespace Karvex.Tools.Content.Check.Rules;

/// <summary>
/// Finds offers that are too cheap. Their contents cost much more when they are bought separately, or can be exchanged for more than the price.
/// </summary>
internal sealed class ShopBargains
{
    /// <summary>The value of goods is divided by this number if they are delivered day by day.</summary>
    private const double Patience = 1.25;

    /// <summary>The largest allowed ratio between the price of an offer's contents, bought separately, and the price of the offer.</summary>
    private const double MostForPrice = 2, MostForPriceOnce = 5;

    private const string Gem = "Gem/0";

    private readonly Checker checker;

    /// <summary>Offers that players can buy every day, week or month, or without a limit.</summary>
    private readonly List<Offer> offers;

    private readonly List<Offer> onceOnly;

    private ShopBargains(TableFile shop, Checker checker)
    {
        this.checker = checker;
        var byLimit = (from row in shop.Rows
                       where row["PackageId"] == "0" && row.Int("Price") > 0
                       let parts = row["ProductCategory"] == "Package" ? shop.Find("PackageId", row["Id"]) : [row]
                       select new Offer(row, $"{row["PaymentMethod"]}/{row["PaymentId"]}", [.. parts.SelectMany(GoodsOf)]))
            .ToLookup(static offer => offer.Row["BuyLimitType"] is "Eternally" or "Period");
        (offers, onceOnly) = ([.. byLimit[false]], [.. byLimit[true]]);
    }

    public static void Check(TableFile shop, Checker checker)
    {
        var bargains = new ShopBargains(shop, checker);
        foreach (var money in bargains.offers.Select(static offer => offer.Money).Distinct()) bargains.SellOn(money);
        bargains.CompareWithSingles(bargains.offers, MostForPrice);
        bargains.CompareWithSingles(bargains.onceOnly, MostForPriceOnce);
    }

    /// <summary>Reports offers whose contents can be exchanged for more of the given currency than they cost.</summary>
    private void SellOn(string money)
    {
        foreach (var offer in offers.Where(offer => offer.Money == money))
            if (Exchange(offer, money, [money]) is var worth && worth > offer.Price)
                Expect(offer, $"{worth:0}, because players can exchange its contents for this amount");
    }

    /// <summary>Returns how much of a currency players can get for the contents of an offer, if they buy the best other offers with them.</summary>
    /// <param name="spent">
    /// The currencies that players can't spend again. Otherwise, a single offer that is too cheap would also cause errors in correct offers.
    /// </param>
    private double Exchange(Offer offer, string money, ImmutableHashSet<string> spent) => offer.Goods.Sum(good => good.Count * (
        good.Kind == money ? 1
        : spent.Contains(good.Kind) ? 0
        : offers.Where(next => next.Money == good.Kind).Max(next => (double?)(Exchange(next, money, spent.Add(good.Kind)) / next.Price)) ?? 0));

    private void CompareWithSingles(List<Offer> compared, double most)
    {
        var prices = offers.Where(static offer => offer is { Money: Gem, Goods.Count: 1 }).GroupBy(static offer => offer.Goods[0].Kind)
            .ToDictionary(static kind => kind.Key, static kind => kind.Min(static offer => offer.Price / offer.Goods[0].Count));
        foreach (var offer in compared.Where(offer => offer.Money == Gem && offer.WorthBy(prices) > most * offer.Price))
            Expect(offer, $"{offer.WorthBy(prices) / most:0}, because its contents cost {offer.WorthBy(prices):0} gems if bought separately");
    }

    private void Expect(Offer offer, string price) => checker.Report.Error(offer.Row, "Price", $"at least {price}");

    private IEnumerable<Good> GoodsOf(Row part) => Open(part["RewardType"], part["RewardId"],
        part.Int("RewardCount") * (part["ReceiveDaily"] == "1" ? ShopOffers.DaysOfDelivery / Patience : 1));

    /// <summary>Returns a reward's contents. Boxes count as their average contents, and gear as the materials that it can be broken into.</summary>
    private IEnumerable<Good> Open(string type, string id, double count) => type switch
    {
        "ShopRandomBox" => checker[type].Find("Id", id)
            .SelectMany(row => Open(row["RewardType"], row["RewardId"], count * row.Int("RewardCount") * ChanceOf(row))),
        "RuneRandomBox" => Break("Rune", "ExclusiveWeaponRune", id, count, GearScrap.OfRunes),
        "AccessoryRandomBox" => Break("Accessory", "AccessoryData", id, count, GearScrap.OfAccessories),
        _ => [new($"{type}/{id}", count)],
    };

    private IEnumerable<Good> Break(string kind, string table, string boxId, double count, Func<bool, ItemType> material) =>
        from rate in checker["RandomBoxRate"].Find("Type/Id", $"{kind}/{boxId}")
        let grade = rate[$"{kind}Grade"]
        let pieces = checker[table].Find("Grade", grade)
        select new Good($"Item/{(int)material(grade == "Legend")}", count * ChanceOf(rate) * pieces.Average(static row => row.Int("DisassembleMaterialCount")));

    private static double ChanceOf(Row row) => row.Int("Rate") / 10000d;

    private sealed record Good(string Kind, double Count);

    private sealed record Offer(Row Row, string Money, List<Good> Goods)
    {
        public double Price => Row.Int("Price");

        public double WorthBy(Dictionary<string, double> worth) => Goods.Sum(good => good.Count * worth.GetValueOrDefault(good.Kind));
    }
}
