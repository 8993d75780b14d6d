/*
 * Decides which windows exist in each scene. UIWindowController goes through these lists in its
 * Init methods, turns each name into a template key with KeyOf, and creates the window on the
 * canvas it was given. It initialises the windows only after the whole group has been created, in
 * the same order. A name must therefore match its template exactly: if the template is missing or
 * has no window class, Add returns null and the window is left out without a message. InitCommon
 * adds the shared windows after the scene's own.
 */
namespace Karvex.UI.Window;

/// <summary>The template names of each scene's windows. The windows are created in this order when the scene starts.</summary>
public static class SceneWindows
{
    /// <summary>
    /// The order also decides which window opens first, because InitLobby initialises the windows
    /// in turn and opens those with isFirstOpen at once. Creating a window from this list also
    /// registers its tutorial targets, so a new lobby window needs only its name here and a
    /// template.
    /// </summary>
    public static readonly string[] Lobby =
    [
        "UILobbyMainWindow", "UICharacterSummonWindow", "UISummonTicketPurchaseWindow",
        "UICustomSummonCharacterSelectWindow", "UICustomSummonPetSelectWindow", "UIDrawRateWindow", "UIDispatchWindow",
        "UIDispatchCharacterSelectWindow", "UIDispatchRewardRateWindow", "UICharacterDrawResultWindow", "UIPetDrawResultWindow",
        "UIBattleModeWindow", "UIChapterSelectWindow", "UIProfileWindow", "UIChangeNicknameWindow", "UILobbyOptionWindow",
        "UIDailyDungeonSelectWindow", "UIChangeServerWindow", "UITrialMapWindow", "UITrialEntranceWindow", "UIPvPModeWindow",
        "UIPvPInfoWindow", "UIPvPRankingWindow", "UIPvPRewardInfoWindow", "UIPvPRecordWindow", "UIPvPOtherFormationWindow",
        "UIStageInfoWindow", "UIStageInfoTwoXWindow", "UIStageInfoTotalWarWindow", "UIStageSweepSettingWindow",
        "UIStageBattleMissionWindow", "UIOpenStageTreasureWindow", "UIInfiniteTowerWindow", "UIBattleGroundWindow",
        "UIBattleGroundRewardInfoWindow", "UIContentsOpenWindow", "UIAlchemistMapWindow", "UIAlchemistNodeInfoWindow",
        "UIAlchemistBuffSelectWindow", "UIAlchemistBuffCardInventoryWindow", "UIEditSquadWindow", "UIAlchemistEntranceWindow",
        "UIMasteryInfoWindow", "UIEventBossDungeonWindow", "UIRankingWindow", "UIAccountTitleWindow", "UIOtherFormationWindow",
        "UIBuyEntrancePointWindow", "UIOfflineModeWindow", "UIChangePresetNameWindow", "UIPeriodicDailyQuestWindow",
        "UIGuildJoinWindow", "UIGuildWindow", "UIGuildMemberWindow", "UIGuildAppointWindow", "UIGuildConfigWindow",
        "UIGuildEmblemWindow", "UIGuildRaidBossSelectWindow", "UIGuildRaidRankingWindow", "UIGuildRaidRankingRewardInfoWindow",
        "UIGuildRaidWindow", "UIGuildRaidRewardInfoWindow", "UISelectPresetFormationWindow", "UIPetInfoWindow",
        "UIArtifactInfoWindow", "UIArtifactResetWindow", "UICharacterInfoWindow", "UICharacterScoreWindow", "UIArtifactDrawResultWindow",
        "UIExclusiveWeaponWindow", "UIExclusiveWeaponSellRuneWindow", "UIAccessoryWindow", "UISellAccessoryWindow",
        "UICollectingBookWindow", "UICharacterDiceStatusWindow", "UICharacterDiceStatusAutoWindow",
        "UICharacterDiceStatusRateWindow", "UICharacterUpgradeResultWindow", "UICharacterIllustrateWindow",
        "UICharacterSkinWindow", "UICommonPurchaseConfirmWindow", "UIFriendWindow", "UICategoryShopWindow",
        "UIShopRandomBoxRateWindow", "UIShopOutbreakProductListWindow", "UIShopWindow", "UISeasonPassWindow",
        "UISeasonPassPurchaseWindow", "UIRuneRandomBoxRateWindow", "UICharacterSkinPurchaseWindow",
        "UICharacterSkinPurchaseResultWindow", "UIShopOutbreakProductWindow", "UIQuestWindow", "UIMailWindow",
        "UIDailyAttendanceWindow", "UIEventAttendanceWindow", "UIProfilePortraitWindow", "UIHelpWindow",
        "UIServerAnnouncementWindow", "UIRewardInfoWindow", "UIFPSCounterWindow",
    ];

