using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class UpdateSquadMemberRequest : HttpResponse
{
    public int presetId, formationId, characterId;
    public FormationUpdateType updateType;
    public int battlePower; // Always 0; battle powers travel with the contents alarm.
}

public class UpdateSquadMemberResponse : HttpResponse
{
    public List<ServerBattleSquad> battleFormations = [];
    public int presetId, formationId, characterId;
}

public class ReleaseSquadMemberRequest : HttpResponse
{
    public int presetId, formationId;
    public bool isAllRelease;
}

public class ReleaseSquadMemberResponse : HttpResponse
{
    public int presetId, formationId;
    public bool isAllRelease;
    public int characterId;
}

public class ChangePresetNameRequest : HttpRequest
{
    public int presetId;
    public string name = "";
}

public class ChangePresetNameResponse : HttpResponse
{
    public int presetId;
    public string name = "";
}

public class ChangeBattleModeModePresetRequest : HttpResponse { public int battleMode, presetId; }

public class ChangeBattleModeModePresetResponse : HttpResponse { public int battleMode, presetId; }

public class UpdateBattlePowerRequest : HttpRequest { public int presetId, battlePower; }

public class UpdateBattlePowerResponse : HttpResponse;

/// <summary>How a squad member moves.</summary>
public enum FormationUpdateType
{
    FormationToFormation = 1,
    InventoryToFormation = 2,
    FormationToInventory = 3,
}
