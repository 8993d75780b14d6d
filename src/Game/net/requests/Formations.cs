using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>A hero in a saved formation.</summary>
public class ServerSavedFormationCharacter
{
    public int characterId;
    public int battleGrade; // The hero's grade in the battle, which increases by merging.
    public int positionIndex; // The cell where the hero stands. The 28 cells for the player's heroes have the indices 0 to 27.
    public string equipItemIds = ""; // The ids of the equipped battle items, separated by "@".
    public int phase = 1; // The hero's squad in a total war, 1 or 2. If the member is missing in the data, the hero belongs to the first squad.
    public int battleMode; // SavedFormationBattleMode
}

/// <summary>The formations that the server keeps for one or more battle modes.</summary>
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

/// <summary>The opponent found by matchmaking, with all data that the battle needs to create the enemy squad.</summary>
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
