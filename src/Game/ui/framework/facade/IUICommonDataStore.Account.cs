/*
 * Exposes the account, mail, titles and content locks, pairing Server records of the player's
 * state with Client rows of the design data, and also lets a caller raise the entrance points.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.UI;

/// <summary>Gives access to the account, its titles and its unlocked content.</summary>
public partial interface IUICommonDataStore
{
    ServerAccount GetAccount();
    int GetAccountLevel();
    /// <summary>
    /// Derives the level from the given exp, so it can answer for an exp other than the account's
    /// current one.
    /// </summary>
    int GetAccountLevelByExp(int exp);
    List<ClientAccountExp> GetAccountExpData();
    int GetAccountMaxLevel();
    int GetPrevAccountLevel();
    ServerPlatform GetPlatform();
    List<ServerPlatformLink> GetPlatformLinks();
    List<ClientProfilePortrait> GetProfilePortraitData();
    ClientProfilePortrait? GetProfilePortraitData(int portraitId);
    List<ClientAccountTitle> GetAccountTitleData(AccountTitleCategory selectedCategory);
    List<ServerAccountTitle> GetAccountTitles();
    bool CheckAccountTitleAlarm(AccountTitleCategory category);
    ServerMaintenance? GetServerMaintenance();
    GameServerInfoBody? GetCurrentServerInfo();
    ServerOtherAccount GetOtherAccountInfo();
    List<ChangeHavingResult> GetChangeHavingResult();
    List<ServerMailData> GetMail();
    int GetGameConfigInt(string key);
    Prices Prices { get; }
    ClientTutorial? GetTutorialData(int tutorialId, int group, int order);
    bool CheckContentsAlarm(ContentsAlarmType alarmType);
    /// <summary>
    /// desc is an out parameter, so the implementation assigns it on both outcomes, open or closed,
    /// before it returns.
    /// </summary>
    bool CheckContentsOpen(ContentsOpenType contentsOpenType, out string desc);
    ClientContentsOpen? GetContentsOpenData(ContentsOpenType contentsOpenType);
    /// <summary>
    /// Changes the player's state instead of reading it, through State.IncreaseEntrancePoint.
    /// </summary>
    void IncreaseEntrancePoint(int point);
    bool IsMaxEntrancePoint();
}
