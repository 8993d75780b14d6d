using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>One hero of a saved formation.</summary>
public class ServerSavedFormationCharacter
{
    public int characterId;
    public int battleGrade; // Merge grade in the battle.
    public int positionIndex; // Ground cell, 0 to 27.
    public string equipItemIds = ""; // Battle item ids joined with "@".
    public int phase = 1; // Total-war squad, 1 or 2; entries without the member belong to the first.
    public int battleMode; // SavedFormationBattleMode
}

/// <summary>A squad arrangement that the server keeps for a mode.</summary>
public class SavedFormation
{
    public List<ServerSavedFormationCharacter> savedFormation = [];
    public List<ServerSavedFormationArtifact> savedFormationArtifact = [];
    public List<ServerSavedFormationPet> savedFormationPet = [];
    public List<ServerSavedFormationMastery> savedFormationMastery = [];
    public List<ServerSavedFormationPreset> savedFormationPreset = [];
}

/// <summary>Another player's squad preset.</summary>
public class OtherFormation
{
    public List<ServerBattleSquad> battleFormation = [];
    public List<ServerBattleFormationArtifact> battleFormationArtifact = [];
    public List<ServerBattleFormationPet> battleFormationPet = [];
    public List<ServerMasteryData> mastery = [];
}

/// <summary>The opponent found by matchmaking, with all that the battle needs to build the enemy team.</summary>
public class PvPOpponent
{
    public string nickName = "";
    public int score;
    public int profilePortraitId;
    public int accountExp;
    public List<ServerCharacterData> characters = [];
    public List<ServerSavedFormationCharacter> savedFormation = [];
    public List<ServerCharacterDiceStatus> characterDiceStatus = [];
    public List<ServerExclusiveWeapon> exclusiveWeapon = [];
    public List<ServerCharacterWeaponRune> characterWeaponRune = [];
    public List<ServerInventoryRune> runes = [];
    public List<ServerCharacterAccessory> characterAccessories = [];
    public List<ServerInventoryAccessory> accessories = [];
    public List<ServerAccessoryOption> accessoryOptions = [];
    public List<ServerSavedFormationArtifact> savedFormationArtifact = [];
    public List<ServerArtifactData> artifacts = [];
    public List<ServerSavedFormationMastery> savedMastery = [];
    public List<ServerPetData> pets = [];
    public List<ServerBattleFormationPet> savedFormationPet = [];
}
