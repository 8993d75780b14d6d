namespace Karvex.Server.Data;

public class ServerBattleSquadBase
{
    public int formationId; // Slot of the member within its squad.
    public int characterId;
}

/// <summary>One member of one squad preset.</summary>
public class ServerBattleSquad : ServerBattleSquadBase
{
    public int presetId;
}

/// <summary>One member of a formation saved for a mode.</summary>
public class ServerSavedFormationPreset : ServerBattleSquadBase
{
    public int battleMode; // SavedFormationBattleMode
}

public class ServerBattleFormationBase
{
    public int position;
    public int did;
    public int battleMode; // SavedFormationBattleMode
}

/// <summary>An artifact equipped in a preset.</summary>
public class ServerBattleFormationArtifact : ServerBattleFormationBase
{
    public int presetId;
}

/// <summary>A pet equipped in a preset.</summary>
public class ServerBattleFormationPet : ServerBattleFormationBase
{
    public int presetId;
}

/// <summary>An artifact of a formation saved for a mode.</summary>
public class ServerSavedFormationArtifact : ServerBattleFormationBase;

/// <summary>A pet of a formation saved for a mode.</summary>
public class ServerSavedFormationPet : ServerBattleFormationBase;

public class ServerMasteryBase
{
    public int presetId;
    public int did;
    public int level;
    public int battleMode; // SavedFormationBattleMode
}

/// <summary>A mastery of a preset.</summary>
public class ServerMasteryData : ServerMasteryBase;

/// <summary>A mastery of a formation saved for a mode.</summary>
public class ServerSavedFormationMastery : ServerMasteryBase;

public class ServerBattlePresetName
{
    public int presetId;
    public string name = "";
}

/// <summary>The preset chosen for a mode.</summary>
public class ServerBattleModePreset
{
    public int battleMode; // PresetBattleMode
    public int presetId;
}

/// <summary>Reported by the client with the contents alarm.</summary>
public class ServerBattlePowerInfo
{
    public int presetId;
    public int battlePower;
}
