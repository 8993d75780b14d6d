using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetRankingInfoRequest : HttpResponse;

public class GetRankingInfoResponse : HttpResponse
{
    public List<ServerBattlePowerRanking> battlePowerRankings = [];
}

public class GetOtherFormationRequest : HttpResponse
{
    public long opponentId;
    public int presetId;
}

public class GetOtherFormationResponse : HttpResponse
{
    public OtherFormation? formation;
    public List<ServerCharacterData> characters = [];
    public List<ServerArtifactData> artifacts = [];
    public List<ServerPetData> pets = [];
}

public class GetOtherAccountInfoRequest : HttpResponse { public ulong otherId; }

public class GetOtherAccountInfoResponse : HttpResponse { public ServerOtherAccount? otherAccount; }
