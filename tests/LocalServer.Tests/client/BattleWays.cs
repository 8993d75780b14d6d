/*
 * Lists, for each battle mode, the lobby actions that a caller has to run in order, one screen
 * after another, with the start of the battle last. To chooses the list, with ToDuel for the two
 * duel modes and ToEvent for modes without a branch of their own. For the formation board, a
 * caller runs the same list but puts the result of ToBoard in place of the last action. Nothing
 * happens until the actions are run on the lobby's event handler.
 */
using LobbyAction = System.Action<Karvex.UI.IUILobbyEventHandler>;

namespace Karvex.LocalServer.Tests;

/// <summary>The clicks that lead from the lobby's home screen to the battles of each mode.</summary>
internal static class BattleWays
{
    /// <summary>
    /// The raid names its boss when it is selected and again when it starts, so both clicks share
    /// this number.
    /// </summary>
    private const int Boss = 1;
    private const int AlchemistSquad = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
    private const int Trial = GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID;

    /// <summary>
    /// The actions read this only when they run, so they aim at the first step not cleared at that
    /// moment: with clearNodeId 4, the click goes to node 5.
    /// </summary>
    private static ServerDataStore Store => ServerDataStore.Instance;

    /// <summary>Returns the clicks that lead to a battle of the mode. The last one starts the battle.</summary>
    public static LobbyAction[] To(SceneType mode, int stage = 1) => mode switch
    {
        SceneType.Stage => [it => it.OnClick_BattleModeBtn(BattleMode.Stage), it => it.OnClick_BattleChapter(stage), it => it.OnClick_StartBattle(stage)],
        SceneType.DailyDungeon =>
        [
            it => it.OnClick_BattleModeBtn(BattleMode.DailyDungeon), it => it.OnClick_DailyDungeonSlot(DailyDungeonType.GoldDungeon),
            it => it.OnClick_StartBattle(SceneOf(mode)),
        ],
        SceneType.PvPBattleNormal => ToDuel(PvPType.Normal),
        SceneType.PvPBattleTotalWar => ToDuel(PvPType.TotalWar),
        SceneType.InfiniteTower => [it => it.OnClick_BattleModeBtn(BattleMode.InfiniteTower), it => it.OnClick_StartBattle(SceneOf(mode))],
        SceneType.BattleGround => [it => it.OnClick_BattleModeBtn(BattleMode.BattleGround), it => it.OnClick_StartBattle(SceneOf(mode))],
        SceneType.GuildRaidBoss => [it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(Boss), it => it.OnClick_StartGuildRaid(Boss)],
        SceneType.AlchemistDungeon =>
        [
            it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon), it => it.OnClick_SkipAlchemistBuffSelect(),
            it => it.OnClick_AlchemistNode(Store.alchemistDungeon.clearNodeId + 1),
            it => it.OnClick_SquadPresetNum(PresetBattleMode.AlchemistDungeon, AlchemistSquad), it => it.OnClick_StartAlchemistBattle(),
        ],
        SceneType.TrialDungeon =>
        [
            it => it.OnClick_BattleModeBtn(BattleMode.Trial), it => it.OnClick_SquadPresetNum(PresetBattleMode.Trial, Trial),
            it => it.OnClick_StartTrialBattle(Store.trialDungeon.clearedStageId + 1),
        ],
        _ => ToEvent(mode.GetEventType()!.Value, SceneOf(mode)),
    };

    /// <summary>
    /// The type is passed both when the mode is chosen and when the duel starts, and the two must
    /// agree.
    /// </summary>
    public static LobbyAction[] ToDuel(PvPType type) =>
        [it => it.OnClick_OpenPvPWindowBtn(), it => it.OnClick_PvPModeBtn(type), it => it.OnClick_PvPBattleStartBtn(isUseAdditionalCount: false, type)];

    /// <summary>Returns the click that opens the formation board of the mode. It replaces the last click of <see cref="To"/>.</summary>
    public static LobbyAction ToBoard(SceneType mode) => mode switch
    {
        SceneType.PvPBattleNormal => it => it.OnClick_StartPvPSetFormation(PvPType.Normal),
        SceneType.PvPBattleTotalWar => it => it.OnClick_StartPvPSetFormation(PvPType.TotalWar),
        SceneType.GuildRaidBoss => it => it.OnClick_StartRaidSetFormation(Boss),
        SceneType.InfiniteTower => it => it.OnClick_SelectPresetFormation(SavedFormationBattleMode.InfiniteTower),
        _ => it => it.OnClick_SelectPresetFormation(SavedFormationBattleMode.GoldDungeon),
    };

    /// <summary>
    /// The mode must have a battle scene in the client's data, because a missing one causes an
    /// exception. Most lists look it up only when the click runs, but for events it is needed at
    /// once, while the list is being built, and the mode must then also have an event type.
    /// </summary>
    public static int SceneOf(SceneType mode) => ClientDataStore.Instance.GetBattleSceneType(mode)!.Id;

    /// <summary>Returns the clicks that start the first difficulty of the event that isn't cleared yet.</summary>
    private static LobbyAction[] ToEvent(GameEventType type, int scene) =>
    [
        it => it.OnClick_EventBossDungeon(type, CodeHelper.GetEventDungeonSubId(type, scene)),
        it => it.OnClick_EventBossDungeonChallenge(scene, Store.eventBossDungeon.clearDifficulty + 1),
    ];
}
