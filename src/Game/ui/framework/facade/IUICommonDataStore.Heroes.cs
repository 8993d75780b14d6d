/*
 * Brings together what windows about heroes show: Server records, Client rows of the design data,
 * and comments and scores. Lookups start from ids such as characterId, skillId or dialogId; since
 * these are ints, the compiler doesn't notice an id of the wrong kind. Skills and status effects
 * keep their base row and level row apart, so a window needs both the id and the level for the
 * second.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Window;

namespace Karvex.UI;

/// <summary>Gives access to heroes with their skills, skins, dice lines (random stat bonuses) and stories, and to the collection book.</summary>
public partial interface IUICommonDataStore
{
    List<ServerCharacterData> GetServerCharacters();
    ServerCharacterData? GetServerCharacter(int did);
    ServerCharacterData? GetOtherInfoCharacter(int characterId);
    ClientCharacterData? GetCharacterData(int did);
    List<ClientCharacterData> GetCharacterDataAll();
    List<ClientCharacterExp> GetCharacterExp();
    List<ClientCharacterPromotion> GetCharacterPromotion();
    List<ClientCharacterGradeAbility> GetCharacterGradeAbility();
    ClientCharacterGradeAbility? GetCharacterGradeAbility(int characterId, int grade);
    /// <summary>
    /// Has the same parameters and return type as GetCharacterGradeAbility(characterId, grade), so
    /// a mix-up compiles.
    /// </summary>
    ClientCharacterGradeAbility? GetCharacterReachedGradeAbility(int characterId, int grade);
    ClientSkillData? GetSkillData(int skillId);
    /// <summary>
    /// Returns the skill data for the level, while GetSkillLevelData returns the separate level
    /// row.
    /// </summary>
    ClientSkillData? GetSkillDataAtLevel(int skillId, int level);
    ClientSkillLevelData? GetSkillLevelData(int skillId, int skillLevel);
    ClientStatusEffectData? GetStatusEffectData(int statusEffectId);
    ClientStatusEffectLevelData? GetStatusEffectLevelData(int statusEffectId, int statusEffectLevel);
    List<ServerCharacterDiceStatus> GetCharacterDiceStatus(int characterId);
    /// <summary>
    /// Takes the statusId of a dice line, not a characterId as GetCharacterDiceStatus does.
    /// </summary>
    ClientCharacterDiceStatus? GetCharacterDiceStatusData(int statusId);
    List<ClientCharacterDiceStatus> GetCharacterDiceStatusData();
    List<ClientCharacterSkin> GetCharacterSkinData(int characterId);
    List<ServerCharacterSkin> GetCharacterSkins(int characterId);
    ClientShopData? GetCharacterSkinProductData(int characterId, int skinId);
    List<ClientCharacterStoryInfo> GetCharacterStoryInfos(int characterId);
    List<ClientCharacterStoryDialog> GetCharacterStoryDialogs(int dialogId);
    ServerCharacterStoryReward? GetCharacterStoryReward(int characterId, int grade);
    /// <summary>
    /// Takes no characterId, so the caller can't choose the hero whose score is returned.
    /// </summary>
    ServerHeroScore GetMyCharacterScore();
    ServerHeroComment GetMyCharacterComment();
    List<ServerHeroComment> GetCharacterComments(int characterId, CharacterScoreSortType sortType);
    List<ClientBattleSynergy> GetBattleSynergyData();
    List<ClientCollectionReward> GetCollectionRewardData(CollectionCategory collectionCategory, CollectionType collectionType);
    List<ServerCollectionReward> GetCollectionReward(CollectionCategory collectionCategory, CollectionType collectionType);
    bool CheckCollectionAlarmCharacter(int characterId);
    bool CheckCollectionAlarmPet(int petId);
}
