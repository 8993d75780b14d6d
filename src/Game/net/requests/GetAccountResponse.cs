/*
 * Holds a snapshot of the player in one response: the account record, heroes, equipment,
 * formations, progress and shop counters. It is plain data without methods, and the receiver has
 * to read isExistAccount first to know whether there is an account behind the other fields. Lists
 * start empty and single objects start null, so the two kinds need different checks when data is
 * absent.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>Most of the player's state. Windows request the rest when they open.</summary>
public class GetAccountResponse : HttpResponse
{
    /// <summary>
    /// False until set, so a response that leaves it out reads as a player without an account.
    /// </summary>
    public bool isExistAccount; // False if the signed-in user doesn't have an account yet.
    public bool isWhite;
    /// <summary>
    /// Nothing in this class ties it to isExistAccount, so test it for null as well.
    /// </summary>
    public ServerAccount? account;
    public List<ServerCharacterData> characters = [];
    public List<ServerBattleSquad> battleFormations = [];
    public List<ServerArtifactData> artifacts = [];
    public List<ServerBattleFormationArtifact> battleFormationArtifacts = [];
    public List<ServerMasteryData> masteryData = [];
    public List<ServerItemData> itemData = [];
    public List<ServerBattleScene> battleScenes = [];
    public List<ServerCharacterDiceStatus> characterDiceStatus = [];
    public List<ServerExclusiveWeapon> exclusiveWeapons = [];
    public List<ServerInventoryRune> inventoryRune = [];
    public List<ServerCharacterWeaponRune> characterWeaponRune = [];
    public List<ServerPetData> pets = [];
    public List<ServerBattleFormationPet> battleFormationPets = [];
    public List<ServerQuestData> quests = [];
    public ServerInfiniteTower? infiniteTower;
    public List<ServerAdvertisementReward> advertisementRewards = [];
    public List<ServerTutorialProgress> tutorialProgresses = [];
    public List<ServerCharacterSkin> characterSkins = [];
    public List<ServerShopBuyCount> shopBuyCounts = [];
    public List<ServerEventAttendance> eventAttendances = [];
    public List<ServerCollectionReward> collectionReward = [];
    public List<ServerStageRoundReward> stageRoundRewards = [];
    public List<ServerStageBattleMission> stageBattleMissions = [];
    public List<ServerBattlePresetName> battlePresetNames = [];
    public List<ServerBattleModePreset> battleModePresets = [];
    public List<ServerShopOutbreakProduct> shopOutbreakProducts = [];
    public List<ServerPlatformLink> platformLinks = [];
    /// <summary>
    /// GetGuildResponse uses the same type with id 0 for a player without a guild, so check the id
    /// as well as null.
    /// </summary>
    public ServerGuild? guild;
    public List<ServerInventoryAccessory> inventoryAccessories = [];
    public List<ServerAccessoryOption> accessoryOptions = [];
    public List<ServerCharacterAccessory> characterAccessories = [];
    /// <summary>
    /// The buffs are in the two lists below and not reached through this field, so they can be
    /// looped over even when it is null.
    /// </summary>
    public ServerAlchemistDungeon? alchemistDungeon;
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
    public List<ServerCharacterStoryReward> characterStoryRewards = [];
    public List<ServerDispatchCharacter> dispatchCharacters = [];
    public List<ServerBattleSceneStory> battleSceneStories = [];
}
