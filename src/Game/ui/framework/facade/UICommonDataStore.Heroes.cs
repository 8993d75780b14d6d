/*
 * Serves hero screens with character, skill, status effect, skin, story, rating, synergy and
 * collection data. Client-typed definitions are read from Data and Server-typed player records
 * from State, often under nearly equal names, so the return type tells which side a method reads.
 * Every method here is a plain read that passes its arguments through unchanged. Single
 * definitions looked up by id are nullable, so callers must cope with an id that has no row.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Window;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ServerCharacterData> GetServerCharacters() => State.GetCharacters();
    public ServerCharacterData? GetServerCharacter(int did) => State.GetCharacter(did);
    /// <summary>
    /// Queries a separate State method from GetServerCharacter, so the same character id can give a
    /// different record from each.
    /// </summary>
    public ServerCharacterData? GetOtherInfoCharacter(int characterId) => State.GetOtherInfoCharacter(characterId);
    public ClientCharacterData? GetCharacterData(int did) => Data.GetCharacterData(did);
    public List<ClientCharacterData> GetCharacterDataAll() => Data.GetCharacterDataAll();
    public List<ClientCharacterExp> GetCharacterExp() => Data.GetCharacterExp();
    public List<ClientCharacterPromotion> GetCharacterPromotion() => Data.GetCharacterPromotion();
    public List<ClientCharacterGradeAbility> GetCharacterGradeAbility() => Data.GetCharacterGradeAbility();
    public ClientCharacterGradeAbility? GetCharacterGradeAbility(int characterId, int grade) =>
        Data.GetCharacterGradeAbility(characterId, grade);
    /// <summary>
    /// Has the same parameters and return type as the grade lookup above but runs a different Data
    /// query, so swapping the two compiles without warning and may change the ability shown.
    /// </summary>
    public ClientCharacterGradeAbility? GetCharacterReachedGradeAbility(int characterId, int grade) =>
        Data.GetCharacterReachedGradeAbility(characterId, grade);
    public ClientSkillData? GetSkillData(int skillId) => Data.GetSkillData(skillId);
    /// <summary>
    /// Takes a level and still returns ClientSkillData, whereas GetSkillLevelData returns the
    /// separate ClientSkillLevelData type for the same pair of arguments.
    /// </summary>
    public ClientSkillData? GetSkillDataAtLevel(int skillId, int level) => Data.GetSkillDataAtLevel(skillId, level);
    public ClientSkillLevelData? GetSkillLevelData(int skillId, int skillLevel) => Data.GetSkillLevelData(skillId, skillLevel);
    public ClientStatusEffectData? GetStatusEffectData(int statusEffectId) => Data.GetStatusEffectData(statusEffectId);
    public ClientStatusEffectLevelData? GetStatusEffectLevelData(int statusEffectId, int statusEffectLevel) =>
        Data.GetStatusEffectLevelData(statusEffectId, statusEffectLevel);
    /// <summary>
    /// Gives the character's own dice statuses from State; the definition of each is found through
    /// GetCharacterDiceStatusData, which is keyed by status id and not by character id.
    /// </summary>
    public List<ServerCharacterDiceStatus> GetCharacterDiceStatus(int characterId) => State.GetCharacterDiceStatus(characterId);
    public ClientCharacterDiceStatus? GetCharacterDiceStatusData(int statusId) => Data.GetCharacterDiceStatusData(statusId);
    public List<ClientCharacterDiceStatus> GetCharacterDiceStatusData() => Data.GetCharacterDiceStatusData();
    public List<ClientCharacterSkin> GetCharacterSkinData(int characterId) => Data.GetCharacterSkinData(characterId);
    public List<ServerCharacterSkin> GetCharacterSkins(int characterId) => State.GetCharacterSkin(characterId);
    /// <summary>
    /// Finds a shop row from a character and skin pair, and may be null, so check it before showing
    /// a price or a buy button.
    /// </summary>
    public ClientShopData? GetCharacterSkinProductData(int characterId, int skinId) =>
        Data.GetCharacterSkinProductData(characterId, skinId);
    public List<ClientCharacterStoryInfo> GetCharacterStoryInfos(int characterId) => Data.GetCharacterStoryInfos(characterId);
    public List<ClientCharacterStoryDialog> GetCharacterStoryDialogs(int dialogId) => Data.GetCharacterStoryDialogs(dialogId);
    public ServerCharacterStoryReward? GetCharacterStoryReward(int characterId, int grade) =>
        State.GetCharacterStoryReward(characterId, grade);
    /// <summary>
    /// This and the comment getter below take no character id: they read whatever State currently
    /// holds in MyHeroScore and MyHeroComment, so the caller must know which hero those values
    /// belong to.
    /// </summary>
    public ServerHeroScore GetMyCharacterScore() => State.MyHeroScore;
    public ServerHeroComment GetMyCharacterComment() => State.MyHeroComment;
    public List<ServerHeroComment> GetCharacterComments(int characterId, CharacterScoreSortType sortType) =>
        State.GetCharacterComments(characterId, sortType);
    public List<ClientBattleSynergy> GetBattleSynergyData() => Data.GetBattleSynergyAll();
    /// <summary>
    /// Definitions for a category and type; GetCollectionReward takes the same two arguments and
    /// returns the State records to compare them with.
    /// </summary>
    public List<ClientCollectionReward> GetCollectionRewardData(CollectionCategory collectionCategory, CollectionType collectionType) =>
        Data.GetCollectionReward(collectionCategory, collectionType);
    public List<ServerCollectionReward> GetCollectionReward(CollectionCategory collectionCategory, CollectionType collectionType) =>
        State.GetCollectingBookReward(collectionCategory, collectionType);
    public bool CheckCollectionAlarmCharacter(int characterId) => State.CheckCollectionAlarmCharacter(characterId);
    public bool CheckCollectionAlarmPet(int petId) => State.CheckCollectionAlarmPet(petId);
}
