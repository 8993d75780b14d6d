/*
 * Fills the tables behind the store's lookups from CSV text and computes the accumulated
 * experience of their levels. The Load without parameters compares the current content index and
 * version with source, then either passes the texts on again or runs the full Load with
 * ReadContent as its supplier. The full Load stores its callbacks first, because TextAssetLoad
 * reads loadText for each table, and then assigns one field after another. SumLevels and
 * SumGuildExp must run after their table is assigned. Lists fetched before a reload belong to the
 * old tables, so callers should fetch them again.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Loads all tables. Every scene does this before it uses them, so that downloaded content is used immediately.</summary>
public sealed partial class ClientDataStore
{
    /// <summary>
    /// The placeholder takes the file name with its extension, so Skill.csv becomes
    /// Assets/DesignData/CSV/Skill.csv.
    /// </summary>
    private const string TableKey = "Assets/DesignData/CSV/{0}";

    /// <summary>
    /// Supplies the text for a content key. Until a Load sets it, it returns null, which
    /// TextAssetLoad turns into an empty table.
    /// </summary>
    private Func<string, TextAsset?> loadText = _ => null;
    /// <summary>
    /// Null if the last full Load was called without a callback for texts.
    /// </summary>
    private Action<List<ClientTextData>>? useTexts;

    /// <summary>The content from which the tables were loaded.</summary>
    private (ContentIndex? Content, int Version) source;

    /// <summary>Loads the tables from the current content, unless they are already loaded.</summary>
    public void Load()
    {
        // Read before the tables are loaded. If the content changes during loading, source keeps
        // the older version and the next call loads again.
        var now = (Content.Index, Content.Index.Version);
        // Both the index and its version must match. At first source holds a null index, which
        // can't equal the current one, so the first call does a full load.
        if (source == now)
        {
            // Set the texts again, because the text manager may contain other texts or another language.
            TextManager.Instance.SetText(texts.Rows);
            return;
        }

        // ReadContent throws for a file that is listed but unreadable, so such an error stops the
        // load here and the next line isn't reached.
        Load(ReadContent, TextManager.Instance.SetText);
        // Set only after everything succeeded, so that a failed load isn't mistaken for a finished
        // one.
        source = now;
    }

    /// <summary>
    /// Replaces all tables. Throws if a table's levels have a gap or the game-info file is malformed, possibly after some tables were replaced.
    /// </summary>
    /// <param name="content">Returns the text for a content key, or null.</param>
    /// <param name="useTexts">Called with the text table. Pass null if no texts are shown.</param>
    public void Load(Func<string, TextAsset?> content, Action<List<ClientTextData>>? useTexts = null)
    {
        // Forget the old source before touching any table. If a table throws, or if the caller
        // supplied its own content, the next call of the Load without parameters then reads
        // everything again instead of keeping these tables.
        source = default;
        // Must be set before the first TextAssetLoad, which would otherwise read from the previous
        // supplier.
        loadText = content;
        this.useTexts = useTexts;
        characterData = TextAssetLoad<ClientCharacterData>("Character.csv");
        characterLevel = TextAssetLoad<ClientCharacterLevel>("CharacterLevel.csv");
        skills = TextAssetLoad<ClientSkillData>("Skill.csv");
        statusEffects = TextAssetLoad<ClientStatusEffectData>("StatusEffect.csv");
        battleItems = TextAssetLoad<ClientBattleItem>("BattleItemData.csv");
        battleSynergies = TextAssetLoad<ClientBattleSynergy>("BattleSynergy.csv");
        characterExps = TextAssetLoad<ClientCharacterExp>("CharacterExp.csv");
        // Works on the rows just assigned, so it has to follow the line above. If it throws, the
        // tables up to here are new while the later ones still have their previous rows.
        SumLevels(characterExps);
        characterPromotion = TextAssetLoad<ClientCharacterPromotion>("CharacterPromotion.csv");
        SumLevels(characterPromotion);
        battleScenes = TextAssetLoad<ClientBattleScene>("BattleScene.csv");
        artifactData = TextAssetLoad<ClientArtifactData>("ArtifactData.csv");
        masteryData = TextAssetLoad<ClientMasteryData>("Mastery.csv");
        stageRounds = TextAssetLoad<ClientStageRound>("StageRound.csv");
        accountExpData = TextAssetLoad<ClientAccountExp>("AccountExpData.csv");
        SumLevels(accountExpData);
        artifactExpData = TextAssetLoad<ClientArtifactExp>("ArtifactExpData.csv");
        SumLevels(artifactExpData);
        LoadText();
        LoadGameInfo();
        itemData = TextAssetLoad<ClientItemData>("ItemData.csv");
        characterDraw = TextAssetLoad<ClientCharacterDraw>("DrawCharacter.csv");
        artifactDraw = TextAssetLoad<ClientArtifactDraw>("DrawArtifact.csv");
        shopData = TextAssetLoad<ClientShopData>("ShopData.csv");
        questData = TextAssetLoad<ClientQuestData>("QuestData.csv");
        characterGradeAbilities = TextAssetLoad<ClientCharacterGradeAbility>("CharacterGradeAbility.csv");
        skillLevelData = TextAssetLoad<ClientSkillLevelData>("SkillLevelData.csv");
        characterBaseStatus = TextAssetLoad<ClientCharacterBaseStatus>("CharacterStatusBase.csv");
        // Pets use the same row type as heroes but have their own file and table, so the two sets
        // of base values don't mix.
        petBaseStatus = TextAssetLoad<ClientCharacterBaseStatus>("PetStatusBase.csv");
        sceneDrops = TextAssetLoad<ClientSceneDrop>("SceneDropData.csv");
        characterDiceStatus = TextAssetLoad<ClientCharacterDiceStatus>("CharacterDiceStatus.csv");
        stageShopProducts = TextAssetLoad<ClientStageShopProduct>("StageShopProduct.csv");
        profilePortraits = TextAssetLoad<ClientProfilePortrait>("ProfilePortrait.csv");
        exclusiveWeapons = TextAssetLoad<ClientExclusiveWeapon>("ExclusiveWeapon.csv");
        exclusiveWeaponLevels = TextAssetLoad<ClientExclusiveWeaponLevel>("ExclusiveWeaponLevel.csv");
        exclusiveWeaponRunes = TextAssetLoad<ClientExclusiveWeaponRune>("ExclusiveWeaponRune.csv");
        gameConfigs = TextAssetLoad<ClientGameConfig>("GameConfig.csv");
        characterGrowthRate = TextAssetLoad<ClientCharacterGrowthRate>("CharacterGrowthRate.csv");
        attendances = TextAssetLoad<ClientAttendance>("Attendance.csv");
        pvpWeekendRewards = TextAssetLoad<ClientPvpWeekendReward>("PvPWeekendReward.csv");
        pvpWeekendRankingRewards = TextAssetLoad<ClientPvpWeekendRankingReward>("PvPWeekendRankingReward.csv");
        petData = TextAssetLoad<ClientPetData>("PetData.csv");
        petGradeData = TextAssetLoad<ClientPetGrade>("PetGradeData.csv");
        infiniteTowers = TextAssetLoad<ClientInfiniteTower>("InfiniteTower.csv");
        collectionRewards = TextAssetLoad<ClientCollectionReward>("CollectionReward.csv");
        achievements = TextAssetLoad<ClientAchievement>("Achievement.csv");
        seasonPassQuests = TextAssetLoad<ClientSeasonPassQuest>("SeasonPassQuest.csv");
        seasonPassRewards = TextAssetLoad<ClientSeasonPassReward>("SeasonPassReward.csv");
        tutorials = TextAssetLoad<ClientTutorial>("Tutorial.csv");
        contentsOpens = TextAssetLoad<ClientContentsOpen>("ContentsOpen.csv");
        sceneOpens = TextAssetLoad<ClientSceneOpen>("SceneOpen.csv");
        characterSkins = TextAssetLoad<ClientCharacterSkin>("CharacterSkin.csv");
        drawInfos = TextAssetLoad<ClientDrawInfo>("DrawInfo.csv");
        dispatches = TextAssetLoad<ClientDispatch>("Dispatch.csv");
        stageRoundRewards = TextAssetLoad<ClientStageRoundReward>("StageRoundReward.csv");
        stageBattleMissions = TextAssetLoad<ClientStageBattleMission>("StageBattleMission.csv");
        battleGroundRakingRewards = TextAssetLoad<ClientRankingReward>("BattleGroundRankingReward.csv");
        shopClearChapterRewards = TextAssetLoad<ClientShopClearChapterReward>("ShopClearChapterReward.csv");
        guildExp = TextAssetLoad<ClientGuildExp>("GuildExp.csv");
        // Unlike SumLevels, this adds up the rows in table order and doesn't check the levels. The
        // file must therefore list guild levels in ascending order, which GetGuildLevelByExp also
        // depends on. With NeedExp 100 and 200 the totals are 0 and 100, so 50 experience gives
        // the level of the first row.
        SumGuildExp();
        guildEmblems = TextAssetLoad<ClientGuildEmblem>("GuildEmblem.csv");
        statusEffectLevelData = TextAssetLoad<ClientStatusEffectLevelData>("StatusEffectLevelData.csv");
        dispatchBoxRewards = TextAssetLoad<ClientDispatchBoxReward>("DispatchBoxReward.csv");
        advertisementRewards = TextAssetLoad<ClientAdvertisementReward>("AdvertisementReward.csv");
        randomBoxRates = TextAssetLoad<ClientRandomBoxRate>("RandomBoxRate.csv");
        shopRandomBoxes = TextAssetLoad<ClientShopRandomBox>("ShopRandomBox.csv");
        eventData = TextAssetLoad<ClientEventData>("EventData.csv");
        drawCountRates = TextAssetLoad<ClientDrawCountRate>("DrawCountRate.csv");
        periodicDailyQuests = TextAssetLoad<ClientPeriodicDailyQuest>("PeriodicDailyQuest.csv");
        // This file is separated by commas, not by the default vertical bar, so the separator must
        // be passed.
        prohibitedWords = TextAssetLoad<ClientProhibitedWord>("ProhibitedWords.csv", ",");
        RefillProhibitedWords();
        guildRaid = TextAssetLoad<ClientGuildRaid>("GuildRaid.csv");
        battleGuildRaidRakingRewards = TextAssetLoad<ClientRankingReward>("GuildRaidRankingReward.csv");
        eventBossDungeons = TextAssetLoad<ClientEventBossDungeon>("EventBossDungeon.csv");
        stageTwoXRewards = TextAssetLoad<ClientStageTwoXReward>("StageTwoXReward.csv");
        accountTitles = TextAssetLoad<ClientAccountTitle>("AccountTitle.csv");
        battleRoulettes = TextAssetLoad<ClientBattleRoulette>("BattleRoulette.csv");
        alchemistNodes = TextAssetLoad<ClientAlchemistNode>("AlchemistNode.csv");
        stageDifficultyLevels = TextAssetLoad<ClientStageDifficultyLevel>("StageDifficultyLevel.csv");
        accessories = TextAssetLoad<ClientAccessoryData>("AccessoryData.csv");
        accessoryOptions = TextAssetLoad<ClientAccessoryOption>("AccessoryOption.csv");
        alchemistDungeonBuffs = TextAssetLoad<ClientAlchemistDungeonBuff>("AlchemistDungeonBuff.csv");
        sceneBattleInfos = TextAssetLoad<ClientSceneBattleInfo>("SceneBattleInfo.csv");
        trialDungeons = TextAssetLoad<ClientTrialDungeon>("TrialDungeon.csv");
        guildRaidRewards = TextAssetLoad<ClientGuildRaidReward>("GuildRaidReward.csv");
        characterStoryInfos = TextAssetLoad<ClientCharacterStoryInfo>("CharacterStoryInfo.csv");
        characterStoryDialogs = TextAssetLoad<ClientCharacterStoryDialog>("CharacterStoryDialog.csv");
        lobbyBanners = TextAssetLoad<ClientLobbyBanner>("LobbyBanner.csv");
    }

    /// <summary>
    /// Looked up again at each use, so it follows World.Current when the scene changes.
    /// </summary>
    private static ContentSystem Content => World.Current.Service<ContentSystem>();

    /// <summary>
    /// Reads a table. Throws if the file exists but can't be read, because an unreadable table must not be treated as an empty one.
    /// </summary>
    private static TextAsset? ReadContent(string key) =>
        Content.Load<TextAsset>(key)
        ?? (Content.Index.TryFind(key, out _) ? throw new InvalidDataException($"{key} cannot be read.") : null);

    /// <summary>Loads a table, or returns an empty one if its file doesn't exist.</summary>
    private Table<T> TextAssetLoad<T>(string dataName, string separator = "|") where T : class =>
        loadText(string.Format(TableKey, dataName)) is { } asset ? new(CSVParser.Read<T>(asset, separator)) : new();

    /// <summary>Sets the accumulated experience of each level to the sum of all lower levels. The rows can be in any order.</summary>
    private static void SumLevels<T>(Table<T> table) where T : class, ILevelRow
    {
        // The totals are written into the table's own row objects, so later lookups see them
        // without a new table being built.
        var rows = table.Rows;
        var sum = 0;
        // Asking for each level from 1 to the row count also catches duplicates: three rows with
        // levels 1, 2 and 2 fail at level 3. An empty table skips the loop and is accepted.
        for (var level = 1; level <= rows.Count; level++)
        {
            var row = rows.Find(row => row.Level == level)
                ?? throw new InvalidDataException(
                    $"{typeof(T).Name} has {rows.Count} rows but none of level {level}; expected 1 to {rows.Count}.");
            // Assign before adding, so that a row's total leaves out its own Exp. Levels 1 to 3
            // with Exp 100, 200 and 300 get 0, 100 and 300; the other order would give 100, 300
            // and 600.
            row.AccumulateExp = sum;
            sum += row.Exp;
        }
    }
}
