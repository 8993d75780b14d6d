using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public int LastGuildRaidDamage => lastGuildRaidDamage;

    public void SetLastGuildRaidDamage(int damage) => lastGuildRaidDamage = damage;

    public ServerGuildRaid? GetGuildRaid(int bossId) => guildRaids.Find(raid => raid.bossId == bossId);

    public void SetGuildRaids(List<ServerGuildRaid> raids) => guildRaids = raids;

    /// <summary>Returns the player's own record for this boss. The server lists it before the records of the other guild members.</summary>
    public ServerGuildMemberRaid? GetGuildMemberRaid(int bossId) => guildMemberRaids.Find(raid => raid.bossId == bossId);

    public void SetGuildMemberRaids(List<ServerGuildMemberRaid> raids) => guildMemberRaids = raids;

    public List<ServerGuildRaidRanking> GetGuildRaidRanking() => guildRaidRanking;

    public void SetGuildRaidRanking(List<ServerGuildRaidRanking> ranking) => guildRaidRanking = ranking;
}
