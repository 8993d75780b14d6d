/*
 * Brings a player's saved lists into line with the game tables. AddMissing compares each table
 * with the player's records by id and appends only what is absent, so repeated runs add no
 * duplicates and progress in existing records stays. The heroes come from HeroesOfCardRewards,
 * which merges the rewards of several tables into distinct ids.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Players;

/// <summary>Creates missing records, such as quests and achievements, for new players and for table rows that were added later.</summary>
internal static class Records
{
    public static void AddMissing(Call call)
    {
        var (data, player) = (call.Data, call.Player);
        // The initType is copied when the record is created, so a later change in the table
        // doesn't reach existing quests. Enum.Parse throws if the table's text is no
        // QuestInitType, which stops all the steps below.
        foreach (var row in data.GetQuestData())
            if (!player.Tasks.quests.Exists(one => one.id == row.Id))
                player.Tasks.quests.Add(new ServerQuestData { id = row.Id, initType = (int)Enum.Parse<QuestInitType>(row.InitType) });
        // Achievement rows with the same id are steps of one achievement. The check also sees
        // records added by this loop, so steps 1, 2 and 3 of a new id produce a single record.
        foreach (var row in data.GetAchievement())
            if (!player.Tasks.achievements.Exists(one => one.id == row.Id)) player.Tasks.achievements.Add(new ServerAchievement { id = row.Id });
        foreach (var row in data.GetAccountTitleData(AccountTitleCategory.None))
            if (!player.Profile.titles.Exists(one => one.id == row.Id)) player.Profile.titles.Add(new ServerAccountTitle { id = row.Id });
        // A table that begins to give hero cards must also be added to HeroesOfCardRewards, or its
        // heroes get no record here.
        foreach (var id in HeroesOfCardRewards(data))
            if (!player.Roster.characters.Exists(one => one.characterId == id))
                player.Roster.characters.Add(new ServerCharacterData { characterId = id, level = 1 });
        // Unlike the steps above, this changes existing entries: it sets the artifact to 0 but
        // keeps the slot.
        Presets.KeepLent(data, player.Squads);
        SeasonPasses.Renew(call);
    }

    /// <summary>Returns the heroes whose cards are rewards. They need a record, because the client ignores cards of heroes without one.</summary>
    private static IEnumerable<int> HeroesOfCardRewards(ClientDataStore data) =>
        data.GetShopData().Select(row => (row.ERewardType, row.RewardId))
            .Concat(data.GetBattleScene().SelectMany(scene => data.GetSceneDrop(scene.Id)).Select(row => (row.GetRewardType(), row.DropId)))
            .Concat(data.GetStageRoundRewardData().Select(row => (row.ERewardType, row.RewardId)))
            .Concat(data.GetStageBattleMissions().Select(row => (row.ERewardType, row.RewardId)))
            .Concat(data.GetQuestData().Select(row => (row.ERewardType, row.RewardId)))
            .Concat(data.GetAchievement().Select(row => (row.ERewardType, row.RewardId)))
            .Concat(data.GetSeasonPassReward().Select(row => (row.ERewardType, row.RewardId)))
            .Concat(data.GetDispatchBoxRewards().Select(row => (row.ERewardType, row.RewardId)))
            .Where(reward => reward.Item1 == RewardType.CharacterCard)
            .Select(reward => reward.Item2).Distinct();
}
