/*
 * Pairs the design rows of quests, passes and events with the player's progress records, and adds
 * yes-or-no checks, so windows don't have to work out alarms and running events themselves.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Gives access to quests, achievements, the season pass, events and attendance calendars.</summary>
public partial interface IUICommonDataStore
{
    List<ClientQuestData> GetQuestData();
    ClientQuestData? GetQuestData(int questId);
    List<ServerQuestData> GetServerQuests();
    ServerQuestData? GetServerQuest(int questId);
    List<ServerAchievement> GetAchievements();
    List<ClientAchievement> GetAchievementData();
    List<ClientPeriodicDailyQuest> GetPeriodicDailyQuestData(int eventId, int day);
    /// <summary>
    /// Applies no event or day filter, unlike the overload above.
    /// </summary>
    List<ClientPeriodicDailyQuest> GetPeriodicDailyQuestData();
    List<ServerQuestData> GetPeriodicDailyQuest();
    /// <summary>
    /// Needs a record that isn't null, so call GetSeasonPassReward first and stop if it returns
    /// null.
    /// </summary>
    SeasonPassSteps GetSeasonPassSteps(ServerSeasonPassReward pass);
    ServerSeasonPassReward? GetSeasonPassReward(SeasonPassType seasonPassType);
    List<ClientSeasonPassReward> GetSeasonPassRewardData();
    List<ClientSeasonPassQuest> GetSeasonPassQuestData(SeasonPassType seasonPassType);
    List<ServerSeasonPassQuest> GetSeasonPassQuest(SeasonPassType seasonPassType);
    bool IsProgressSeasonPass(SeasonPassType passType);
    bool CheckSeasonPassRewardAlarm();
    ClientEventData? GetEventData(int id);
    /// <summary>
    /// Pass the enum without a cast: GetEventData((int)type) would bind to the overload that
    /// expects an event id.
    /// </summary>
    ClientEventData? GetEventData(GameEventType gameEventType);
    ClientEventData? GetProgressEventData(GameEventType gameEventType);
    ClientEventData? GetProgressEventData(GameEventType gameEventType, int subId);
    bool IsProgressDropEvent(int eventId);
    List<ClientAttendance> GetDailyAttendanceData(AttendanceType attendanceType);
    ServerEventAttendance? GetEventAttendance(AttendanceType attendanceType);
    List<ClientLobbyBanner> GetLobbyBanners();
}
