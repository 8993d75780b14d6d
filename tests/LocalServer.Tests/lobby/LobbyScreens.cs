/*
 * Builds the catalogue of click sequences that tests replay in the lobby, each starting at the
 * home screen and ending at one window. All joins the themed groups, and From expands a shared
 * beginning into several sequences. Nothing is clicked here: the entries are delegates, and
 * LongVisitTests passes them to Do one by one after closing all windows. Ids that depend on game
 * data or on the account's progress are looked up when a click runs, so ClientDataStore and
 * ServerDataStore must be filled by then.
 */
using Karvex.UI;
using LobbyAction = System.Action<Karvex.UI.IUILobbyEventHandler>;

namespace Karvex.LocalServer.Tests;

/// <summary>The ways from the home screen to the windows that the player can open in the lobby. Each way is a sequence of clicks.</summary>
internal static class LobbyScreens
{
    /// <summary>
    /// Arguments for the clicks below. Stage serves as the chapter argument and as the stage
    /// argument, and TicketsPerSummon has to agree with DrawCountType.Count10, with which it is
    /// passed.
    /// </summary>
    private const int Hero = 1, Pet = 1, Artifact = 1, Stage = 1, Preset = 1, Boss = 1, Season = 1, TicketsPerSummon = 10;

    /// <summary>
    /// The first way does nothing and so stands for the home window itself. The order must be the
    /// same at each access, because the daily reset test pairs the results of two runs by position.
    /// </summary>
    public static IEnumerable<LobbyAction[]> All =>
    [
        [_ => { }], .. Account, .. Heroes, .. Shops, .. Guild, .. Duels, .. Modes, .. Stages, .. Idle,
        [it => it.OnClick_MailBtn()], [it => it.OnClick_QuestBtn()], [it => it.OnClick_PeriodicDailyQuest()], [it => it.OnClick_OpenFriendWindow()],
        [it => it.OnClick_OpenCollectionBook()], [it => it.OnClick_OpenAttendanceWindow()], [it => it.OnClick_ContentsHelpBtn(ContentsHelpType.GuildRaid)],
    ];

    private static ClientDataStore Data => ClientDataStore.Instance;

    /// <summary>
    /// Each From here also yields its opening click alone. The profile button with two further
    /// clicks, for example, gives three ways.
    /// </summary>
    private static IEnumerable<LobbyAction[]> Account =>
    [
        .. From([it => it.OnClick_ProfileBtn()], it => it.OnClick_ProfilePortrait(), it => it.OnClick_ChangeNicknameBtn()),
        .. From([it => it.OnClick_OptionBtn()], it => it.OnClick_OpenChangeServer()),
        [it => it.OnClick_AccountTitleInfoBtn()],
        .. From([it => it.OnClick_RankingInfoBtn()], it => it.OnClick_BattlePowerRankingSlotInfo(Rival, Preset)),
    ];

    /// <summary>
    /// Windows that lie two clicks deep repeat the click on the hero, because each way has to be
    /// complete from the home screen. The mastery click takes the first entry of its category, so
    /// that category must not be empty.
    /// </summary>
    private static IEnumerable<LobbyAction[]> Heroes =>
    [
        .. From([it => it.OnClick_CharacterBtn()], it => it.OnClick_PresetDropDownEditBtn(Preset), it => it.OnClick_PetInfoBtn(Preset, Pet),
            it => it.OnClick_FormationArtifactSlot(PresetBattleMode.EditSquad, Preset, Artifact), it => it.OnClick_ResetArtifactBtn(),
            it => it.OnClick_CategorySlot(Preset, Data.GetMasteryCategoryAll((MasteryCategory)1)[0].Id)),
        .. From([it => it.OnClick_CharacterSlot(Hero)], it => it.OnClick_IllustrateBtn(Hero), it => it.OnClick_CharacterScoreBtn(Hero)),
        .. From([it => it.OnClick_CharacterSlot(Hero), it => it.OnClick_OpenSkinWindow(Hero)], it => it.OnClick_OpenSkinPurchaseWindow(Hero, 2)),
        .. From([it => it.OnClick_CharacterSlot(Hero), it => it.OnClick_CharacterDiceStatusBtn(Hero)],
            it => it.OnClick_OpenAutoDiceCharacterStatus(Hero), it => it.OnClick_CharacterDiceStatusRateBtn()),
        .. From([it => it.OnClick_CharacterSlot(Hero), it => it.OnClick_OpenExclusiveWeaponBtn(Hero, 0)], it => it.OnClick_OpenSellRuneWindowBtn()),
        .. From([it => it.OnClick_CharacterSlot(Hero), it => it.OnClick_OpenAccessoryWindow(Hero)], it => it.OnClick_OpenSellAccessoryWindowBtn()),
    ];

