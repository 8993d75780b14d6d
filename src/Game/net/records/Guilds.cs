/*
 * Holds guilds, their members and their raids as plain data, without methods or checks. Ids of one
 * kind differ in type between the records: memberId is a ulong in ServerGuildMember but an int in
 * ServerGuildMemberRaid, and C# compares those two variables only after a cast.
 */
using Karvex.Misc;

namespace Karvex.Server.Data;

public class ServerGuild
{
    public int id; // 0 if there is no guild.
    public string name = "";
    public int leaderId;
    public int exp;
    public string emblemInfo = ""; // The emblem's pattern id and background id, separated by "@".
    public string greeting = "";
    public int memberCount;
    public int maxMemberCount;
    public int joinType; // GuildJoinType
    public long totalDamage;
    public int guildBattleParticipated;
    public int gold;
    public string notice = "";
    public long lastInitDeclareTime; // Unix time in ms.
}

public class ServerGuildMember
{
    public long guildId;
    public ulong memberId;
    public int profilePortraitId;
    public string memberName = "";
    public int memberExp;
    public int aideCharacterId;
    public int contribution;
    public int position; // GuildPositionType
    public long attendanceTime; // Unix time in ms, like all times in this class.
    public long donationTime;
    public string greeting = "";
    public int leftGuildBattleAttackCount;
    public int guildBattleResultRewardId;
    public int guildBattleSeasonRanking;
    public long regTime;
    public long lastLoginTime;
    public int skinId;
    public bool isShowSkin;
    public int profileSkinId;
    public int guildWarNodeId;
    /// <summary>
    /// Already typed as an enum, whereas position above is a plain number that code must cast to
    /// GuildPositionType first.
    /// </summary>
    public GuildAttendanceState attendanceState;
}

public class ServerGuildRaid
{
    public int bossId;
    public int battleState;
    public int damage;
    public bool cleared;
    public int lastBattleMemberId;
}

public class ServerGuildMemberRaid
{
    public int memberId;
    public int bossId;
    public int damage;
    public int entranceCount;
    public int entranceCountMax;
    public int setFormationCount;
}

public class ServerGuildRaidRanking
{
    public string name = "";
    /// <summary>
    /// A long, like totalDamage in ServerGuild. The damage in the two raid records is an int, which
    /// ends at 2,147,483,647, so widen it before adding up several.
    /// </summary>
    public long damage;
    public string emblemInfo = "";
    public int memberCount;
    public int maxMemberCount;
}