    /// <summary>The windows that the login scene, the lobby and battles share.</summary>
    public static readonly string[] Common =
    [
        "UISetNicknameWindow", "UITutorialWindow", "UIRewardItemTooltip", "UISkillTooltipWindow", "UIBattleSynergyInfoWindow",
        "UIChatWindow", "UIChatUserInfoWindow", "UIChatSettingWindow", "UIAccountLevelUpWindow", "UIStoryDialogWindow",
        "UIOtherAccountInfoWindow", "UIToastMessageWindow", "UIServerNoticeWindow", "UIOptionalConfirmWindow",
        "UIShopConfirmWindow", "UICommonConfirmWindow", "UICommonMessageWindow",
    ];

    /// <summary>The preparation screen. It has its own canvas, below all other battle windows.</summary>
    public static readonly string[] BattleBoard = ["UIBattleWaitingWindow"];

    /// <summary>
    /// InitBattle creates these after BattleBoard and on a different canvas, but both groups end up
    /// in the same list of battle windows and get the same data stores and handler.
    /// UIFPSCounterWindow is also in the lobby's list, because each scene creates its own windows.
    /// </summary>
    public static readonly string[] Battle =
    [
        "UIBattleHUD", "UIBattleOptionWindow", "UIBattleStateWindow", "UIBattleItemSelectWindow", "UIBattleEquipmentListWindow",
        "UIBattleItemShopWindow", "UIBattleStatusTooltip", "UIBattleFieldStatusTooltip", "UIBattleItemTooltipWindow",
        "UIFPSCounterWindow", "UIBattleStageClearResultWindow", "UIBattleStageFailResultWindow", "UIBattleItemGetResultWindow",
        "UIBattleStageShopWindow", "UIBattlePvPVSWindow", "UIBattlePvPResultWindow", "UIBattleInfiniteTowerClearWindow",
        "UIBattleGroundClearWindow", "UIGuildRaidClearResultWindow", "UIBattleRouletteWindow", "UIBattleHelpWindow",
    ];

    /// <summary>
    /// Unlike the lobby and battle windows, these are created without registering tutorial targets.
    /// A window that is already part of the login scene doesn't belong here, as it is added through
    /// the other overload of AddLoginWindow.
    /// </summary>
    public static readonly string[] Login = ["UISelectPlatformWindow", "UIAgreeTermOfUseWindow"];

    /// <summary>The common windows that the lobby creates first if it must sign the player in itself, because the sign-in needs them.</summary>
    public static readonly string[] BeforeSignIn = ["UISetNicknameWindow", "UICommonMessageWindow"];

    /// <summary>
    /// Builds a new sequence at each access. BeforeSignIn is left out because Common already
    /// contains both of its names. UIFPSCounterWindow occurs twice, once from Lobby and once from
    /// Battle, so a caller that needs distinct names must filter them.
    /// </summary>
    public static IEnumerable<string> All => [.. Lobby, .. Common, .. BattleBoard, .. Battle, .. Login];
}
