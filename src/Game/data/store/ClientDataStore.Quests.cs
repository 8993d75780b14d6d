using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for quests, the season pass, attendance calendars and the collection book.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientQuestData> questData = new();
    private Table<ClientAchievement> achievements = new();
    private Table<ClientPeriodicDailyQuest> periodicDailyQuests = new();
    private Table<ClientSeasonPassQuest> seasonPassQuests = new();
    private Table<ClientSeasonPassReward> seasonPassRewards = new();
    private Table<ClientAttendance> attendances = new();
    private Table<ClientCollectionReward> collectionRewards = new();

    public List<ClientQuestData> GetQuestData() => questData.Rows;

    public ClientQuestData? GetQuestData(int questId) => questData.First(static row => row.Id, questId);

    public List<ClientAchievement> GetAchievement() => achievements.Rows;

    public List<ClientPeriodicDailyQuest> GetPeriodicDailyQuest() => periodicDailyQuests.Rows;

    public List<ClientPeriodicDailyQuest> GetPeriodicDailyQuest(int eventId, int day) =>
        periodicDailyQuests.All(static row => (row.EventId, row.Day), (eventId, day));

    /// <summary>Returns the quests of a season pass type. All seasons of a type have the same quests.</summary>
    public List<ClientSeasonPassQuest> GetSeasonPassQuest(SeasonPassType passType) =>
        seasonPassQuests.All(static row => row.SeasonPassType, passType);

    public List<ClientSeasonPassReward> GetSeasonPassReward() => seasonPassRewards.Rows;

    public List<ClientAttendance> GetDailyAttendanceData(AttendanceType attendanceType) =>
        attendances.All(static row => row.AttendanceType, attendanceType);

    /// <summary>
    /// Returns the event attendance calendars that are currently running. Each calendar is represented by the table row of its first day.
    /// </summary>
    public List<ClientAttendance> GetOpenedEventAttendances() => attendances.Rows.FindAll(
        row => row.AttendanceType != AttendanceType.Daily && row.Day == 1
            && CodeHelper.IsCurrentBetweenTime(row.StartDateTime, row.EndDateTime));

    public List<ClientCollectionReward> GetCollectionReward(
        CollectionCategory collectionCategory, CollectionType collectionType) =>
        collectionRewards.All(static row => (row.ECollectionCategory, row.ECollectionType), (collectionCategory, collectionType));
}
