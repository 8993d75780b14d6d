/*
 * Feeds friend, guild, guild raid, chat and notice screens. Server-typed records mostly come from
 * State and definitions from Data, while the saved emblem choice and the last raid boss id come
 * from Local. GetNormalChatMessages breaks the pattern by reading ServerChatMessage entries from
 * Data. Guild and member lookups are nullable, so check them even after HasGuild.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ServerFriendInfo> GetFriends(FriendDisplayCategory category) => State.GetFriendList(category);
    public List<ServerFriendInfo> GetFriendMeInOtherList() => State.GetFriendMeInOthersList();
    public bool HaveFriendSendFriendshipPoint() => State.HaveFriendSendFriendshipPoint();
    public bool HasGuild() => State.HasGuild();
    public ServerGuild? GetGuild() => State.GetGuild();
    public ServerGuildMember? GetMyGuildMember() => State.GetMyGuildMember();
    public ServerGuildMember? GetGuildMember(ulong memberId) => State.GetGuildMember(memberId);
    public List<ServerGuildMember> GetGuildMembers() => State.GetGuildMembers();
    public List<ServerGuildApplication> GetGuildApplications() => State.GetGuildApplications();
    public List<ServerGuild> GetRecommendGuild() => State.GetRecommendGuild();
    /// <summary>
    /// Derives the level from total experience through Data, with no guild record involved;
    /// GetGuildExpRatio takes the same input, so pass both the same value to keep level and bar in
    /// step.
    /// </summary>
    public int GetGuildLevelByExp(int guildExp) => Data.GetGuildLevelByExp(guildExp);
    public float GetGuildExpRatio(int guildExp) => Data.GetGuildExpRatio(guildExp);
    public List<ClientGuildEmblem> GetEmblemData() => Data.GetEmblemData();
    /// <summary>
    /// Hands out the Local dictionary without copying it here, so avoid editing it through the
    /// result.
    /// </summary>
    public Dictionary<GuildEmblemImageType, int> GetSavedEmblemData() => Local.GuildEmblemInfos;
    public List<ClientGuildRaid> GetGuildRaidData() => Data.GetGuildRaids();
    public ClientGuildRaid? GetGuildRaidData(int id) => Data.GetGuildRaid(id);
    public List<ClientGuildRaidReward> GetGuildRaidRewards() => Data.GetGuildRaidRewards();
    /// <summary>
    /// Returns the guild's record for the boss, whereas the next method returns a member's record
    /// for the same boss id.
    /// </summary>
    public ServerGuildRaid? GetGuildRaid(int bossId) => State.GetGuildRaid(bossId);
    public ServerGuildMemberRaid? GetGuildMemberRaid(int bossId) => State.GetGuildMemberRaid(bossId);
    public int GetLastGuildRaidBossId() => Local.GetLastGuildBossId();
    public int GetLastGuildRaidDamage() => State.lastGuildRaidDamage;
    public List<ServerGuildRaidRanking> GetGuildRaidRanking() => State.GetGuildRaidRanking();
    public List<ClientRankingReward> GetGuildRaidRankingRewardData() => Data.GetGuildRaidRankingRewardData();
    /// <summary>
    /// Read the queue by enumerating it; calling Dequeue removes the message from the queue object
    /// that was returned.
    /// </summary>
    public Queue<ServerChatMessage> GetNormalChatMessages(ChatTabType tabType) => Data.GetNormalChatMessages(tabType);
    public List<ServerChatBlockUser> GetChatBlockUsers() => State.GetChatBlockUsers();
    public List<ServerNoticeData> GetServerNotices() => State.GetServerNotices();
}