    /// <summary>
    /// The shop categories come from the enum, strictly between None and OutBreak, so a value added
    /// between them gets its own way without a change here. The outbreak list is reached through
    /// its own button.
    /// </summary>
    private static IEnumerable<LobbyAction[]> Shops =>
    [
        [it => it.OnClick_AddEntranceBtn()], [it => it.OnClick_EventShopBtn()], [it => it.OnClick_ShopOutbreakListBtn()],
        .. Enum.GetValues<ShopDisplayCategory>().Where(category => category is > ShopDisplayCategory.None and < ShopDisplayCategory.OutBreak)
            .Select(category => (LobbyAction[])[it => it.OnClick_ShopBtn(category)]),
        .. From([it => it.OnClick_ShopBtn(ShopDisplayCategory.Goods)],
            it => it.OnClick_RuneBoxRateBtn(ProductOf(RewardType.RuneRandomBox)), it => it.OnClick_RuneBoxRateBtn(ProductOf(RewardType.ShopRandomBox))),
        .. From([it => it.OnClick_SummonWindowBtn()], it => it.OnClick_SummonRateBtn(CommonDrawType.Character, 0),
            it => it.OnClick_OpenCustomCharacterSummonWindow(ChoiceOf(CommonDrawType.Character)),
            it => it.OnClick_OpenCustomPetSummonWindow(ChoiceOf(CommonDrawType.Pet)),
            it => it.OnShow_SummonTicketPurchaseWindow(Ticket, TicketsPerSummon, DrawCountType.Count10, 0)),
        .. From([it => it.OnClick_OpenSeasonPassWindow()], it => it.OnClick_BuyPremiumPass(Season)),
    ];

    /// <summary>
    /// The daily reset test creates a guild before it follows these ways. The raid window has an
    /// entry of its own, because the From after it starts one click deeper and doesn't yield the
    /// shorter way.
    /// </summary>
    private static IEnumerable<LobbyAction[]> Guild =>
    [
        .. From([it => it.OnClick_GuildBtn()], it => it.OnClick_GuildMemberBtn(), it => it.OnClick_ShopBtn(ShopDisplayCategory.Guild)),
        [it => it.OnClick_GuildBtn(), it => it.OnClick_GuildMemberBtn(), it => it.OnClick_GuildMemberAppointBtn(1)],
        .. From([it => it.OnClick_GuildBtn(), it => it.OnClick_GuildSettingBtn()], it => it.OnClick_ChangeEmblemBtn()),
        [it => it.OnClick_GuildBtn(), it => it.OnClick_GuildRaidBtn()],
        .. From([it => it.OnClick_GuildBtn(), it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(Boss)],
            it => it.OnClick_GuildRaidRankingBtn(Boss), it => it.OnClick_GuildRaidRankingRewardBtn(), it => it.OnClick_GuildRaidInfoBtn(),
            it => it.OnClick_SetGuildRaid1FormationBtn(Boss)),
    ];

    /// <summary>
    /// The query yields four ways for each of the two duel types: the duel window alone, then with
    /// its ranking, its rewards and its records. The clicks that fit just one type are listed
    /// separately.
    /// </summary>
    private static IEnumerable<LobbyAction[]> Duels =>
    [
        [it => it.OnClick_OpenPvPWindowBtn()],
        .. from type in new[] { PvPType.Normal, PvPType.TotalWar }
           from way in From([it => it.OnClick_OpenPvPWindowBtn(), it => it.OnClick_PvPModeBtn(type)], it => it.OnClick_PvPRankingBtn(type),
               it => it.OnClick_PvPRewardInfoBtn(type), it => it.OnClick_PvPRecordBtn(type))
           select way,
        [it => it.OnClick_OpenPvPWindowBtn(), it => it.OnClick_PvPModeBtn(PvPType.TotalWar), it => it.OnClick_PvPTotalWarEditSquad()],
        [it => it.OnClick_OpenPvPWindowBtn(), it => it.OnClick_PvPModeBtn(PvPType.Normal), it => it.OnClick_PvPRankingBtn(PvPType.Normal),
            it => it.OnClick_PvPRankingSlotSearchBtn(PvPType.Normal, (ulong)Rival)],
    ];

