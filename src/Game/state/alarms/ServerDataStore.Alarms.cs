/*
 * Answers, for one alarm type at a time, whether its dot is lit. CheckContentsAlarm is the entry
 * point: depending on the type, it reads a flag from the last data passed to SetContentsAlarm,
 * runs a check over the player's lists, or combines both. The results aren't stored here, so a
 * caller has to ask again after the lists or flags have changed. Group types such as Battle and
 * SubMenu are lit when at least one of their parts is.
 */
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>
/// The notification dots. Some come from the server and are kept in <see cref="contentsAlarm"/>. The others are calculated from the player's data.
/// </summary>
public sealed partial class ServerDataStore
{
    /// <summary>
    /// Replaces all flags at once, so nothing from the earlier alarm data is kept. Null becomes a
    /// new object, which lets the checks read the flags without testing for null.
    /// </summary>
    public void SetContentsAlarm(ServerContentsAlarm? alarm) => contentsAlarm = alarm ?? new();

    /// <summary>
    /// Battle calls this method again, but only for BattleGround and Stage, which don't lead back
    /// to Battle, so the recursion ends. The event shop's dot goes out once LastEventShopDay equals
    /// the server's current date: if both are 4 May it is off, and at midnight server time it
    /// returns while the flag is still set. A type without a case has no dot.
    /// </summary>
    public bool CheckContentsAlarm(ContentsAlarmType alarmType) => alarmType switch
    {
        ContentsAlarmType.Quest => contentsAlarm.isQuestAlarm || contentsAlarm.isAchievementAlarm,
        ContentsAlarmType.Mail => contentsAlarm.mailCount > 0,
        ContentsAlarmType.Squad => CheckSquadAlarm(),
        ContentsAlarmType.PvP => contentsAlarm.isPvpEntrance && CheckContentsOpen(ContentsOpenType.PvP, out _),
        ContentsAlarmType.PvPEntrance => Enum.GetValues<PvPType>().Any(HasPvPEntrance),
        ContentsAlarmType.PvPEntranceNormal => HasPvPEntrance(PvPType.Normal),
        ContentsAlarmType.PvPEntranceTotalWar => HasPvPEntrance(PvPType.TotalWar),
        ContentsAlarmType.Battle => contentsAlarm.isDailyDungeon
            || CheckContentsAlarm(ContentsAlarmType.BattleGround) || CheckContentsAlarm(ContentsAlarmType.Stage),
        ContentsAlarmType.Stage => CanRewardStageRound() || CheckStageBattleMissionAlarm(),
        ContentsAlarmType.DailyDungeon => CheckDailyDungeonAlarm(),
        ContentsAlarmType.BattleGround => contentsAlarm.isBattleGround && CheckContentsOpen(ContentsOpenType.BattleGround, out _),
        ContentsAlarmType.BattleGroundEntrance => IsWeekOpen && GetDailyDungeon(DailyDungeonType.BattleGround)?.entranceCount > 0,
        ContentsAlarmType.CollectBook or ContentsAlarmType.SubMenu => CheckCollectionCharacterAlarm() || CheckCollectionPetAlarm(),
        ContentsAlarmType.CollectBookCharacter => CheckCollectionCharacterAlarm(),
        ContentsAlarmType.CollectBookPet => CheckCollectionPetAlarm(),
        ContentsAlarmType.SeasonPass => contentsAlarm.isSeasonPassQuestAlarm || CheckSeasonPassRewardAlarm(),
        ContentsAlarmType.Dispatch => contentsAlarm.isDispatchAlarm,
        ContentsAlarmType.Shop => contentsAlarm.isShopAlarm,
        ContentsAlarmType.ShopFreeProduct => CheckAlarmShopFreeProduct(),
        ContentsAlarmType.EventShop =>
            contentsAlarm.isEventShop && ClientLocalDataStore.Instance.LastEventShopDay != CodeHelper.GetServerTime().Date,
        ContentsAlarmType.PeriodicDailyQuest => contentsAlarm.isPeriodicDailyQuest,
        ContentsAlarmType.OfflineMode => contentsAlarm.isOfflineMode,
        ContentsAlarmType.Guild or ContentsAlarmType.GuildRaid => contentsAlarm.isGuildRaid,
        ContentsAlarmType.AccountTitle => contentsAlarm.isAccountTitle,
        _ => false,
    };

    /// <summary>Whether the player can improve, draw or claim something in the squad editor.</summary>
    public bool CheckSquadAlarm() => CanSquadGrow() || characters.Exists(character => CheckCharacterStoryAlarm(character.characterId));

    /// <summary>Whether the player can improve a hero, pet or artifact, summon an artifact, or learn a mastery.</summary>
    public bool CanSquadGrow() =>
        characters.Exists(character => CodeHelper.CanCharacterPromotion(character.characterId, out _))
        || pets.Exists(pet => CodeHelper.CanPetPromotion(pet.did))
        || artifacts.Exists(artifact => CodeHelper.CanEnhanceArtifact(artifact.did))
        || CanDrawArtifact()
        || GetRemainMasterPoint(ClientLocalDataStore.Instance.LastSelectedPresetId) > 0;

    /// <summary>Whether the player has attempts left in a daily dungeon. Uses the server's flag until the remaining attempts are known.</summary>
    public bool CheckDailyDungeonAlarm() => dailyDungeons.Count == 0
        ? contentsAlarm.isDailyDungeon
        : dailyDungeons.Exists(one => ((DailyDungeonType)one.entranceType).IsNormalDailyDungeon() && one.entranceCount > 0);

    /// <summary>
    /// Without a status for this type, the comparison with null is false, so there is no dot.
    /// </summary>
    private bool HasPvPEntrance(PvPType type) => IsWeekOpen && GetPvPStatus(type)?.entranceCount > 0;

    /// <summary>
    /// Calculated from the server time at each read. While CodeHelper is counting, the entrance
    /// dots for PvP and the battleground stay off, however many attempts are left.
    /// </summary>
    private static bool IsWeekOpen => !CodeHelper.IsCounting(CodeHelper.GetServerTime());
}
