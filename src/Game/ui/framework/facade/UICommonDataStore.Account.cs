/*
 * Answers account queries by forwarding them to the source that owns the answer. State holds the
 * player's records, Data holds the design tables, and Local holds the settings of this machine.
 * The members here cache nothing, so a repeated call reads its source again.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public ServerAccount GetAccount() => State.GetAccount();
    public int GetAccountLevel() => State.GetAccountLevel();
    /// <summary>
    /// Looks the level up in the design tables for the given exp, so it doesn't touch State, unlike
    /// GetAccountLevel.
    /// </summary>
    public int GetAccountLevelByExp(int exp) => Data.GetAccountLevel(exp);
    public List<ClientAccountExp> GetAccountExpData() => Data.GetAccountExpData();
    public int GetAccountMaxLevel() => Data.GetAccountMaxLevel();
    public int GetPrevAccountLevel() => State.prevAccountLevel;
    public ServerPlatform GetPlatform() => State.GetPlatform();
    public List<ServerPlatformLink> GetPlatformLinks() => State.GetPlatformLinks();
    public List<ClientProfilePortrait> GetProfilePortraitData() => Data.GetProfilePortraitData();
    public ClientProfilePortrait? GetProfilePortraitData(int portraitId) => Data.GetProfilePortraitData(portraitId);
    public List<ClientAccountTitle> GetAccountTitleData(AccountTitleCategory selectedCategory) =>
        Data.GetAccountTitleData(selectedCategory);
    public List<ServerAccountTitle> GetAccountTitles() => State.GetAccountTitles();
    /// <summary>
    /// Converts the enum to its number, because the check in State is given an int.
    /// </summary>
    public bool CheckAccountTitleAlarm(AccountTitleCategory category) => State.CheckAccountTitleAlarm((int)category);
    public ServerMaintenance? GetServerMaintenance() => State.GetServerMaintenance();
    /// <summary>
    /// Looks the server up by two local settings, the server kind and the last selected type, so a
    /// change to either can change the answer.
    /// </summary>
    public GameServerInfoBody? GetCurrentServerInfo() =>
        Local.GetCurrentServerInfoType(Local.ServerKind, Local.LastSelectedServerType);
    public ServerOtherAccount GetOtherAccountInfo() => State.GetOtherAccountInfo();
    /// <summary>
    /// FinishedBattleResults wins whenever it isn't null, even if it is an empty list; State is
    /// asked only when it is null.
    /// </summary>
    public List<ChangeHavingResult> GetChangeHavingResult() => FinishedBattleResults ?? State.GetChangeHavingResult();
    public List<ServerMailData> GetMail() => State.GetMails();
    public int GetGameConfigInt(string key) => Data.GetGameConfigValueInt(key);
    /// <summary>
    /// Builds a new Prices over Data on each read, so keep it in a local variable when several
    /// prices are needed.
    /// </summary>
    public Prices Prices => new(Data);
    public ClientTutorial? GetTutorialData(int tutorialId, int group, int order) => Data.GetTutorial(tutorialId, group, order);
    public bool CheckContentsAlarm(ContentsAlarmType alarmType) => State.CheckContentsAlarm(alarmType);
    public bool CheckContentsOpen(ContentsOpenType contentsOpenType, out string desc) =>
        State.CheckContentsOpen(contentsOpenType, out desc);
    public ClientContentsOpen? GetContentsOpenData(ContentsOpenType contentsOpenType) => Data.GetContentsOpen(contentsOpenType);
    public void IncreaseEntrancePoint(int point) => State.IncreaseEntrancePoint(point);
    public bool IsMaxEntrancePoint() => State.IsMaxEntrancePoint();
}