    /// <summary>
    /// The first From gives one way for each BattleMode value, plus the combat window alone. The
    /// trial click reads the progress when it runs: with stage 10 cleared it chooses node 11, and
    /// after a reset to 0 it chooses node 1.
    /// </summary>
    private static IEnumerable<LobbyAction[]> Modes =>
    [
        .. From([it => it.OnClick_CombatBtn()], [.. Enum.GetValues<BattleMode>().Select(mode => (LobbyAction)(it => it.OnClick_BattleModeBtn(mode)))]),
        [it => it.OnClick_CombatBtn(), it => it.OnClick_BattleModeBtn(BattleMode.DailyDungeon), it => it.OnClick_DailyDungeonSlot(DailyDungeonType.GoldDungeon)],
        [it => it.OnClick_CombatBtn(), it => it.OnClick_BattleModeBtn(BattleMode.BattleGround), it => it.OnClick_BattleGroundRankingReward()],
        [it => it.OnClick_CombatBtn(), it => it.OnClick_BattleModeBtn(BattleMode.Trial), it => it.OnClick_TrialNode(ServerDataStore.Instance.trialDungeon.clearedStageId + 1)],
        .. From([it => it.OnClick_CombatBtn(), it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon)], it => it.OnClick_OpenAlchemistBuffCard(),
            it => it.OnClick_AlchemistShopBtn(), it => it.OnClick_AlchemistEditSquad()),
        .. From([it => it.OnClick_CombatBtn(), it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon), NextRoom],
            it => it.OnClick_AlchemistEntranceBtn()),
        [it => it.OnClick_EventBossDungeon(GameEventType.BossDungeon, 1)],
    ];

    /// <summary>
    /// The modes are visited from the highest value down, so the lowest one is the last that is
    /// chosen before the ways below, which choose no mode themselves.
    /// </summary>
    private static IEnumerable<LobbyAction[]> Stages =>
    [
        .. from mode in Enum.GetValues<StageBattleMode>().Reverse()
           select (LobbyAction[])[it => it.OnClick_CombatBtn(), it => it.OnClick_BattleModeBtn(BattleMode.Stage), it => it.OnClick_StageBattleMode(mode),
               it => it.OnClick_BattleChapter(Stage)],
        .. From([it => it.OnClick_CombatBtn(), it => it.OnClick_BattleModeBtn(BattleMode.Stage), it => it.OnClick_BattleChapter(Stage)],
            it => it.OnClick_SweepStageBtn(Stage, 1), it => it.OnClick_StageBattleMissionBtn(Stage), it => it.OnClick_StageTreasureBox()),
    ];

    private static IEnumerable<LobbyAction[]> Idle =>
    [
        [it => it.OnClick_OfflineModeBtn()],
        .. From([it => it.OnClick_DispatchWindow()], it => it.OnClick_DispatchCharacterSlot(9), it => it.OnClick_OpenDispatchBoxRateBtn()),
    ];

    /// <summary>
    /// Chooses the room after the last cleared one, so 3 cleared rooms lead to node 4. It reads the
    /// store at the time of the click, since the number differs before and after a reset.
    /// </summary>
    private static void NextRoom(IUILobbyEventHandler lobby) => lobby.OnClick_AlchemistNode(ServerDataStore.Instance.alchemistDungeon.clearNodeId + 1);

    /// <summary>
    /// Finds the ticket item through its item type instead of a fixed id. The game data must
    /// contain such an item, or the click fails.
    /// </summary>
    private static int Ticket => Data.GetItemDataItemType(SummonTickets.Ordinary(CommonDrawType.Character))!.Id;

    /// <summary>
    /// A computer player serves as the other player, so these ways need no second account.
    /// </summary>
    private static int Rival => People.ComputerPlayers.FirstId;

    /// <summary>Returns the id of the summon whose featured hero or pet the player can choose.</summary>
    private static int ChoiceOf(CommonDrawType type) =>
        ServerDataStore.Instance.summonPickupRotation.Find(row => row.isCustom && row.GetDrawType() == type)!.id;

    /// <summary>
    /// Returns the first shop row with this reward type. Without such a row the click throws, which
    /// shows that the way no longer fits the game data.
    /// </summary>
    private static int ProductOf(RewardType type) => Data.GetShopData().Find(row => row.ERewardType == type)!.Id;

    /// <summary>
    /// Returns the way itself, followed by one copy of it for each further click. From([a], b, c)
    /// gives [a], [a, b] and [a, c]. Shorter beginnings are not added: From([a, b], c) gives [a, b]
    /// and [a, b, c], but not [a].
    /// </summary>
    private static IEnumerable<LobbyAction[]> From(LobbyAction[] way, params LobbyAction[] further) =>
        further.Select(next => (LobbyAction[])[.. way, next]).Prepend(way);
}
