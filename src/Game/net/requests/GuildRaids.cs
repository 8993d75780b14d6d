using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetGuildRaidRequest : HttpResponse;

public class GetGuildRaidResponse : HttpResponse
{
    public List<ServerGuildRaid> guildRaids = [];
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
}

public class GetGuildRaidBossRequest : HttpResponse { public int saveBattleMode; }

public class GetGuildRaidBossResponse : HttpResponse { public SavedFormation? formation; }

public class StartSetRaidFormationRequest : HttpResponse { public int bossId; }

public class StartSetRaidFormationResponse : HttpResponse
{
    public int bossId;
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
}

public class StartGuildRaidRequest : HttpResponse { public int bossId; }

public class StartGuildRaidResponse : HttpResponse
{
    public List<ServerGuildRaid> guildRaids = [];
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
    public int bossId;
}

public class FinishGuildRaidRequest : HttpResponse { public int bossId, damage; }

public class FinishGuildRaidResponse : HttpResponse
{
    public List<ServerGuildRaid> guildRaids = [];
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
    public int damage;
}

public class GetGuildRaidRankingRequest : HttpResponse;

public class GetGuildRaidRankingResponse : HttpResponse
{
    public List<ServerGuildRaidRanking> guildRaidRanking = [];
}
