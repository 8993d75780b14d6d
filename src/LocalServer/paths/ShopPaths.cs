/*
 * Serves the shop: its current state, purchases, rewards for cleared stages and special offers
 * that an event in the game unlocks. All handlers work on call.Player.Trade, where buyCounts links
 * them: purchases are counted there, and RewardChapter looks there for the pass that entitles a
 * player to stage rewards. A special offer is first registered by RegisterOutbreak, which checks
 * its condition, and is then listed by GetOutbreaks.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class ShopPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetShopRequest, GetShopResponse>("/shop/getShop", GetShop);
        routes.Add<BuyShopProductRequest, BuyShopProductResponse>("/shop/buyProduct", Buy);
        routes.Add<RewardShopChapterClearRequest, RewardShopChapterClearResponse>("/shop/rewardShopChapterClear", RewardChapter);
        routes.Add<RegisterShopOutbreakRequest, RegisterShopOutbreakResponse>("/shop/registerShopOutbreak", RegisterOutbreak, isInBattle: true);
        routes.Add<GetShopOutbreakProductRequest, GetShopOutbreakProductResponse>("/shop/getShopOutbreakProduct", GetOutbreaks);
    }

    private static GetShopResponse GetShop(Call call, GetShopRequest request) => new()
    {
        shopBuyCounts = call.Player.Trade.buyCounts,
        shopDailyProducts = call.Player.Trade.dailyProducts,
        shopChapterClearRewards = call.Player.Trade.chapterRewards,
    };

    private static BuyShopProductResponse Buy(Call call, BuyShopProductRequest request)
    {
        var purchase = new Purchase(call, request.productId, request.buyCount);
        // The initializers run from top to bottom, so Make completes the purchase before the daily
        // product and the account are read. Moving it down could put values from before the
        // purchase into the reply.
        return new BuyShopProductResponse
        {
            shopBuyCount = purchase.Make(),
            changedDailyProduct = purchase.DailyProduct,
            account = call.Player.Account,
            productId = request.productId,
            buyCount = request.buyCount,
        };
    }

    /// <summary>Gives the reward for a cleared stage to players who have bought the pass for its difficulty.</summary>
    private static RewardShopChapterClearResponse RewardChapter(Call call, RewardShopChapterClearRequest request)
    {
        var (difficulty, trade) = ((WorldDifficulty)request.worldDifficulty, call.Player.Trade);
        var row = call.Data.GetShopChapterClearReward(difficulty).Find(one => one.SceneId == request.sceneId) ?? throw new Refusal();
        // Looks for a bought product that is a stage pass for exactly this difficulty: its
        // RewardId is compared with the requested number, so a pass with RewardId 1 doesn't open
        // the rewards of difficulty 2. Bought products that are no longer in the shop data fail
        // the pattern and are passed over.
        Refusal.Unless(trade.buyCounts.Exists(bought => bought.buyCount > 0
            && call.Data.GetShopData(bought.productId) is { ERewardType: RewardType.ShopClearChapter } pass
            && pass.RewardId == request.worldDifficulty));
        Refusal.Unless(Stages.IsCleared(call, StageBattleMode.NormalMode, Stages.Find(call, row.SceneId), difficulty));
        // A reward is identified by difficulty and scene together. The same scene can therefore be
        // rewarded once for each difficulty.
        Refusal.If(trade.chapterRewards.Exists(one => (one.worldDifficulty, one.sceneId) == (request.worldDifficulty, row.SceneId)));
        var reward = new ServerShopChapterClearReward
        {
            accountId = call.Player.Id, worldDifficulty = request.worldDifficulty, sceneId = row.SceneId,
        };
        // This entry is what the check above finds on a repeated request, so the reward must not
        // be given without adding it.
        trade.chapterRewards.Add(reward);
        call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        return new RewardShopChapterClearResponse { shopChapterClearReward = reward };
    }

    private static RegisterShopOutbreakResponse RegisterOutbreak(Call call, RegisterShopOutbreakRequest request)
    {
        var offers = call.Player.Trade.outbreakProducts;
        var offer = offers.Find(one => one.productId == request.productId);
        // An offer that is already registered is returned unchanged, so repeating the request
        // doesn't restart its outbreakTime or check the condition again.
        if (offer == null)
        {
            // An unknown product, one with a PackageId other than 0, and one whose condition isn't
            // met are all refused before anything is added.
            Refusal.Unless(call.Data.GetShopData(request.productId) is { PackageId: 0 } product && HasHappened(call, product));
            offers.Add(offer = new ServerShopOutbreakProduct { productId = request.productId, outbreakTime = call.Time });
        }

        return new RegisterShopOutbreakResponse { productId = request.productId, shopOutbreakProduct = offer };
    }

    /// <summary>Whether the player has met the condition for a special offer.</summary>
    private static bool HasHappened(Call call, ClientShopData offer)
    {
        // OutbreakId is a hero's id for the promotion offers, but a stage's id for
        // ClearFirstNormalStage, which ignores the grade. A hero the player doesn't have counts as
        // grade 0 and meets no promotion condition. Grade 12 meets the first two, but not the one
        // that needs 17.
        var grade = call.Player.Roster.characters.Find(hero => hero.characterId == offer.OutbreakId)?.grade ?? 0;
        return offer.EOutBreakType switch
        {
            ShopOutbreakType.FirstPromotion => grade >= 1,
            ShopOutbreakType.ElevenPromotion => grade >= 11,
            ShopOutbreakType.SeventeenPromotion => grade >= 17,
            // The stage can be cleared in any mode.
            ShopOutbreakType.ClearFirstNormalStage => Enum.GetValues<StageBattleMode>()
                .Any(mode => Stages.IsCleared(call, mode, Stages.Find(call, offer.OutbreakId), WorldDifficulty.Normal)),
            _ => false,
        };
    }

    private static GetShopOutbreakProductResponse GetOutbreaks(Call call, GetShopOutbreakProductRequest request) => new()
    {
        shopOutbreakProducts = call.Player.Trade.outbreakProducts,
        shopBuyCounts = call.Player.Trade.buyCounts,
    };
}
