/*
 * Keeps the player's guild, its members, its applications and the guilds offered for joining. The
 * guild's id is held twice, in the guild record and in the account: SetGuild writes both and
 * EndGuild clears both, while ResetGuild drops just the record. Changes to the guild or to a
 * member do nothing if that record isn't loaded.
 */
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public ServerGuild? GetGuild() => guild;

    /// <summary>
    /// Reads the id from the guild record, not from the account, and uses 0 for no guild. After
    /// ResetGuild alone it returns 0 although account.guildId still holds the old id.
    /// </summary>
    public int GetGuildId() => guild?.id ?? 0;

    public bool HasGuild() => GetGuildId() != 0;

    /// <summary>
    /// The guild must not be null, because its id is copied to the account. Leaving a guild goes
    /// through EndGuild instead.
    /// </summary>
    public void SetGuild(ServerGuild guild)
    {
        this.guild = guild;
        account.guildId = guild.id;
    }

    public void ResetGuild() => guild = null;

    public void ResetGuildMembers() => guildMembers = [];

    /// <summary>Clears the guild's data. Leave the guild's chat room before calling this, because leaving requires the guild's id.</summary>
    public void EndGuild()
    {
        ResetGuild();
        ResetGuildMembers();
        account.guildId = 0;
    }

    /// <summary>
    /// Raises the guild's own experience, for example from 500 to 530 for 30 points. The player's
    /// contribution is a separate number that IncreaseGuildMemberContribution raises.
    /// </summary>
    public void IncreaseGuildExp(int contributionPoint)
    {
        if (guild != null) guild.exp += contributionPoint;
    }

    public void SetGuildConfig(string greeting, string emblemInfo, int joinType)
    {
        if (guild == null) return;
        guild.greeting = greeting;
        guild.emblemInfo = emblemInfo;
        guild.joinType = joinType;
    }

    public List<ServerGuildMember> GetGuildMembers() => guildMembers;

    public void SetGuildMembers(List<ServerGuildMember> members) => guildMembers = members;

    /// <summary>
    /// Finds the player by the account's id, so it returns null until the member list has been set,
    /// and again after ResetGuildMembers.
    /// </summary>
    public ServerGuildMember? GetMyGuildMember() => GetGuildMember(account.id);

    public ServerGuildMember? GetGuildMember(ulong memberId) => guildMembers.Find(member => member.memberId == memberId);

    public void IncreaseGuildMemberContribution(int contributionPoint)
    {
        if (GetMyGuildMember() is { } me) me.contribution += contributionPoint;
    }

    public void SetGuildMemberAttendanceTime(long attendanceTime)
    {
        if (GetMyGuildMember() is { } me) me.attendanceTime = attendanceTime;
    }

    public void BanishGuildMember(ulong memberId) => guildMembers.RemoveAll(member => member.memberId == memberId);

    /// <param name="position">A GuildPositionType.</param>
    public void ChangeGuildMemberPosition(ulong memberId, int position)
    {
        if (GetGuildMember(memberId) is { } member) member.position = position;
    }

    public List<ServerGuildApplication> GetGuildApplications() => guildApplications;

    public void SetGuildApplications(List<ServerGuildApplication> applications) => guildApplications = applications;

    public void RemoveGuildApplication(int applicantId) => guildApplications.RemoveAll(one => one.accountId == applicantId);

    /// <summary>Returns the guilds that the player could join, either suggestions or search results.</summary>
    public List<ServerGuild> GetRecommendGuild() => recommendGuilds;

    public void SetRecommendGuilds(List<ServerGuild> guilds) => recommendGuilds = guilds;
}
