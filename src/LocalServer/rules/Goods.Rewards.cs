using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Methods that give rewards. Tables describe a reward by type, id and count.</summary>
internal sealed partial class Goods
{
    public void Give(IReadOnlyList<RewardType> types, IReadOnlyList<int> ids, IReadOnlyList<int> counts)
    {
        for (var i = 0; i < types.Count; i++) Give(types[i], ids[i], counts[i]);
    }

    /// <param name="secondId">For a skin, the id of the skin. In this case, <paramref name="id"/> is the id of the hero.</param>
    public void Give(RewardType type, int id, int count, int secondId = 0)
    {
        if (count <= 0) return;
        if (DungeonOf(type) is var dungeon and not DailyDungeonType.None)
        {
            // Don't list the attempts as a change, because the list has no field for them. The response contains the new number of attempts instead.
            DailyEntries.Of(Player, dungeon).entranceCount += count;
            return;
        }

        if (type == RewardType.PetCard)
        {
            // Don't list the pet cards as a change, because the list has no field for them. The client adds them when the player claims the mail.
            AddPetCards(id, count);
            return;
        }

        Current.received = true;
        switch (type)
        {
            case RewardType.Gold:
                Account.gold = Counts.Sum(Account.gold, count);
                Current.gold.Add(count);
                break;
            case RewardType.Gem:
                Account.gem = Counts.Sum(Account.gem, count);
                Current.gem.Add(count);
                break;
            case RewardType.PaidGem:
                Account.paidGem = Counts.Sum(Account.paidGem, count);
                Current.paidGem.Add(count);
                break;
            case RewardType.EntrancePoint:
                Account.entrancePoint = Counts.Sum(Account.entrancePoint, count);
                Current.entrancePoint.Add(count);
                break;
            case RewardType.FriendshipPoint:
                Account.friendshipPoint = Counts.Sum(Account.friendshipPoint, count);
                Current.friendshipPoint.Add(count);
                break;
            case RewardType.CharacterExp:
                Account.characterExp = Counts.Sum(Account.characterExp, count);
                Current.characterExp += count;
                break;
            case RewardType.AccountExp: GiveAccountExp(count); break;
            case RewardType.Item: AddItem(id, count); break;
            case RewardType.CharacterCard: GiveCards(id, count); break;
            case RewardType.CharacterSkin: GiveSkin(id, secondId); break;
            case RewardType.SeasonPassPoint: GivePassPoints(count); break;
            case RewardType.SeasonPassPremium: OpenPremiumPass(id); break;
            case RewardType.ShopClearChapter: Current.shopClearChapter = true; break;
            case RewardType.RemoveAdvertisement: Current.skipAd = 1; break;
            case RewardType.ShopRandomBox: OpenShopBoxes(id, count); break;
            default: GiveGear(type, id, count); break;
        }
    }

    /// <summary>Gives account experience, and the rewards for each new account level.</summary>
    private void GiveAccountExp(int count)
    {
        var before = call.Data.GetAccountLevel(Account.exp);
        Account.exp = Counts.Sum(Account.exp, count);
        Current.accountExp += count;
        var after = call.Data.GetAccountLevel(Account.exp);
        if (after == before) return;
        // Give these rewards with a reason of their own, because the client shows them in a separate window.
        GiveFor(ChangeHavingReasonType.AccountLevelUpReward, 0, () =>
        {
            foreach (var row in call.Data.GetAccountExpData())
                if (row.Level > before && row.Level <= after) Give(row.RewardTypes, row.RewardIds, row.RewardCounts);
        });
    }

    /// <summary>
    /// Gives cards of a hero. The client ignores cards of heroes without a record. <see cref="Players.Records"/> therefore creates records for
    /// heroes whose cards are rewards, for example in the shop.
    /// </summary>
    private void GiveCards(int characterId, int count)
    {
        var hero = HeroOf(characterId);
        hero.card = Counts.Sum(hero.card, count);
        // Add the cards to the hero's existing entry, because the reward window shows each entry separately.
        if (Current.characterCards.Find(one => one.characterId == characterId) is { } cards) cards.card = Counts.Sum(cards.card, count);
        else Current.characterCards.Add(new ChangeHavingCharacterCard { characterId = characterId, card = count });
    }

    /// <summary>Returns the player's record of a hero, and creates it if it is missing.</summary>
    public ServerCharacterData HeroOf(int characterId)
    {
        var heroes = Player.Roster.characters;
        var hero = heroes.Find(one => one.characterId == characterId);
        if (hero == null) heroes.Add(hero = new ServerCharacterData { characterId = characterId, level = 1 });
        return hero;
    }

    public ServerPetData AddPetCards(int did, int count)
    {
        var pet = Player.Roster.pets.Find(one => one.did == did);
        if (pet == null) Player.Roster.pets.Add(pet = new ServerPetData { did = did });
        pet.card = Counts.Sum(pet.card, count);
        return pet;
    }

    private void GiveSkin(int characterId, int skinId)
    {
        var skin = new ServerCharacterSkin { characterId = characterId, skinId = skinId };
        if (!Player.Roster.skins.Exists(one => one.characterId == characterId && one.skinId == skinId)) Player.Roster.skins.Add(skin);
        Current.characterSkins.Add(skin);
    }

    private void OpenShopBoxes(int boxId, int count)
    {
        var rows = call.Data.GetShopRandomBox(boxId);
        Refusal.Unless(rows.Count > 0);
        for (var i = 0; i < count; i++)
        {
            var row = call.Chance.Pick(rows, one => one.Rate);
            Give(row.ERewardType, row.RewardId, row.RewardCount);
        }
    }

    private static DailyDungeonType DungeonOf(RewardType type) => type switch
    {
        RewardType.DailyEntrancePointGold => DailyDungeonType.GoldDungeon,
        RewardType.DailyEntrancePointArtifact => DailyDungeonType.CharacterDiceDungeon,
        RewardType.DailyEntrancePointExclusiveWeapon => DailyDungeonType.ExclusiveWeaponDungeon,
        _ => DailyDungeonType.None,
    };
}
