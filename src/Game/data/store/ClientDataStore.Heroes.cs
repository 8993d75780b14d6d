/*
 * Answers lookups about heroes from tables that start out empty and are replaced one by one when
 * Load runs, so a query before loading finds no row instead of failing on a null table. Lookups
 * for a single row compare a key, often a tuple of two columns, and give null if no row matches.
 * The methods without parameters hand out the table's own Rows, so callers must treat these lists
 * as read-only and fetch them again after a reload.
 */
using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Table lookups for heroes, and for their growth, looks and stories.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientCharacterData> characterData = new();
    private Table<ClientCharacterLevel> characterLevel = new();
    private Table<ClientCharacterExp> characterExps = new();
    private Table<ClientCharacterPromotion> characterPromotion = new();
    private Table<ClientCharacterGradeAbility> characterGradeAbilities = new();
    private Table<ClientCharacterBaseStatus> characterBaseStatus = new();
    private Table<ClientCharacterGrowthRate> characterGrowthRate = new();
    private Table<ClientCharacterDiceStatus> characterDiceStatus = new();
    private Table<ClientCharacterDraw> characterDraw = new();
    private Table<ClientCharacterSkin> characterSkins = new();
    private Table<ClientCharacterStoryInfo> characterStoryInfos = new();
    private Table<ClientCharacterStoryDialog> characterStoryDialogs = new();

    public List<ClientCharacterData> GetCharacterDataAll() => characterData.Rows;

    /// <summary>
    /// Gives null for an unknown id. GetCharacterSynergies relies on this to fall back to an empty
    /// list.
    /// </summary>
    public ClientCharacterData? GetCharacterData(int characterId) =>
        characterData.First(static row => row.Id, characterId);

    /// <summary>Returns the hero's synergies, or an empty list for an unknown hero. Don't change the list, because it belongs to the table.</summary>
    public List<SynergyType> GetCharacterSynergies(int characterId) => GetCharacterData(characterId)?.SynergyList ?? [];

    /// <summary>
    /// The level comes before the hero id here, unlike in GetCharacterGradeAbility. Both are ints,
    /// so swapped arguments compile and simply look up the wrong key.
    /// </summary>
    public ClientCharacterLevel? GetCharacterLevel(int level, int characterId) =>
        characterLevel.First(static row => (row.Level, row.Id), (level, characterId));

    public List<ClientCharacterExp> GetCharacterExp() => characterExps.Rows;

    /// <summary>
    /// Load rejects this table unless its n rows cover the levels 1 to n, so with 60 rows the
    /// levels 0 and 61 both give null.
    /// </summary>
    public ClientCharacterExp? GetCharacterExp(int level) => characterExps.First(static row => row.Level, level);

    public List<ClientCharacterPromotion> GetCharacterPromotion() => characterPromotion.Rows;

    /// <summary>
    /// The grade is compared with the Level column. Load checks that column for gaps, so valid
    /// grades start at 1 and end at the number of rows.
    /// </summary>
    public ClientCharacterPromotion? GetCharacterPromotion(int grade) =>
        characterPromotion.First(static row => row.Level, grade);

    public List<ClientCharacterGradeAbility> GetCharacterGradeAbility() => characterGradeAbilities.Rows;

    /// <summary>
    /// Matches the exact grade only. If a hero has rows for grades 1, 3 and 5, grade 4 gives null
    /// here, while GetCharacterReachedGradeAbility gives the row of grade 3.
    /// </summary>
    public ClientCharacterGradeAbility? GetCharacterGradeAbility(int characterId, int grade) =>
        characterGradeAbilities.First(static row => (row.CharacterId, row.Grade), (characterId, grade));

    /// <summary>Returns the abilities of all grades that a hero has reached.</summary>
    public List<ClientCharacterGradeAbility> GetCharacterLowerGradeAbilities(int characterId, int grade) =>
        characterGradeAbilities.Rows.FindAll(row => row.CharacterId == characterId && row.Grade <= grade);

    /// <summary>
    /// Returns the ability of the highest grade that a hero has reached. Only this ability determines the status effects and the skill level.
    /// </summary>
    public ClientCharacterGradeAbility? GetCharacterReachedGradeAbility(int characterId, int grade) =>
        GetCharacterLowerGradeAbilities(characterId, grade).MaxBy(static row => row.Grade);

    public List<ClientCharacterBaseStatus> GetCharacterBaseStatus() => characterBaseStatus.Rows;

    /// <summary>
    /// Rows are keyed by growth target and class, not by hero, so heroes that share both also share
    /// one row.
    /// </summary>
    public ClientCharacterBaseStatus? GetCharacterBaseStatus(
        CharacterGrowthTargetType growthTargetType, CharacterClassType classType) =>
        characterBaseStatus.First(static row => (row.ETargetType, row.EClassType), (growthTargetType, classType));

    public ClientCharacterGrowthRate? GetCharacterGrowthRate(
        CharacterGrowthTargetType targetType, CharacterClassType classType) =>
        characterGrowthRate.First(static row => (row.ECharacterGrowthTargetType, row.EClassType), (targetType, classType));

    public List<ClientCharacterDiceStatus> GetCharacterDiceStatusData() => characterDiceStatus.Rows;

    public ClientCharacterDiceStatus? GetCharacterDiceStatusData(int statusId) =>
        characterDiceStatus.First(static row => row.Id, statusId);

    public List<ClientCharacterDraw> GetCharacterDraw() => characterDraw.Rows;

    public List<ClientCharacterSkin> GetCharacterSkinData(int characterId) =>
        characterSkins.All(static row => row.CharacterId, characterId);

    /// <summary>
    /// Both ids must match, so the id of a skin that only another hero has gives null.
    /// </summary>
    public ClientCharacterSkin? GetCharacterSkinData(int characterId, int skinId) =>
        characterSkins.First(static row => (row.CharacterId, row.Id), (characterId, skinId));

    public List<ClientCharacterStoryInfo> GetCharacterStoryInfos(int characterId) =>
        characterStoryInfos.All(static row => row.CharacterId, characterId);

    public ClientCharacterStoryInfo? GetCharacterStoryInfo(int characterId, int grade) =>
        characterStoryInfos.First(static row => (row.CharacterId, row.Grade), (characterId, grade));

    /// <summary>
    /// The key is a dialog id, not a hero id, and several rows can share it.
    /// </summary>
    public List<ClientCharacterStoryDialog> GetCharacterStoryDialogs(int dialogId) =>
        characterStoryDialogs.All(static row => row.DialogId, dialogId);
}
