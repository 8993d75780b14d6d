/*
 * Gives windows the social records around the player, with guild members found by ulong id and
 * guild raids by int bossId.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.UI;

/// <summary>Gives access to friends, the guild and its raids, the chat and announcements.</summary>
public partial interface IUICommonDataStore
{
    List<ServerFriendInfo> GetFriends(FriendDisplayCategory category);
    List<ServerFriendInfo> GetFriendMeInOtherList();
    bool HaveFriendSendFriendshipPoint();
    bool HasGuild();
    /// <summary>
    /// Check the result for null, because a player can be without a guild.
    /// </summary>
    ServerGuild? GetGuild();
    ServerGuildMember? GetMyGuildMember();
    ServerGuildMember? GetGuildMember(ulong memberId);
    List<ServerGuildMember> GetGuildMembers();
    List<ServerGuildApplication> GetGuildApplications();
    List<ServerGuild> GetRecommendGuild();
    int GetGuildLevelByExp(int guildExp);
    /// <summary>
    /// Takes the same guildExp as GetGuildLevelByExp, so a window can show level and progress from
    /// one value.
    /// </summary>
    float GetGuildExpRatio(int guildExp);
    List<ClientGuildEmblem> GetEmblemData();
    Dictionary<GuildEmblemImageType, int> GetSavedEmblemData();
    List<ClientGuildRaid> GetGuildRaidData();
    ClientGuildRaid? GetGuildRaidData(int id);
    List<ClientGuildRaidReward> GetGuildRaidRewards();
    ServerGuildRaid? GetGuildRaid(int bossId);
    ServerGuildMemberRaid? GetGuildMemberRaid(int bossId);
    int GetLastGuildRaidBossId();
    int GetLastGuildRaidDamage();
    List<ServerGuildRaidRanking> GetGuildRaidRanking();
    List<ClientRankingReward> GetGuildRaidRankingRewardData();
    /// <summary>
    /// Enumerate the queue instead of calling Dequeue, which would remove the message from a
    /// collection that callers must not change.
    /// </summary>
    Queue<ServerChatMessage> GetNormalChatMessages(ChatTabType tabType);
    List<ServerChatBlockUser> GetChatBlockUsers();
    List<ServerNoticeData> GetServerNotices();
}
