/*
 * Stands in for a scene by receiving the connector's callbacks through a dispatch proxy and
 * applying them to the ServerDataStore singleton. Each call on the scene arrives in Invoke.
 * OnResponse passes on only the general changes to the player's belongings, while any other
 * callback is remembered in LastAnswer and then looked up by name in a table of rules that write
 * its answer to the store. Create returns the scene to register as observer, together with the
 * same object typed for reading LastAnswer.
 */
using System.Reflection;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Joins the three observer interfaces, because a dispatch proxy is created for a single interface
/// type.
/// </summary>
public interface IAnyScene : IServerResponseObserver, IServerLobbyResponseObserver, IServerBattleResponseObserver;

/// <summary>A scene controller without screens: it writes answers to the player state store as the real ones do.</summary>
public class StoreFollower : DispatchProxy
{
    /// <summary>
    /// Maps a callback's exact method name to the store update for its answer. A callback without
    /// an entry changes only LastAnswer, so a misspelt key makes its update disappear without an
    /// error. Answers are dynamic, so their members are looked up at run time: a renamed field
    /// still compiles and fails only when a test reaches that rule.
    /// </summary>
    private static readonly Dictionary<string, Action<ServerDataStore, dynamic>> rules = new()
    {
        ["SuccessSignIn"] = (store, answer) =>
        {
            store.SetPlatform(answer.platform, answer.platformLink);
            store.SetAccessToken(answer.accessToken);
        },
        ["OnGetAccount"] = (store, answer) => store.SetAccountResponse(answer),
        ["OnSetTutorialProgress"] = (store, answer) => store.SetTutorialProgress(answer.tutorialProgress),

        ["OnGetContentsAlarm"] = (store, answer) =>
        {
            store.contentsAlarm = answer.contentsAlarm;
            // Assignments like this replace the store's whole value, so the answer must carry the
            // complete list. Rules that call a store method instead leave the merging to the
            // store.
            store.quests = answer.quests;
            store.seasonPassRewards = answer.seasonPassRewards;
            // The rewards are passed on only when the answer is flagged as an attendance.
            // Otherwise the store keeps its attendance records.
            if (answer.isAttendance) store.ChangeEventAttendance(answer.attendanceRewards);
            // A charge time of 0 leaves the stored entrance points untouched, even if the answer
            // has a value for them.
            if (answer.entrancePointChargeTime > 0) store.SetAccountEntrancePoint(answer.entrancePoint, answer.entrancePointChargeTime);
        },
        ["OnGetMail"] = (store, answer) => store.mails = answer.mails,
        ["OnRewardMail"] = (store, answer) => store.RemoveMails(answer.mailIds),
        ["OnGetQuest"] = (store, answer) => (store.quests, store.achievements) = ((dynamic)answer.quests, (dynamic)answer.achievements),
        ["OnRewardQuest"] = (store, answer) => store.quests = answer.quests,

        ["OnUpdateSquadMember"] = (store, answer) => store.battleSquad = answer.battleFormations,
        ["OnReleaseSquadMember"] = (store, answer) =>
        {
            // Releasing all members needs only the preset. Releasing one also needs the formation,
            // so formationId is read only in that case.
            if (answer.isAllRelease) store.ReleaseAllSquadMember(answer.presetId);
            else store.ReleaseSquadMember(answer.presetId, answer.formationId);
        },

        ["OnStartStageBattle"] = (store, answer) =>
        {
            store.SetAccount(answer.account);
            store.SetStageBattle(answer.stageBattle);
            store.ChangeBattleModePreset(answer.battleMode, answer.presetId);
        },
        ["OnClearStageBattle"] = (store, answer) =>
        {
            store.ChangeBattleScene(answer.battleScene);
            store.ChangeStageBattleMissions(answer.stageBattleMissions);
            store.ChangeStageRoundReward(answer.stageRoundRewards);
        },
        ["OnFinishBattleSceneStory"] = (store, answer) => store.SetBattleSceneStory(answer.story),
        ["OnRewardStageRound"] = (store, answer) => store.SetStageRoundReward(answer.stageRoundReward),
        ["OnRewardStageBattleMission"] = (store, answer) => store.ChangeStageBattleMissions(answer.stageBattleMissions),

        ["OnLevelUpCharacter"] = (store, answer) => store.SetCharacter(answer.character),
        ["OnResetCharacterExp"] = (store, answer) => store.SetCharacter(answer.character),
        ["OnPromotionCharacter"] = (store, answer) => store.SetCharacter(answer.character),
        ["OnDiceCharacterStatus"] = (store, answer) => store.ChangeCharacterDiceStatus(answer.characterDiceStatus),
        ["OnToggleLockCharacterDiceStatus"] = (store, answer) => store.ChangeCharacterDiceStatus(answer.changedDiceStatus),
        ["OnEnhanceExclusiveWeapon"] = (store, answer) => store.ChangeExclusiveWeapon(answer.exclusiveWeapon),
        ["OnLevelUpMastery"] = (store, answer) => store.ChangeMastery(answer.mastery),
        ["OnInitMastery"] = (store, answer) => store.masteryData = answer.masteryData,
        ["OnPromotionPet"] = (store, answer) => store.ChangePets([answer.pet]),
        ["OnEquipFormationPet"] = (store, answer) => store.ChangeBattleFormationPet(answer.battleFormationPet),
        ["OnReleaseFormationPet"] = (store, answer) => store.ChangeBattleFormationPet(answer.battleFormationPet),
        ["OnEquipFormationArtifact"] = (store, answer) => store.AddBattleFormationArtifacts(answer.battleFormationArtifact),
        ["OnUnEquipFormationArtifact"] = (store, answer) => store.UnEquipFormationArtifact(answer.presetId, answer.did),
        ["OnPromotionArtifact"] = (store, answer) => store.ChangeArtifact(answer.artifact),

        ["OnGetDrawInfo"] = (store, answer) =>
        {
            // These three values are replaced together, whereas the draw rules below update only
            // the characters, pets or artifacts that the draw returned.
            store.summonPickupRotation = answer.pickupRotation;
            store.summonCounts = answer.summonCounts;
            store.customSummons = answer.customSummons;
        },
        ["OnDrawCharacter"] = (store, answer) => store.SetCharacters(answer.characters),
        ["OnDrawPet"] = (store, answer) => store.ChangePets(answer.changedPets),
        ["OnDrawArtifact"] = (store, answer) => ((List<Server.Data.ServerArtifactData>)answer.artifacts).ForEach(store.ChangeArtifact),

        ["OnGetShop"] = (store, answer) => store.shopBuyCounts = answer.shopBuyCounts,
        ["OnBuyShopProduct"] = (store, answer) =>
        {
            // Passes on the one count that the purchase changed, while OnGetShop above replaces
            // the whole list of counts.
            store.ChangeBuyShopProduct(answer.shopBuyCount);
            store.ChangeShopDailyProduct(answer.changedDailyProduct);
        },
        ["OnRegisterShopOutbreak"] = (store, answer) => store.AddShopOutbreakProduct(answer.shopOutbreakProduct),
    };

