/*
 * Changes the heroes in the player's roster. The handlers get the hero through Find or FindOwned,
 * check the request, take the price, and then change the hero in place, so the returned object is
 * the stored one. Find accepts any hero in the roster, while FindOwned also requires it to be
 * open; only Promote uses Find directly, because it is what opens a hero. A failed check throws
 * Refusal.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles the levels, promotions, skins and stories of heroes.</summary>
internal static class HeroPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<LevelUpCharacterRequest, LevelUpCharacterResponse>("/character/levelup", LevelUp);
        routes.Add<PromotionCharacterRequest, PromotionCharacterResponse>("/character/promotion", Promote);
        routes.Add<ResetCharacterExpRequest, ResetCharacterExpResponse>("/character/resetCharacterExp", ResetLevel);
        routes.Add<EquipCharacterSkinRequest, EquipCharacterSkinResponse>("/character/equipSkin", WearSkin);
        routes.Add<RewardCharacterStoryRequest, RewardCharacterStoryResponse>("/character/rewardStory", RewardStory);
    }

    /// <summary>
    /// Returns the roster's own object, not a copy, so changes made by the caller are changes to
    /// the player's data.
    /// </summary>
    public static ServerCharacterData Find(Call call, int characterId) =>
        call.Player.Roster.characters.Find(one => one.characterId == characterId) ?? throw new Refusal();

    public static ServerCharacterData FindOwned(Call call, int characterId) =>
        Find(call, characterId) is { } hero && hero.IsOpen() ? hero : throw new Refusal();

    private static LevelUpCharacterResponse LevelUp(Call call, LevelUpCharacterRequest request)
    {
        var hero = FindOwned(call, request.characterId);
        // A hero without a price for the next level is refused before anything is paid.
        call.Goods.PayCharacterExp(call.Prices.Level(hero) ?? throw new Refusal());
        hero.level++;
        call.Quests.Count(QuestEventType.LevelUpCharacter);
        return new LevelUpCharacterResponse { character = hero };
    }

    /// <summary>Promotes a hero. The first promotion unlocks the hero. Missing hero cards can be replaced with master cards.</summary>
    private static PromotionCharacterResponse Promote(Call call, PromotionCharacterRequest request)
    {
        var hero = Find(call, request.characterId);
        var price = call.Prices.Promotion(hero) ?? throw new Refusal();
        // Must be computed before hero.card is lowered, because both the master cards and the
        // hero's own cards are charged from it.
        var missing = price.MissingCards(hero.card);
        call.Goods.Pay(price);
        if (missing > 0) call.Goods.PayItem(ItemType.CharacterMasterCard, missing);
        // Takes only the cards that master cards didn't replace. If the price is 30 cards and 8
        // are missing, 8 master cards are paid and 22 of the hero's own cards are removed.
        hero.card -= price.Cards - missing;
        hero.grade++;
        call.Quests.Count(QuestEventType.PromotionCharacter);
        return new PromotionCharacterResponse { character = hero };
    }

    /// <summary>Resets a hero to level 1 and refunds all the experience spent on levels.</summary>
    private static ResetCharacterExpResponse ResetLevel(Call call, ResetCharacterExpRequest request)
    {
        var hero = FindOwned(call, request.characterId);
        Refusal.Unless(hero.level > 1);
        call.Goods.PayGem(call.Prices.HeroReset);
        // Must run while hero.level still has its old value. The row of a level holds the cost of
        // reaching it, so a hero at level 4 gets back rows 2, 3 and 4; level 1 cost nothing.
        var spent = call.Data.GetCharacterExp().Where(row => row.Level > 1 && row.Level <= hero.level).Sum(row => row.Exp);
        call.Goods.Give(RewardType.CharacterExp, 0, spent);
        DispatchGoods.Count(call); // Must come first, because dispatched heroes with a lower level find less.
        hero.level = 1;
        return new ResetCharacterExpResponse { character = hero };
    }

    private static EquipCharacterSkinResponse WearSkin(Call call, EquipCharacterSkinRequest request)
    {
        var hero = FindOwned(call, request.characterId);
        // Skin 0 needs no ownership. Any other skin must be owned for this same hero.
        Refusal.Unless(request.skinId == 0
            || call.Player.Roster.skins.Exists(one => one.characterId == hero.characterId && one.skinId == request.skinId));
        hero.skinId = request.skinId;
        return new EquipCharacterSkinResponse { characterId = hero.characterId, skinId = hero.skinId };
    }

    private static RewardCharacterStoryResponse RewardStory(Call call, RewardCharacterStoryRequest request)
    {
        var hero = FindOwned(call, request.characterId);
        var row = call.Data.GetCharacterStoryInfo(hero.characterId, request.grade) ?? throw new Refusal();
        var claimed = call.Player.Roster.storyRewards;
        // A reward can be claimed at its grade or any higher one, but only once per hero and
        // grade. A hero of grade 3 can still claim the reward of grade 2.
        Refusal.Unless(hero.grade >= row.Grade && !claimed.Exists(one => one.characterId == hero.characterId && one.grade == row.Grade));
        var reward = new ServerCharacterStoryReward { characterId = hero.characterId, grade = row.Grade };
        // This entry is what makes the check above refuse a second claim.
        claimed.Add(reward);
        call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        return new RewardCharacterStoryResponse { characterStoryReward = reward };
    }
}
