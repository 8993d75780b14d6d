using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetAlchemistDungeonRequest : HttpResponse;

public class GetAlchemistDungeonResponse : HttpResponse
{
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAdvertisementReward> advertisementRewards = [];
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
}

public class StartAlchemistDungeonDungeonRequest : HttpResponse { public int presetId; }

public class StartAlchemistDungeonDungeonResponse : HttpResponse
{
    public int battleId;
    public ServerStageBattle? stageBattle;
    public ServerAlchemistDungeonFormation? alchemistDungeonFormation;
    public ServerBattleModePreset? battleModePreset;
}

public class FinishAlchemistDungeonRequest : HttpResponse
{
    public int presetId, difficulty;
    public string token = "";
}

public class FinishAlchemistDungeonResponse : HttpResponse
{
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
}

public class ConfirmAlchemistDungeonFormationRequest : HttpResponse;

public class ConfirmAlchemistDungeonFormationResponse : HttpResponse
{
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
}

public class ResetAlchemistDungeonRequest : HttpResponse;

public class ResetAlchemistDungeonResponse : HttpResponse
{
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
}

public class SelectAlchemistDungeonBuffRequest : HttpResponse { public int order; }

public class SelectAlchemistDungeonBuffResponse : HttpResponse
{
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public ServerAlchemistDungeon? alchemistDungeon;
}

public class SkipAlchemistBuffSelectRequest : HttpResponse;

public class SkipAlchemistBuffSelectResponse : HttpResponse
{
    public ServerAlchemistDungeon? alchemistDungeon;
}

public class DeleteAlchemistDungeonBuffRequest : HttpResponse { public int order; }

public class DeleteAlchemistDungeonBuffResponse : HttpResponse
{
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
}
