/*
 * Claims what a simulated player has earned by sending the requests for each kind of reward in
 * turn. TakeAll is the entry point and can be called repeatedly: the helpers for stages and
 * collections compare the player's progress with the lists of rewards already given and only ask
 * for what is missing. Elsewhere the server decides, and a refused request simply has no effect
 * here, since the results of the claims are ignored.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Bench;

/// <summary>
/// Simulates how a player collects mails and the rewards for stages, quests, collections, dispatched heroes and the offline mode. Doesn't
/// collect the rewards for titles and hero stories.
/// </summary>
internal sealed class Gifts(Home home)
{
    private const int EventDays = 7;
    /// <summary>
    /// Cleared rounds that earn a reward. A stage cleared up to round 12 gives those for 5 and 10.
    /// </summary>
    private static readonly int[] rewardedRounds = [5, 10, 15, 20];
    private static readonly int[] rewardedGrades = [1, 5, 10, 15, 20];

    public void TakeAll()
    {
        home.Try("/lobby/getContentsAlarm", new GetContentsAlarmRequest());
        var mails = home.Ask<GetMailResponse>("/lobby/getMails", new GetMailRequest()).mails;
        if (mails.Count > 0) home.Try("/lobby/rewardMail", new RewardMailRequest { mailIds = mails.ConvertAll(static mail => (int)mail.id) });
        TakeFromStages();
        // Ignore a refusal, because the offline mode may not have lasted long enough for a reward.
        home.Try("/lobby/rewardOfflineMode", new RewardOfflineModeRequest());
        SendOut();
        TakeFromQuests();
        // Heroes of grade 0 may be in this list, but they claim nothing, because the lowest
        // rewarded grade is 1.
        TakeFromCollection(CollectionCategory.Character, home.Player.Roster.characters.Select(static hero => (hero.characterId, hero.grade)));
        TakeFromCollection(CollectionCategory.Pet, home.Player.Roster.pets.Select(static pet => (pet.did, pet.grade)));
    }

    private void TakeFromStages()
    {
        var (progress, trade) = (home.Player.Progress, home.Player.Trade);
        // FindAll returns a separate list, so the loop doesn't depend on the scene list staying
        // unchanged while requests are handled.
        foreach (var scene in progress.scenes.FindAll(static one => one.mode == (int)StageBattleMode.NormalMode && one.sceneId <= Life.Scenes))
        {
            var (id, difficulty) = (scene.sceneId, scene.worldDifficulty);
            foreach (var round in rewardedRounds)
                if (scene.clearedRound >= round
                    && !progress.roundRewards.Exists(one => (one.sceneId, one.difficulty, one.round) == (id, difficulty, round)))
                    home.Try("/lobby/rewardStageRound", new RewardStageRoundRequest { sceneId = id, difficulty = difficulty, round = round });
            if (progress.missions.Exists(one => one.sceneId == id && one.worldDifficulty == difficulty && one is { succeed: true, rewarded: false }))
                home.Try("/lobby/rewardStageBattleMission", new RewardStageBattleMissionRequest { sceneId = id, worldDifficulty = difficulty });
            // Unlike the round rewards, this doesn't check clearedRound. Until the reward is
            // listed in chapterRewards, each call asks again and leaves the decision to the
            // server.
            if (!trade.chapterRewards.Exists(one => (one.worldDifficulty, one.sceneId) == (difficulty, id)))
                home.Try("/shop/rewardShopChapterClear", new RewardShopChapterClearRequest { worldDifficulty = difficulty, sceneId = id });
        }
    }

    /// <summary>Dispatches as many heroes as possible, collects the rewards that they have found, and buys the next dispatch level.</summary>
    private void SendOut()
    {
        var (level, sent) = (home.Player.Modes.dispatch.level, home.Player.Modes.dispatchCharacters);
        // Holds the heroes who aren't dispatched yet, highest grade first, so that the best ones
        // get the free places.
        var free = new Queue<ServerCharacterData>(home.Heroes.Where(hero => !sent.Exists(one => one.characterId == hero.characterId))
            .OrderByDescending(static hero => hero.grade));
        // Positions count from 0, and an entry with character id 0 is an empty place. The check
        // for a free place must stand before TryDequeue, or heroes would be taken from the queue
        // for occupied places. A hero whose request is refused isn't tried again in this call.
        for (var place = 0; place < Home.Data.GetDispatch(level)!.CharacterCount; place++)
            if (!sent.Exists(one => one.position == place && one.characterId != 0) && free.TryDequeue(out var hero))
                home.Try("/lobby/dispatch/setCharacter", new SetDispatchCharacterRequest { position = place, characterId = hero.characterId });

        home.Try("/lobby/dispatch/reward", new RewardDispatchRequest());
        home.Try("/lobby/dispatch/rewardBox", new RewardDispatchBoxRequest());
        // Buys the next level only if at least half of the gold remains: a price of 500 needs
        // 1,000. The level was read at the start and the places are already filled, so places
        // added by an upgrade wait for the next call. At the last level there is no next row, and
        // nothing is bought.
        if (Home.Data.GetDispatch(level + 1) is { } next && home.Account.gold >= 2 * next.CostGold)
            home.Try("/lobby/dispatch/upgrade", new UpgradeDispatchRequest());
    }

    private void TakeFromQuests()
    {
        foreach (var type in new[] { QuestInitType.Daily, QuestInitType.Weekly, QuestInitType.None })
            // Send the request twice, because the first rewards could complete further quests.
            for (var i = 0; i < 2; i++) home.Try("/quest/rewardQuest", new RewardQuestRequest { isAllReceive = true, rewardInitType = (int)type });
        home.Try("/quest/rewardAllAchievements", new RewardAllAchievementsRequest());
        var passed = home.Ask<GetPeriodicDailyQuestResponse>("/quest/getPeriodicQuest", new GetPeriodicDailyQuestRequest()).passedDay;
        // The current day is one more than the days passed: with 2 passed, days 1 to 3 are
        // claimed, and with 9 passed, the limit stops at day 7. Earlier days are asked for again
        // each time, which catches quests finished late.
        for (var day = 1; day <= Math.Min(EventDays, passed + 1); day++)
            home.Try("/quest/rewardPeriodicDailyQuest", new RewardPeriodicDailyQuestRequest { isAllReceive = true, day = day });
        const int season = (int)SeasonPassType.Season;
        home.Try("/quest/rewardSeasonPassQuest", new RewardSeasonPassQuestRequest { passType = season, isAllReceive = true });
        home.Try("/quest/rewardSeasonPassStep", new RewardSeasonPassStepRequest { passType = season, isAllReceive = true });
        home.Try("/quest/rewardSeasonPassGold", new RewardSeasonPassGoldRequest { passType = season });
    }

    /// <summary>
    /// Claims each grade step that was reached but not yet rewarded: grade 12 covers steps 1, 5 and
    /// 10. Pets use the same request, with their id in characterId, so the category must be part of
    /// the comparison to tell a pet from a hero with the same number.
    /// </summary>
    private void TakeFromCollection(CollectionCategory category, IEnumerable<(int Id, int Grade)> owned)
    {
        // The callers pass lazy queries over the player's own lists. Copying them first keeps the
        // loop valid if a request changes those lists.
        foreach (var (id, grade) in owned.ToList())
            foreach (var step in rewardedGrades)
                if (grade >= step && !home.Player.Roster.collectionRewards.Exists(one =>
                    (one.collectionCategory, one.characterId, one.needValue) == ((int)category, id, step)))
                    home.Try("/lobby/collection/reward", new RewardCollectionRequest
                    {
                        characterId = id, collectionCategory = (int)category, collectionType = (int)CollectionType.Promotion, needValue = step,
                    });
    }
}
