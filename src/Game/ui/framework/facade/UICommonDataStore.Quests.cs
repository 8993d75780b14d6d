/*
 * Covers quests, achievements, season passes, events and attendance, pairing Client-typed
 * definitions from Data with Server-typed progress from State. Most methods forward directly, but
 * IsProgressSeasonPass is derived from GetSeasonPassReward, and GetSeasonPassSteps builds a new
 * helper object from Data and a pass. Get the pass first, check it for null, then hand it to
 * GetSeasonPassSteps.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ClientQuestData> GetQuestData() => Data.GetQuestData();
    public ClientQuestData? GetQuestData(int questId) => Data.GetQuestData(questId);
    public List<ServerQuestData> GetServerQuests() => State.GetQuests();
    public ServerQuestData? GetServerQuest(int questId) => State.GetQuest(questId);
    public List<ServerAchievement> GetAchievements() => State.GetAchievements();
    public List<ClientAchievement> GetAchievementData() => Data.GetAchievement();
    public List<ClientPeriodicDailyQuest> GetPeriodicDailyQuestData(int eventId, int day) =>
        Data.GetPeriodicDailyQuest(eventId, day);
    public List<ClientPeriodicDailyQuest> GetPeriodicDailyQuestData() => Data.GetPeriodicDailyQuest();
    /// <summary>
    /// Returns progress as ServerQuestData from State; the similarly named Data methods return
    /// ClientPeriodicDailyQuest definitions.
    /// </summary>
    public List<ServerQuestData> GetPeriodicDailyQuest() => State.GetPeriodicDailyQuest();
    /// <summary>
    /// Creates a fresh SeasonPassSteps on each call, so hold on to the result while drawing one
    /// screen instead of calling this for every row.
    /// </summary>
    public SeasonPassSteps GetSeasonPassSteps(ServerSeasonPassReward pass) => new(Data, pass);
    public ServerSeasonPassReward? GetSeasonPassReward(SeasonPassType seasonPassType) =>
        State.GetSeasonPassReward(seasonPassType);
    public List<ClientSeasonPassReward> GetSeasonPassRewardData() => Data.GetSeasonPassReward();
    public List<ClientSeasonPassQuest> GetSeasonPassQuestData(SeasonPassType seasonPassType) =>
        Data.GetSeasonPassQuest(seasonPassType);
    public List<ServerSeasonPassQuest> GetSeasonPassQuest(SeasonPassType seasonPassType) =>
        State.GetSeasonPassQuest(seasonPassType);
    /// <summary>
    /// A pass counts as in progress exactly when State has a reward record for its type; a null
    /// record gives false, so any change to GetSeasonPassReward also changes this answer.
    /// </summary>
    public bool IsProgressSeasonPass(SeasonPassType passType) => GetSeasonPassReward(passType) != null;
    public bool CheckSeasonPassRewardAlarm() => State.CheckSeasonPassRewardAlarm();
    public ClientEventData? GetEventData(int id) => Data.GetEventData(id);
    public ClientEventData? GetEventData(GameEventType gameEventType) => Data.GetEventData(gameEventType);
    public ClientEventData? GetProgressEventData(GameEventType gameEventType) => Data.GetProgressEventData(gameEventType);
    /// <summary>
    /// Uses subId to tell apart events of the same type; the overload above sends only the type.
    /// </summary>
    public ClientEventData? GetProgressEventData(GameEventType gameEventType, int subId) =>
        Data.GetProgressEventData(gameEventType, subId);
    public bool IsProgressDropEvent(int eventId) => Data.IsProgressDropEvent(eventId);
    public List<ClientAttendance> GetDailyAttendanceData(AttendanceType attendanceType) =>
        Data.GetDailyAttendanceData(attendanceType);
    public ServerEventAttendance? GetEventAttendance(AttendanceType attendanceType) => State.GetEventAttendance(attendanceType);
    public List<ClientLobbyBanner> GetLobbyBanners() => Data.GetLobbyBanners();
}