    /// <summary>The last answer that reached a callback of its kind.</summary>
    public object? LastAnswer { get; set; }

    public static (IAnyScene Scene, StoreFollower Follower) Create()
    {
        // The generated object implements IAnyScene and also derives from StoreFollower, which is
        // why the cast below succeeds and both returned values are one object. The class must stay
        // unsealed and keep a parameterless constructor for this.
        var scene = DispatchProxy.Create<IAnyScene, StoreFollower>();
        return (scene, (StoreFollower)(object)scene);
    }

    /// <summary>
    /// Handles every call made on the scene. The general OnResponse is told apart by name, and any
    /// other callback is treated as the typed answer to a request.
    /// </summary>
    protected override object? Invoke(MethodInfo? callback, object?[]? arguments)
    {
        var store = ServerDataStore.Instance;
        if (callback!.Name == "OnResponse")
        {
            // OnResponse must carry an HttpResponse as its first argument, since the cast fails on
            // anything else. An empty list of changes leaves the store alone.
            var changes = ((HttpResponse)arguments![0]!).changeHavingResults;
            if (changes.Count > 0) store.UpdateHavingChange(changes);
            // Returns before LastAnswer is set, so that the general callback can't replace the
            // typed answer that a test wants to read.
            return null;
        }

        // Only the first argument counts as the answer. A callback without arguments sets
        // LastAnswer to null, so an older answer can't be mistaken for its own.
        LastAnswer = arguments is [var answer, ..] ? answer : null;
        // A callback that has a rule must bring an answer, because the rules read members of it
        // and would throw on null.
        if (rules.TryGetValue(callback.Name, out var rule)) rule(store, LastAnswer!);
        return null;
    }
}
