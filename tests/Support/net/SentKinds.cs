/*
 * Lists sample calls on HttpServerConnector, each paired with the path, the JSON body and the
 * callbacks it should lead to. Building the table sends nothing: an entry only stores a delegate,
 * and the request goes out when a caller passes a connector to Send. Full and Plain build the
 * entries and differ only in whether the shared members are expected ahead of Body. The expected
 * bodies rest on state as well as on arguments: StartBattleGround(9) expects presetId 4, the
 * preset selected last, and the 9 appears nowhere. With another preset selected, such entries
 * would not match.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Tests;

/// <param name="Body">The members that only this kind of request has, as JSON.</param>
/// <param name="HasEnvelope">Whether the four members that most requests share (the envelope) come first.</param>
/// <param name="Callbacks">The callbacks that the scene receives after a success, in this order.</param>
public sealed record SentKind(string Path, Action<HttpServerConnector> Send, string Body, bool HasEnvelope, string Callbacks);

/// <summary>
/// A path alone does not identify an entry: /battle/startAlchemistDungeon stands for both
/// StartAlchemistDungeon and ContinueAlchemistDungeon, which differ by isContinue, and
/// /lobby/rewardAdvertisement appears for adverts 2 and 5. Different numbers within a call expose
/// mixed-up members: RewardCollection(2, 3, 4, 5) expects collectionType 4 and collectionCategory
/// 3, although the category is passed first. Keep to this in new entries. Letter case varies and is
/// part of the expectation, as in /lobby/pet/Release, or nickName for FindFriend against nickname
/// for ChangeNickname. Callbacks holds names separated by single spaces, with OnResponse first
/// where it occurs.
/// </summary>
public static class SentKinds
{
    /// <summary>
    /// The battle passed to the four calls that take one. Its values stand apart from the small
    /// numbers used as arguments, so a 77 or "t" in a body must come from here. ClearStageBattle
    /// and ClearDailyDungeon expect both sceneId and token, while FinishEventBossDungeon and
    /// FinishBattleGround expect only the token. A change of either value must therefore be
    /// repeated in those bodies. The lambdas read this field when Send runs, not when the table is
    /// built, and they share this one object, so a change made to it during one send would show in
    /// the next.
    /// </summary>
    private static readonly ServerStageBattle Battle = new() { sceneId = 77, token = "t" };

    /// <summary>Sample calls of the server requests, with the expected bodies. The player in these samples selected preset 4 last.</summary>
    public static readonly SentKind[] All =
    [
        Full("/account/getCountry", c => c.GetCountry(), """{}""", "OnGetCountry"),
        Full("/account/getAccount", c => c.GetAccount(), """{}""", "OnNotExistAccount"),
        Full("/account/createAccount", c => c.CreateAccount("a2", (PlatformType)3, "a4"), """{"platformId":"a2","platformType":3,"nickname":"a4","deviceId":"","os":"","deviceModel":"","market":0,"clientVersion":"","language":0}""", "OnCreateAccount"),
        Plain("/account/deleteAccount", c => c.DeleteAccount(), """{"AccountId":0}""", "OnDeleteAccount"),
        Full("/account/linkPlatform", c => c.LinkPlatform(PlatformType.GOOGLE, "a3"), """{"platformType":2,"idToken":"a3"}""", "OnResponse OnLinkPlatform"),

        Full("/account/startTutorial", c => c.StartTutorial(2), """{"tutorialId":2}""", "OnResponse OnStartTutorial"),
        Full("/account/setTutorialProgress", c => c.SetTutorialProgress(2, 3, true), """{"tutorialId":2,"isSkip":true,"group":3}""", "OnResponse OnSetTutorialProgress"),
        Full("/account/skipAllTutorial", c => c.SkipAllTutorial(2), """{"tutorialId":2}""", "OnResponse OnSkipAllTutorial"),

        Full("/battle/clearStageBattle", c => c.ClearStageBattle(Battle, (StageBattleMode)2, true, 4, 5, 6, [7, 8], 8), """{"sceneId":77,"token":"t","worldDifficulty":4,"mode":2,"killMonsterCount":6,"clearedRound":5,"isClear":true,"clearedBattleMissionOrders":[7,8],"presetId":8}""", "OnResponse OnClearStageBattle"),
        Full("/battle/sweepStageBattle", c => c.SweepStageBattle(2, 3, 4, 5), """{"sceneId":2,"worldDifficulty":3,"sweepCount":4,"presetId":5}""", "OnResponse OnSweepStageBattle"),
        Full("/battle/finishBattleSceneStory", c => c.FinishBattleSceneDialog(2), """{"storyId":2}""", "OnResponse OnFinishBattleSceneStory"),
        Full("/lobby/rewardStageRound", c => c.RewardStageRound(2, 3, 4), """{"sceneId":2,"difficulty":3,"round":4}""", "OnResponse OnRewardStageRound"),
        Full("/lobby/rewardStageBattleMission", c => c.RewardStageBattleMission(2, 3), """{"sceneId":2,"worldDifficulty":3}""", "OnResponse OnRewardStageBattleMission"),

        Full("/battle/getDailyDungeon", c => c.GetDailyDungeon(), """{}""", "OnGetDailyDungeon"),
        Full("/battle/startDailyDungeon", c => c.StartDailyDungeon((DailyDungeonType)2, 3), """{"dungeonType":2,"difficulty":3,"presetId":4}""", "OnStartDailyDungeon"),
        Plain("/battle/clearDailyDungeon", c => c.ClearDailyDungeon(Battle, 2), """{"sceneId":77,"token":"t","difficulty":2}""", "OnResponse OnClearDailyDungeon"),
        Full("/battle/sweepDailyDungeon", c => c.SweepDailyDungeon(2, 3), """{"sceneId":2,"difficulty":3}""", "OnResponse OnSweepDailyDungeon"),
        Full("/battle/getDailyDungeonFormation", c => c.GetDailyDungeonFormation((DailyDungeonType)2), """{"dungeonType":2}""", "OnResponse OnGetDailyDungeonFormation"),

        Full("/lobby/getEventBossDungeon", c => c.GetEventBossDungeon((GameEventType)2, 3), """{"eventType":2,"subId":3}""", "OnGetEventBossDungeon"),
        Full("/battle/startEventBossDungeon", c => c.StartEventBossDungeon(2, (GameEventType)3, 4), """{"difficulty":2,"eventType":3,"subId":4}""", "OnStartEventBossDungeon"),
        Full("/battle/finishEventBossDungeon", c => c.FinishEventBossDungeon(Battle, 2, (GameEventType)3, 4), """{"token":"t","difficulty":2,"eventType":3,"subId":4}""", "OnResponse OnFinishEventBossDungeon"),

        Full("/lobby/infiniteTower/get", c => c.GetInfiniteTower(), """{}""", "OnResponse OnGetInfiniteTower"),
        Full("/lobby/infiniteTower/start", c => c.StartInfiniteTower(), """{"presetId":4}""", "OnStartInfiniteTower"),
        Full("/lobby/infiniteTower/finish", c => c.FinishInfiniteTower(), """{}""", "OnResponse OnFinishInfiniteTower"),

        Full("/battle/getBattleGround", c => c.GetBattleGround(), """{}""", "OnResponse OnGetBattleGround"),
        Full("/battle/startBattleGround", c => c.StartBattleGround(9), """{"presetId":4}""", "OnStartBattleGround"),
        Full("/battle/finishBattleGround", c => c.FinishBattleGround(Battle, 2, 3), """{"round":2,"score":3,"token":"t"}""", "OnResponse OnFinishBattleGround"),
        Full("/lobby/battleGround/reward", c => c.RewardBattleGroundRanking(), """{}""", "OnResponse OnRewardBattleGroundRanking"),

        Full("/battle/getAlchemistDungeon", c => c.GetAlchemistDungeon(), """{}""", "OnResponse OnGetAlchemistDungeon"),
        Full("/battle/startAlchemistDungeon", c => c.StartAlchemistDungeon(), """{"presetId":4}""", "OnStartAlchemistDungeonDungeon"),
        Full("/battle/startAlchemistDungeon", c => c.ContinueAlchemistDungeon(), """{"presetId":4,"isContinue":true}""", "OnStartAlchemistDungeonDungeon"),
        Full("/battle/finishAlchemistDungeon", c => c.FinishAlchemistDungeon(2, 3, "a4"), """{"presetId":2,"difficulty":3,"token":"a4"}""", "OnResponse OnFinishAlchemistDungeonDungeon"),
        Full("/battle/confirmAlchemistDungeonFormation", c => c.ConfirmAlchemistDungeonFormation(), """{}""", "OnResponse OnConfirmAlchemistDungeonFormation"),
        Full("/character/resetAlchemistDungeon", c => c.ResetAlchemistDungeon(), """{}""", "OnResponse OnResetAlchemistDungeon"),
        Full("/character/selectAlchemistDungeonBuff", c => c.SelectAlchemistDungeonBuff(2), """{"order":2}""", "OnResponse OnSelectAlchemistDungeonBuff"),
        Full("/character/skipAlchemistBuffSelect", c => c.SkipAlchemistBuffSelect(), """{}""", "OnResponse OnSkipAlchemistBuffSelect"),
        Full("/character/deleteAlchemistDungeonBuff", c => c.DeleteAlchemistDungeonBuff(2), """{"order":2}""", "OnResponse OnDeleteAlchemistDungeonBuff"),

        Full("/battle/getTrialDungeon", c => c.GetTrialDungeon(), """{}""", "OnResponse OnGetTrialDungeon"),
        Full("/battle/startTrialDungeon", c => c.StartTrialDungeon(), """{"presetId":4}""", "OnStartTrialDungeonDungeon"),
        Full("/battle/finishTrialDungeon", c => c.FinishTrialDungeon(2, "a3"), """{"presetId":2,"token":"a3"}""", "OnResponse OnFinishTrialDungeonDungeon"),

        Full("/pvp/getPvPStatus", c => c.GetPvPStatus((PvPType)2), """{"pvpType":2}""", "OnResponse OnGetPvPStatus"),
        Full("/pvp/startSetFormation", c => c.StartSetPvPFormation((PvPType)2), """{"pvpType":2}""", "OnResponse OnStartSetPvPFormation"),
        Full("/pvp/setFormation", c => c.SetPvPFormation((SavedFormationBattleMode)2, (PvPType)3, [], 5), """{"characters":[],"presetId":5,"battleMode":2,"pvpType":3}""", "OnResponse OnSetPvPFormation"),
        Full("/lobby/saveBattleFormation", c => c.SaveBattleFormation((SavedFormationBattleMode)2, [], 4), """{"characters":[],"presetId":4,"battleMode":2,"pvpType":0}""", "OnResponse OnSetPvPFormation"),
        Full("/pvp/matchmaking", c => c.PvPMatchmaking((PvPType)2), """{"pvpType":2}""", "OnResponse OnPvPMatchmaking"),
        Full("/pvp/finishPvP", c => c.FinishPvP((PvPType)2, (PvPResult)3), """{"pvpResult":3,"pvpType":2}""", "OnResponse OnFinishPvP"),
        Full("/pvp/getTopRanking", c => c.GetPvPTopRanking((PvPType)2), """{"pvpType":2}""", "OnResponse OnGetPvPTopRanking"),
        Full("/pvp/getOtherFormation", c => c.GetPvPOtherPlayerFormation((PvPType)2, 3), """{"opponentId":3,"pvpType":2}""", "OnResponse OnGetPvPOtherFormation"),

        Full("/character/levelup", c => c.LevelUpCharacter(2), """{"characterId":2}""", "OnResponse OnLevelUpCharacter"),
        Full("/character/promotion", c => c.PromotionCharacter(2), """{"characterId":2}""", "OnResponse OnPromotionCharacter"),
        Full("/character/resetCharacterExp", c => c.ResetCharacterExp(2), """{"characterId":2}""", "OnResponse OnResetCharacterExp"),
        Full("/character/diceCharacterStatus", c => c.DiceCharacterStatus(2), """{"characterId":2}""", "OnResponse OnDiceCharacterStatus"),
        Full("/character/toggleLockCharacterStatus", c => c.ToggleLockCharacterDiceStatus(2, 3), """{"characterId":2,"order":3}""", "OnToggleLockCharacterDiceStatus"),
        Full("/character/equipSkin", c => c.EquipCharacterSkin(2, 3), """{"characterId":2,"skinId":3}""", "OnEquipCharacterSkin"),
        Full("/character/rewardStory", c => c.RewardCharacterStory(2, 3), """{"characterId":2,"grade":3}""", "OnResponse OnRewardCharacterStory"),

        Full("/character/enhanceExclusiveWeapon", c => c.EnhanceExclusiveWeapon(2), """{"characterId":2}""", "OnResponse OnEnhanceExclusiveWeapon"),
        Full("/character/equipExclusiveWeaponRune", c => c.EquipExclusiveWeaponRune(2, 3, 4), """{"characterId":2,"positionId":3,"runeUid":4}""", "OnResponse OnEquipExclusiveWeaponRune"),
        Full("/character/releaseExclusiveWeaponRune", c => c.ReleaseExclusiveWeaponRune(2, 3), """{"characterId":2,"runeUid":3}""", "OnResponse OnReleaseBtnExclusiveWeaponRune"),
        Plain("/character/sellExclusiveWeaponRune", c => c.SellExclusiveWeaponRunes([2, 8]), """{"selectedUids":[2,8]}""", "OnResponse OnSellExclusiveWeaponRune"),
        Full("/character/equipAccessory", c => c.EquipAccessory(2, 3, 4), """{"characterId":2,"positionId":3,"uid":4}""", "OnResponse OnEquipAccessory"),
        Full("/character/releaseAccessory", c => c.ReleaseAccessory(2, 3), """{"characterId":2,"uid":3}""", "OnResponse OnReleaseAccessory"),
        Plain("/character/sellAccessories", c => c.SellAccessories([2, 8]), """{"selectedUids":[2,8]}""", "OnResponse OnSellAccessories"),

        Plain("/character/getHeroScore", c => c.GetCharacterScore(2), """{"characterId":2}""", "OnGetHeroScore"),
        Plain("/character/setHeroScore", c => c.SetHeroScore(2, 3), """{"characterId":2,"score":3}""", "OnSetHeroScore"),
        Plain("/character/setHeroComment", c => c.SetHeroComment(2, "a3"), """{"characterId":2,"comment":"a3"}""", "OnSetHeroComment"),
        Plain("/character/likeHeroComment", c => c.LikeHeroComment(2, 3), """{"accountId":2,"characterId":3}""", "OnLikeHeroComment"),

        Full("/character/updateSquadMember", c => c.UpdateSquadMember(2, 3, 4, FormationUpdateType.InventoryToFormation), """{"presetId":2,"formationId":3,"characterId":4,"updateType":2,"battlePower":0}""", "OnUpdateSquadMember"),
        Full("/character/releaseSquadMember", c => c.ReleaseSquadMember(2, 3, true), """{"presetId":2,"formationId":3,"isAllRelease":true}""", "OnReleaseSquadMember"),
        Plain("/lobby/changePresetName", c => c.ChangePresetName(2, "a3"), """{"presetId":2,"name":"a3"}""", "OnResponse OnChangePresetName"),
        Full("/lobby/changeBattleModePreset", c => c.ChangeBattleModePreset((PresetBattleMode)2, 3), """{"battleMode":2,"presetId":3}""", "OnResponse OnChangeBattleModeModePreset"),
        Plain("/character/UpdateBattlePower", c => c.UpdateBattlePower(2, 3), """{"presetId":2,"battlePower":3}""", "OnUpdateBattlePower"),

        Full("/artifact/equipFormationArtifact", c => c.EquipFormationArtifact(2, 3, 4), """{"position":3,"did":4,"presetId":2}""", "OnEquipFormationArtifact"),
        Full("/artifact/unEquipFormationArtifact", c => c.UnEquipArtifact(2, 3), """{"did":3,"presetId":2}""", "OnUnEquipFormationArtifact"),
        Full("/artifact/promotion", c => c.PromotionArtifact(2), """{"did":2}""", "OnResponse OnPromotionArtifact"),
        Full("/artifact/toggleLock", c => c.ToggleLockArtifact(2), """{"did":2}""", "OnResponse OnToggleLockArtifact"),
        Full("/artifact/resetArtifactDraw", c => c.ResetArtifactDraw(), """{"did":0}""", "OnResponse OnResetArtifactDraw"),

        Full("/lobby/pet/promotion", c => c.PromotionPet(2), """{"petId":2}""", "OnResponse OnPromotionPet"),
        Full("/lobby/pet/equip", c => c.EquipPet(2, 3), """{"position":0,"did":3,"presetId":2}""", "OnEquipFormationPet"),
        Full("/lobby/pet/Release", c => c.ReleasePet(2, 3), """{"presetId":2,"position":3}""", "OnReleaseFormationPet"),

        Full("/lobby/mastery/levelUp", c => c.LevelUpMastery(2, 3), """{"presetId":2,"masteryId":3}""", "OnLevelUpMastery"),
        Full("/lobby/mastery/init", c => c.InitMastery(2, (MasteryCategory)3), """{"presetId":2,"category":3}""", "OnInitMastery"),

        Full("/lobby/draw/get", c => c.GetDrawInfo(), """{}""", "OnResponse OnGetDrawInfo"),
        Full("/lobby/draw/character", c => c.DrawCharacter((CommonDrawType)2, (DrawCountType)3, 4), """{"drawType":2,"drawCountType":3,"pickupId":4}""", "OnResponse OnDrawCharacter"),
        Full("/lobby/draw/Pet", c => c.DrawPet((CommonDrawType)2, (DrawCountType)3, 4), """{"drawType":2,"drawCountType":3,"pickupId":4}""", "OnResponse OnDrawPet"),
        Full("/lobby/draw/artifact", c => c.DrawArtifact(), """{"drawType":0,"drawCountType":0}""", "OnResponse OnDrawArtifact"),
        Full("/lobby/draw/rewardSummonMileage", c => c.RewardSummonMileage((CommonDrawType)2, 3), """{"drawType":2,"pickupId":3}""", "OnResponse OnRewardSummonMileage"),
        Full("/lobby/draw/setCustomSummonCharacter", c => c.SetCustomSummonCharacter((CommonDrawType)2, 3, 4), """{"drawType":2,"pickupId":3,"characterId":4}""", "OnSetCustomSummonCharacter"),
        Full("/lobby/draw/initCustomSummonCharacter", c => c.InitCustomSummonCharacter((CommonDrawType)2, 3), """{"drawType":2,"pickupId":3}""", "OnResponse OnInitCustomSummonCharacter"),

        Full("/lobby/collection/get", c => c.GetCollection(), """{}""", "OnResponse OnGetCollectingBook"),
        Full("/lobby/collection/reward", c => c.RewardCollection(2, (CollectionCategory)3, (CollectionType)4, 5), """{"characterId":2,"collectionType":4,"collectionCategory":3,"needValue":5}""", "OnResponse OnRewardCollection"),

        Full("/lobby/getMails", c => c.GetMail(), """{}""", "OnResponse OnGetMail"),
        Full("/lobby/rewardMail", c => c.RewardMail([2, 8]), """{"mailIds":[2,8]}""", "OnResponse OnRewardMail"),

        Plain("/lobby/changeNickname", c => c.ChangeNickname("a2"), """{"nickname":"a2"}""", "OnResponse OnChangeNickname"),
        Plain("/lobby/changeProfilePortrait", c => c.ChangeProfilePortrait(2), """{"portraitId":2}""", "OnChangeProfilePortrait"),
        Full("/lobby/getAccountTitle", c => c.GetAccountTitle(), """{}""", "OnResponse OnGetAccountTitle"),
        Full("/lobby/rewardAccountTitle", c => c.RewardAccountTitle(2), """{"id":2}""", "OnResponse OnRewardAccountTitle"),
        Full("/lobby/setAccountTitle", c => c.SetAccountTitle(2), """{"id":2}""", "OnResponse OnSetAccountTitle"),

        Full("/lobby/getRankingInfo", c => c.GetRankingInfo(), """{}""", "OnResponse OnGetRankingInfo"),
        Full("/lobby/getOtherFormation", c => c.GetOtherFormation(2, 3), """{"opponentId":2,"presetId":3}""", "OnResponse OnGetOtherFormation"),
        Full("/lobby/getOtherAccountInfo", c => c.GetOtherAccountInfo(2), """{"otherId":2}""", "OnResponse OnGetOtherAccountInfo"),

        Full("/lobby/rewardAdvertisement", c => c.RewardAdvertisementReward(2), """{"adsId":2}""", "OnResponse OnRewardAdvertisement"),
        // The reward for watching advert 5 is a reset of the alchemist's dungeon.
        Full("/lobby/rewardAdvertisement", c => c.RewardAdvertisementReward(5), """{"adsId":5}""", "OnResponse OnRewardAdvertisement"),

        Plain("/lobby/community/getFriendList", c => c.GetFriendList(), """{}""", "OnResponse OnGetFriendList"),
        Plain("/lobby/community/getFriendData", c => c.GetFriendData(), """{}""", "OnResponse OnGetFriendInfo"),
        Plain("/lobby/community/getRecommendedFriendList", c => c.GetRecommendedFriendList(), """{}""", "OnResponse OnGetRecommendedFriendList"),
        Plain("/lobby/community/findFriend", c => c.FindFriend("a2"), """{"nickName":"a2"}""", "OnResponse OnFindFriend"),
        Plain("/lobby/community/sendFriendshipPoint", c => c.SendFriendshipPoint(2, true), """{"friendId":2,"isSendAll":true}""", "OnResponse OnSendFriendshipPoint"),
        Plain("/lobby/community/changeGreeting", c => c.ChangeFriendGreeting("a2"), """{"greeting":"a2"}""", "OnResponse OnChangeFriendGreeting"),
        Plain("/lobby/community/deleteFriend", c => c.DeleteFriend(2), """{"friendId":2}""", "OnResponse OnDeleteFriend"),

        Plain("/lobby/community/getFriendRequestList", c => c.GetFriendRequestList(), """{}""", "OnResponse OnGetFriendRequestList"),
        Plain("/lobby/community/getReceivedFriendRequestList", c => c.GetReceivedFriendRequestList(), """{}""", "OnResponse OnGetReceivedFriendRequestList"),
        Plain("/lobby/community/requestFriend", c => c.RequestFriend("a2", 3), """{"friendId":3,"friendName":"a2"}""", "OnResponse OnRequestFriend"),
        Plain("/lobby/community/acceptFriendRequest", c => c.AcceptFriendRequest(2), """{"friendId":2}""", "OnResponse OnAcceptFriend"),
        Plain("/lobby/community/cancelFriendRequest", c => c.CancelFriendRequest(2), """{"friendId":2}""", "OnResponse OnCancelRequestFriend"),
        Plain("/lobby/community/refuseFriendRequest", c => c.RefuseFriendRequest(2), """{"friendId":2}""", "OnResponse OnRefuseFriend"),

        Full("/lobby/getChat", c => c.GetChatMessage(), """{}""", "OnResponse OnGetChatMessage"),
        Plain("/lobby/addChatBlockUser", c => c.AddChatBlockUser(2), """{"blockId":2}""", "OnResponse OnAddChatBlockUser"),
        Plain("/lobby/releaseChatBlockUser", c => c.ReleaseChatBlockUser(2), """{"blockId":2}""", "OnResponse OnReleaseChatBlockUser"),

        Full("/lobby/dispatch/get", c => c.GetDispatch(), """{}""", "OnGetDispatch"),
        Full("/lobby/dispatch/setCharacter", c => c.SetDispatchCharacter(2, 3), """{"position":2,"characterId":3}""", "OnSetDispatchCharacter"),
        Full("/lobby/dispatch/reward", c => c.RewardDispatch(), """{}""", "OnResponse OnRewardDispatch"),
        Full("/lobby/dispatch/upgrade", c => c.UpgradeDispatch(), """{}""", "OnResponse OnUpgradeDispatch"),
        Full("/lobby/dispatch/rewardBox", c => c.RewardDispatchBox(), """{}""", "OnResponse OnRewardDispatchBox"),

        Full("/lobby/startOfflineMode", c => c.StartOfflineMode(), """{}""", "OnResponse OnStartOfflineMode"),
        Full("/lobby/rewardOfflineMode", c => c.RewardOfflineMode(), """{}""", "OnResponse OnRewardOfflineMode"),
        Full("/lobby/cancelOfflineMode", c => c.CancelOfflineMode(), """{}""", "OnResponse OnCancelOfflineMode"),

        Full("/guild/getGuild", c => c.GetGuild(), """{}""", "OnResponse OnGetGuild"),
        Full("/guild/createGuild", c => c.CreateGuild("a2", "a3", 4, "a5"), """{"name":"a2","greeting":"a3","joinType":4,"emblemInfo":"a5"}""", "OnResponse OnCreateGuild"),
        Full("/guild/ConfigGuild", c => c.ConfigGuild("a2", 3, "a4"), """{"greeting":"a2","emblemInfo":"a4","joinType":3}""", "OnResponse OnConfigGuild"),
        Full("/guild/searchGuild", c => c.SearchGuild("a2"), """{"name":"a2"}""", "OnResponse OnSearchGuild"),
        Full("/guild/refreshRecommendGuild", c => c.RefreshRecommendGuild(), """{}""", "OnResponse OnRefreshRecommendGuild"),
        Full("/guild/joinGuild", c => c.JoinGuild(2), """{"guildId":2}""", "OnResponse OnJoinGuild"),
        Full("/guild/leaveGuild", c => c.LeaveGuild(), """{}""", "OnResponse OnLeaveGuild"),

        Full("/guild/getGuildMember", c => c.GetGuildMember(), """{}""", "OnResponse OnGetGuildMember"),
        Full("/guild/attendGuild", c => c.AttendGuild(), """{}""", "OnResponse OnAttendGuild"),
        Full("/guild/acceptApplication", c => c.AcceptGuildApplication(2, true), """{"applicantId":2,"isAccept":true}""", "OnResponse OnAcceptGuildApplication"),
        Full("/guild/banishGuildMember", c => c.BanishGuildMember(2), """{"memberId":2}""", "OnResponse OnBanishGuildMember"),
        Full("/guild/appointGuildPosition", c => c.AppointGuildPosition(2, (GuildPositionType)3), """{"memberId":2,"position":3}""", "OnResponse OnAppointGuildPosition"),

        Full("/guild/getGuildRaid", c => c.GetGuildRaid(), """{}""", "OnResponse OnGetGuildRaid"),
        Full("/guild/getGuildRaidBoss", c => c.GetGuildRaidBoss((SavedFormationBattleMode)2), """{"saveBattleMode":2}""", "OnResponse OnGetGuildRaidBoss"),
        Full("/guild/startSetFormation", c => c.StartSetRaidFormation(2), """{"bossId":2}""", "OnResponse OnStartSetRaidFormation"),
        Full("/guild/startGuildRaid", c => c.StartGuildRaid(2), """{"bossId":2}""", "OnResponse OnStartGuildRaid"),
        Full("/guild/FinishGuildRaid", c => c.FinishGuildRaid(2, 3), """{"bossId":2,"damage":3}""", "OnResponse OnFinishGuildRaid"),
        Full("/guild/getGuildRaidRanking", c => c.GetGuildRaidRanking(), """{}""", "OnResponse OnGetGuildRaidRanking"),

        Full("/quest/getQuest", c => c.GetQuest(), """{}""", "OnResponse OnGetQuest"),
        Full("/quest/rewardQuest", c => c.RewardQuest(2, true, (QuestInitType)4), """{"questId":2,"isAllReceive":true,"rewardInitType":4}""", "OnResponse OnRewardQuest"),
        Full("/quest/rewardAchievement", c => c.RewardAchievement(2), """{"id":2}""", "OnResponse OnRewardAchievement"),
        Full("/quest/rewardAllAchievements", c => c.RewardAllAchievements(), """{}""", "OnResponse OnRewardAllAchievements"),
        Full("/quest/getPeriodicQuest", c => c.GetPeriodicDailyQuest(), """{}""", "OnResponse OnGetPeriodicDailyQuest"),
        Full("/quest/rewardPeriodicDailyQuest", c => c.RewardPeriodicDailyQuest(2, true, 4), """{"questId":2,"isAllReceive":true,"day":4}""", "OnResponse OnRewardPeriodicDailyQuest"),

        Full("/quest/getSeasonPass", c => c.GetSeasonPass(), """{}""", "OnResponse OnGetSeasonPass"),
        Full("/quest/rewardSeasonPassStep", c => c.RewardSeasonPassStep((SeasonPassType)2, 3, true, true), """{"passType":2,"isPremium":true,"step":3,"isAllReceive":true}""", "OnResponse OnRewardSeasonPassStep"),
        Full("/quest/rewardSeasonPassQuest", c => c.RewardSeasonPassQuest((SeasonPassType)2, 3, true), """{"passType":2,"questId":3,"isAllReceive":true}""", "OnResponse OnRewardSeasonPassQuest"),
        Full("/quest/rewardSeasonPassGold", c => c.RewardSeasonPassGold((SeasonPassType)2), """{"passType":2}""", "OnResponse OnRewardSeasonPassGold"),

        Full("/shop/getShop", c => c.GetShop(), """{}""", "OnResponse OnGetShop"),
        Plain("/shop/buyProduct", c => c.BuyShopProduct(2, 3), """{"productId":2,"buyCount":3}""", "OnResponse OnBuyShopProduct"),
        Full("/shop/rewardShopChapterClear", c => c.RewardShopChapterClearReward(2, 3), """{"worldDifficulty":2,"sceneId":3}""", "OnResponse OnRewardShopChapterClear"),
        Full("/shop/registerShopOutbreak", c => c.RegisterShopOutbreak(2), """{"productId":2}""", "OnResponse OnRegisterShopOutbreak"),
        Full("/shop/getShopOutbreakProduct", c => c.GetShopOutbreakProduct(), """{"productId":0}""", "OnResponse OnGetShopOutbreakProduct"),
    ];

    /// <summary>
    /// Builds an entry whose request starts with the envelope. The body given here must leave those
    /// four members out, because HasEnvelope already announces them: LevelUpCharacter(2) lists just
    /// characterId, and an empty object, as for GetShop, means that the envelope is all that is
    /// sent. The path does not tell which helper fits, since /character/levelup belongs here but
    /// /character/getHeroScore does not, and neither do the callbacks: EquipCharacterSkin expects
    /// no OnResponse, while LevelUpCharacter does. Check what the connector sends before choosing.
    /// </summary>
    private static SentKind Full(string path, Action<HttpServerConnector> send, string body, string callbacks) =>
        new(path, send, body, HasEnvelope: true, callbacks);

    /// <summary>
    /// Builds an entry whose request has no envelope, so the body given here is the whole expected
    /// content. GetFriendList therefore expects a truly empty object, where the same text passed to
    /// Full would still stand for four members. Members that identify the player or preset must be
    /// spelled out if the request has them, as with AccountId for DeleteAccount or presetId for
    /// ChangePresetName. The /lobby/community/ requests all belong here, but related requests can
    /// be split: AddChatBlockUser is built here and GetChatMessage with Full.
    /// </summary>
    private static SentKind Plain(string path, Action<HttpServerConnector> send, string body, string callbacks) =>
        new(path, send, body, HasEnvelope: false, callbacks);
}
