/*
 * Relays the lobby player's menu, account, option and popup actions through UILobbyEventHandler to
 * its observers. This is another part of the interface that also declares the hero actions, so
 * both parts share one relay and one set of method names. No method here returns a result.
 */
using System.Numerics;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The player's actions in the menus, in the account and option windows, and in popups that any screen can open.</summary>
public partial interface IUILobbyEventHandler
{
    void OnClick_CharacterBtn();
    void OnClick_SummonWindowBtn();
    void OnClick_ShowAnnouncements();
    void OnClick_CombatBtn();
    void OnClick_ProfileBtn();
    void OnClick_OptionBtn();
    void OnClick_ChangeLanguage(SystemLanguage language);
    void OnClick_ProfilePortrait();
    void OnClick_ProfilePortraitConfirm(int portraitId);
    void OnClick_ChangeNicknameBtn();
    void OnChangeNickNameSummit(string name);
    void OnClick_OpenAttendanceWindow();
    void OnAdsShowCompleted(int adsId);
    void OnClick_ContentsOpenLock(ContentsOpenType contentsOpenType);
    void OnShow_RewardInfoWindow(ChangeHavingReasonType reasonType, int reasonId);
    void OnClick_LogoutBtn();
    void OnClick_DeleteAccount();
    void OnClick_SkillIcon(int skillId, Vector3 position);
    /// <summary>
    /// Unlike the battle's method of the same name, this one also takes the synergies as a list,
    /// which the observers share with the caller.
    /// </summary>
    void OnClick_SynergyIcon(SynergyType synergyType, Vector3 position, List<BattleSynergy> battleSynergies);
    /// <summary>
    /// The battle's interface declares the same signature separately, so a change here doesn't
    /// reach it.
    /// </summary>
    void OnClose_ContentsOpenWindow(ContentsOpenType contentsOpenType);
    void OnEnd_RewardWindowDirection();
    void OnClick_ContentsHelpBtn(ContentsHelpType contentsHelpType);
    void OnOption_CopyCs();
    void OnLink_PlatformToAccount(PlatformType platformType, string idToken);
    void OnClick_AccountTitleInfoBtn();
    void OnClick_AccountTitleRewardBtn(int id);
    void OnClick_AccountTitleSettingBtn(int id);
    void OnClick_LobbyBanner(int bannerId);
    void OnClick_OpenChangeServer();
    void OnClick_ChangeServer(string serverType);
}
