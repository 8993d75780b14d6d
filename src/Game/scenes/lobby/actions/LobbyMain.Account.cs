/*
 * Turns clicks in the profile, title and ranking windows into either a window to open or a request
 * to the server. Nothing here changes account data itself: a new portrait, nickname or title is
 * only sent off. The title and ranking buttons open no window here, only request the data.
 */
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions in the profile, title and ranking windows.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_ProfileBtn() => windowController.OpenWindowType<UIProfileWindow>();

    public void OnClick_ProfilePortrait() => windowController.OpenWindowType<UIProfilePortraitWindow>();

    public void OnClick_ProfilePortraitConfirm(int portraitId) => Server.ChangeProfilePortrait(portraitId);

    public void OnClick_ChangeNicknameBtn() => windowController.OpenWindowType<UIChangeNicknameWindow>();

    public void OnChangeNickNameSummit(string name) => Server.ChangeNickname(name);

    public void OnClick_AccountTitleInfoBtn() => Server.GetAccountTitle();

    public void OnClick_AccountTitleRewardBtn(int id) => Server.RewardAccountTitle(id);

    public void OnClick_AccountTitleSettingBtn(int id) => Server.SetAccountTitle(id);

    /// <summary>
    /// This is the one request here with its own failure handler: if linking fails, the identity
    /// connector's `ReturnToOwner` runs.
    /// </summary>
    public void OnLink_PlatformToAccount(PlatformType platformType, string idToken) =>
        Server.LinkPlatform(platformType, idToken, onFailed: commonObject.IdentityConnector.ReturnToOwner);

    public void OnClick_RankingInfoBtn() => Server.GetRankingInfo();

    public void OnClick_BattlePowerRankingSlotInfo(long accountId, int presetId) => Server.GetOtherFormation(accountId, presetId);
}
