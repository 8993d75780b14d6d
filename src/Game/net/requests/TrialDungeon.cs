using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetTrialDungeonRequest : HttpResponse;

public class GetTrialDungeonResponse : HttpResponse
{
    public ServerTrialDungeon? trialDungeon;
    public List<ServerTrialInfo> trialInfos = [];
    public List<ServerBattleSquad> battleFormations = [];
}

public class StartTrialDungeonDungeonRequest : HttpResponse { public int presetId; }

public class StartTrialDungeonDungeonResponse : HttpResponse
{
    public int battleId;
    public ServerStageBattle? stageBattle;
    public ServerBattleModePreset? battleModePreset;
}

public class FinishTrialDungeonRequest : HttpResponse
{
    public int presetId;
    public string token = "";
}

public class FinishTrialDungeonResponse : HttpResponse { public ServerTrialDungeon? trialDungeon; }
