namespace Karvex.Server.Data;

public class ServerBattleSquadBase
{
    public int formationId; // The member's slot in the squad.
    public int characterId;
}

/// <summary>A member of a squad preset.</summary>
public class ServerBattleSquad : ServerBattleSquadBase
{
    public int presetId;
}

/// <summary>A member of the squad whose formation is saved for a battle mode. The hero may not be on the board.</summary>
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

/// <summary>An artifact that is equipped in a squad preset.</summary>
public class ServerBattleFormationArtifact : ServerBattleFormationBase
{
    public int presetId;
}

/// <summary>A pet that is equipped in a squad preset.</summary>
public class ServerBattleFormationPet : ServerBattleFormationBase
{
    public int presetId;
}

/// <summary>An artifact in a formation that is saved for a battle mode.</summary>
public class ServerSavedFormationArtifact : ServerBattleFormationBase;

/// <summary>A pet in a formation that is saved for a battle mode.</summary>
public class ServerSavedFormationPet : ServerBattleFormationBase;

public class ServerMasteryBase
{
    public int presetId;
    public int did;
    public int level;
    public int battleMode; // SavedFormationBattleMode
}

/// <summary>A mastery in a squad preset.</summary>
public class ServerMasteryData : ServerMasteryBase;

/// <summary>A mastery in a formation that is saved for a battle mode.</summary>
public class ServerSavedFormationMastery : ServerMasteryBase;

public class ServerBattlePresetName
{
    public int presetId;
    public string name = "";
}

/// <summary>The squad preset that is selected for a battle mode.</summary>
public class ServerBattleModePreset
{
    public int battleMode; // PresetBattleMode
    public int presetId;
}

/// <summary>The battle power of a squad preset. The client reports changed values when it requests the notification dots.</summary>
public class ServerBattlePowerInfo
{
    public int presetId;
    public int battlePower;
}
