using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Bench;

/// <summary>Simulates how a player spends gems and other currencies, and then summon tickets.</summary>
internal sealed class Market(Home home, bool isThrifty)
{
    /// <summary>The number of gems that are kept for new offers.</summary>
    private const int GemReserve = 500;

    /// <summary>The minimum amounts of gold and master cards that the player must own to exchange some for gems.</summary>
    private const int PlentyOfGold = 500_000, PlentyOfCards = 50;

    private const int FreeGems = 201, GemsForAdvert = 202, GemsForGold = 203, GemsForCards = 204, FreeGold = 301;
    private const int BeginnersPack = 1001, WeaponPack = 1202, ArtifactPack = 1203, ChapterPass = 1500, SeasonPass = 2201;
    private const int Provisions = 302, ManyProvisions = 303, Ribbons = 307, Brooms = 308;
    private const int GemPot = 1401, LetterBox = 1402;
    private const int PickupTicket = 108, BestPickupPack = 1002, StageTreasure = 2202;
    private static readonly int[] offers = [2301, 2302, 2303, 2304, 2305], packs = [BestPickupPack, ArtifactPack, WeaponPack];

    /// <summary>The products that the player buys with each currency, and the minimum balance at which the player buys them.</summary>
    private static readonly (ItemType Coin, int Least, int Product)[] exchanges =
    [
        (ItemType.PvPCoin, 150, 1602), (ItemType.PvPCoin, 100, 1601), (ItemType.RuneDisassembleMaterial, 120, 1902),
        (ItemType.LegendRuneDisassembleMaterial, 50, 1903), (ItemType.AdvancedAlchemistMaterial, 40, 2103),
        (ItemType.AlchemistMaterial, 90, 2102), (ItemType.EventItem, 25, 2002), (ItemType.EventItem, 30, 2001),
        (ItemType.GuildCoin, 2500, 1803), (ItemType.GuildCoin, 120, 1802), (ItemType.GuildCoin, 80, 1801),
        // The last two currencies are also needed for artifacts, so only spend them here if the player has plenty.
        (ItemType.GuildCoin, 150, 1804), (ItemType.ArtifactEnhanceMaterial, 200, 313), (ItemType.ArtifactDrawMaterial, 200, 314),
    ];

    private readonly HashSet<int> owned = [];

    /// <param name="front">The difficulty of the next stage that the player has to win.</param>
    public void Spend(int front)
    {
        foreach (var product in new[] { FreeGems, FreeGold, GemsForAdvert, GemsForAdvert, GemsForAdvert }) Buy(product);
        foreach (var (coin, least, product) in exchanges)
            while (home.Count(coin) >= least && Buy(product)) { }
        while (home.Count(ItemType.StageTreasure) is > 0 and var boxes && Buy(StageTreasure, Math.Min(10, boxes))) { }
        SpendGems(front);
        Summon();
    }

    private void SpendGems(int front)
    {
        if (isThrifty) SpendFirst();
        foreach (var offer in offers)
            if (!owned.Contains(offer) && home.Try("/shop/registerShopOutbreak", new RegisterShopOutbreakRequest { productId = offer }))
                BuyOnce(offer);
        BuyOnce(BeginnersPack);
        BuyOnce(ChapterPass + front);
        BuyOnce(SeasonPass);
        foreach (var pack in packs)
            if (home.Account.gem >= GemReserve + Home.Data.GetShopData(pack)!.Price) Buy(pack);
        while (home.Account.gem >= 2 * GemReserve && Buy(PickupTicket, 10)) { }
    }

    private void SpendFirst()
    {
        while (home.Account.gold >= PlentyOfGold && Buy(GemsForGold)) { }
        while (home.Count(ItemType.CharacterMasterCard) >= PlentyOfCards && Buy(GemsForCards)) { }
        foreach (var product in new[] { GemPot, LetterBox }) Buy(product);
        while (Buy(Brooms)) { }
        while (home.Count(ItemType.CharacterPromotionMaterial) < MissingRibbons() && Buy(Ribbons)) { }
    }

    /// <summary>Returns how many ribbons the squad needs to promote all heroes who have enough cards for the next grade.</summary>
    private int MissingRibbons() => home.Squad.Sum(static hero =>
        Home.Data.GetCharacterPromotion(hero.grade + 1) is { } next && hero.card >= next.Exp ? next.MaterialItemCount : 0);

    /// <summary>
    /// Buys entrance points for a thrifty player who has sweep tickets, because sweeping costs both. Returns whether any were bought.
    /// </summary>
    public bool BuyProvisions() => isThrifty && home.Count(ItemType.SweepTicket) > 0 && (Buy(ManyProvisions) || Buy(Provisions));

    private void BuyOnce(int product)
    {
        if (!owned.Contains(product) && Buy(product)) owned.Add(product);
    }

    private bool Buy(int product, int count = 1) => home.Try("/shop/buyProduct", new BuyShopProductRequest { productId = product, buyCount = count });

    private void Summon()
    {
        Draw(ItemType.CharacterSummonTicket, CommonDrawType.Character, 0);
        Draw(ItemType.PetSummonTicket, CommonDrawType.Pet, 0);
        var draws = home.Ask<GetDrawInfoResponse>("/lobby/draw/get", new GetDrawInfoRequest());
        foreach (var pickup in draws.pickupRotation.FindAll(static one => !one.isCustom))
        {
            var type = (CommonDrawType)pickup.drawType;
            Draw(type == CommonDrawType.Character ? ItemType.CharacterSummonPickupTicket : ItemType.PetSummonPickupTicket, type, pickup.id);
            home.Try("/lobby/draw/rewardSummonMileage", new RewardSummonMileageRequest { drawType = pickup.drawType, pickupId = pickup.id });
        }
    }

    private void Draw(ItemType ticket, CommonDrawType type, int pickup)
    {
        while (home.Count(ticket) is > 0 and var tickets && DrawOnce(tickets >= 10 ? 10 : 1)) { }

        bool DrawOnce(int count) => type == CommonDrawType.Character
            ? home.Try("/lobby/draw/character", new DrawCharacterRequest { drawType = (int)type, drawCountType = count, pickupId = pickup })
            : home.Try("/lobby/draw/Pet", new DrawPetRequest { drawType = (int)type, drawCountType = count, pickupId = pickup });
    }
}
