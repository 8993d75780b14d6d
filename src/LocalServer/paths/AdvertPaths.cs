/*
 * Pays out advert rewards and counts them per player. Reward finds the advert's row, checks the
 * player's counter against the row's limit, raises the counter, and then either resets the
 * alchemist dungeon or gives the goods from the row.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>
/// Handles the rewards for watching adverts, which are limited per day. Adverts that unlock a shop product are handled as purchases instead.
/// </summary>
internal static class AdvertPaths
{
    public static void Add(Routes routes) =>
        routes.Add<RewardAdvertisementRequest, RewardAdvertisementResponse>("/lobby/rewardAdvertisement", Reward);

    private static RewardAdvertisementResponse Reward(Call call, RewardAdvertisementRequest request)
    {
        var row = call.Data.GetAdvertisementRewardData(request.adsId) ?? throw new Refusal();
        // A row with a product belongs to a purchase, so it is refused here before a counter is
        // created for it.
        Refusal.Unless(row.ProductId == 0);
        var adverts = call.Player.Trade.adverts;
        var advert = adverts.Find(one => one.id == row.Id);
        // The first view of an advert has no counter yet, so one is added to the player's list
        // with a count of zero.
        if (advert == null) adverts.Add(advert = new ServerAdvertisementReward { id = row.Id });
        // With a limit of 3, the counts 0, 1 and 2 pass and a fourth request is refused.
        Refusal.Unless(advert.count < row.MaxRewardCount);
        advert.count++;
        advert.rewardedTime = call.Time;
        var response = new RewardAdvertisementResponse { advertisementReward = advert };
        if (row.ECategory == AdvertisementCategory.ResetAlchemistDungeon) ResetAlchemist(call, response);
        else
        {
            call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
            response.dailyDungeon = call.Player.Modes.dailyDungeons;
        }

        return response;
    }

    /// <summary>
    /// Resets the run without taking gems or raising resetCount here, unlike the paid reset in
    /// AlchemistPaths. The response carries the state from after the reset.
    /// </summary>
    private static void ResetAlchemist(Call call, RewardAdvertisementResponse response)
    {
        Alchemy.Reset(call);
        response.alchemistDungeon = call.Player.Modes.alchemist;
        response.alchemistDungeonFormations = Alchemy.Squads(call);
        response.alchemistDungeonBuffs = call.Player.Modes.alchemistBuffs;
        response.alchemistDungeonDrawnBuffs = call.Player.Modes.alchemistOffers;
    }
}
