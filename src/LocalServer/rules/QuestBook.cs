using System.Globalization;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Counts events, such as cleared stages, for quests, achievements, titles, season pass quests and event quests.</summary>
internal sealed class QuestBook(Call call)
{
    private QuestFacts? facts;

    /// <param name="args">The event's details, such as the stage and its difficulty, in the order of the table columns Arg1 to Arg3.</param>
    public void Count(QuestEventType type, int amount = 1, params ReadOnlySpan<int> args)
    {
        var tasks = call.Player.Tasks;
        Count(call.Data.GetQuestData(), tasks.quests, type, amount, args);
        Count(call.Data.GetAchievement().FindAll(row => row.Step == 1), tasks.achievements, type, amount, args);
        Count(call.Data.GetSeasonPassQuest(SeasonPassType.Season), tasks.passQuests, type, amount, args);
        Count(call.Data.GetPeriodicDailyQuest(), tasks.periodicQuests, type, amount, args);
        foreach (var row in call.Data.GetAccountTitleData(AccountTitleCategory.None))
            if (IsMeant(row, type, args) && call.Player.Profile.titles.Find(one => one.id == row.Id) is { } title)
                title.progressCount = Counts.Sum(title.progressCount, amount);
    }

    /// <summary>Returns the player's quest records for a response.</summary>
    public Tasks ToTell()
    {
        var tasks = call.Player.Tasks;
        // Update progress that depends on the player's state, such as the account level.
        Settle(call.Data.GetQuestData(), tasks.quests);
        Settle(call.Data.GetSeasonPassQuest(SeasonPassType.Season), tasks.passQuests);
        Settle(call.Data.GetPeriodicDailyQuest(), tasks.periodicQuests);
        return tasks;
    }

    public int ProgressOf(ClientQuestBase row, int counted) => (facts ??= ReadFacts()).GetProgress(row) ?? counted;

    public bool IsDone(ClientQuestBase row, ServerQuestBase record) => ProgressOf(row, record.progressCount) >= row.GoalCount;

    public bool IsDone(ClientQuestData row, ServerQuestData record) => QuestFacts.AsksForOthers(row)
        ? QuestFacts.CountDone(row, call.Data.GetQuestData(), call.Player.Tasks.quests) >= row.GoalCount
        : IsDone((ClientQuestBase)row, record);

    /// <summary>Whether a quest is done but its reward hasn't been claimed.</summary>
    public bool IsWaiting(ClientQuestData row) =>
        call.Player.Tasks.quests.Find(one => one.id == row.Id) is { IsRewarded: false } quest && IsDone(row, quest);

    public bool IsWaiting(ClientSeasonPassQuest row) =>
        call.Player.Tasks.passQuests.Find(one => one.id == row.Id) is { IsRewarded: false } quest && IsDone(row, quest);

    private void Settle<TRecord>(IEnumerable<ClientQuestBase> rows, List<TRecord> records) where TRecord : ServerQuestBase
    {
        foreach (var row in rows)
            if (records.Find(one => one.id == row.Id) is { } record) record.progressCount = ProgressOf(row, record.progressCount);
    }

    private static void Count<TRecord>(
        IEnumerable<ClientQuestBase> rows, List<TRecord> records, QuestEventType type, int amount, ReadOnlySpan<int> args)
        where TRecord : ServerQuestBase
    {
        foreach (var row in rows)
            if (IsMeant(row, type, args) && records.Find(one => one.id == row.Id) is { } record)
                record.progressCount = Counts.Sum(record.progressCount, amount);
    }

    /// <summary>Whether the quest in this table row counts the event. Empty arguments in the table match everything.</summary>
    private static bool IsMeant(ClientQuestBase row, QuestEventType type, ReadOnlySpan<int> args)
    {
        if (row.EEventType != type) return false;
        string[] wanted = [row.Arg1, row.Arg2, row.Arg3];
        for (var i = 0; i < args.Length; i++)
            if (wanted[i].Length > 0 && wanted[i] != args[i].ToString(CultureInfo.InvariantCulture)) return false;
        return true;
    }

    private QuestFacts ReadFacts()
    {
        var player = call.Player;
        return new QuestFacts(call.Data)
        {
            AccountLevel = call.Data.GetAccountLevel(player.Account.exp),
            Gold = player.Account.gold,
            TowerFloor = player.Modes.tower.floor,
            FriendCount = player.Contacts.friends.Count,
            PvPRank = type => player.Modes.pvpBefore.Find(one => one.pvpType == (int)type)?.rank ?? int.MaxValue,
            Characters = player.Roster.characters,
            Pets = player.Roster.pets,
            Artifacts = player.Roster.artifacts,
            Accessories = player.Gear.accessories,
            BattleScenes = player.Progress.scenes,
        };
    }
}
