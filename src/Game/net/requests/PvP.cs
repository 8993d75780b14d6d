using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetPvPStatusRequest : HttpResponse { public int pvpType; }

public class GetPvPStatusResponse : HttpResponse
{
    public List<ServerPvPStatus> pvpStatus = [];
    public SavedFormation? formation;
    public List<ServerPvPRecentRecord> pvpRecentRecord = [];
    public int changedScore;
    public PvPType pvpType;
    public List<ServerPvPState> states = [];
}

public class StartSetPvPFormationRequest : HttpResponse { public int pvpType; }

public class StartSetPvPFormationResponse : HttpResponse
{
    public List<ServerPvPStatus> pvpStatus = [];
    public PvPType pvpType;
}

public class SetPvPFormationRequest : HttpResponse
{
    public List<ServerSavedFormationCharacter> characters = [];
    public int presetId, battleMode, pvpType;
}

public class SetPvPFormationResponse : HttpResponse
{
    public List<ServerSavedFormationCharacter> characters = [];
    public SavedFormation? formation;
    public int battleFloor;
}

public class SaveBattleFormationRequest : HttpResponse
{
    public List<ServerSavedFormationCharacter> characters = [];
    public int presetId, battleMode;
}

public class SaveBattleFormationResponse : HttpResponse
{
    public List<ServerSavedFormationCharacter> characters = [];
    public SavedFormation? formation;
}

public class PvPMatchmakingRequest : HttpResponse { public int pvpType; }

public class PvPMatchmakingResponse : HttpResponse
{
    public PvPOpponent? opponent;
    public PvPType pvpType;
    public List<ServerPvPStatus> pvpStatus = [];
}

public class FinishPvPRequest : HttpResponse { public int pvpResult, pvpType; }

public class FinishPvPResponse : HttpResponse
{
    public PvPResult pvpResult;
    public List<ServerPvPStatus> pvpStatus = [];
    public int changedScore;
    public List<ServerPvPRecentRecord> pvpRecentRecord = [];
}

public class GetPvPTopRankingRequest : HttpResponse { public int pvpType; }

public class GetPvPTopRankingResponse : HttpResponse
{
    public PvPType pvpType;
    public int myRank;
    public List<ServerPvpRankerScore> rankerScores = [];
    public List<ServerPvpRankerInfo> rankerInfos = [];
}

public class GetPvPOtherFormationRequest : HttpResponse
{
    public ulong opponentId;
    public int pvpType;
}

public class GetPvPOtherFormationResponse : HttpResponse
{
    public PvPType pvpType;
    public SavedFormation? formation;
    public List<ServerCharacterData> characters = [];
    public List<ServerArtifactData> artifacts = [];
    public List<ServerPetData> pets = [];
}
