using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnChangeNickname(ChangeNicknameResponse response)
    {
        State.ChangeNickname(response.nickname);
        Close<UIChangeNicknameWindow>();
        windowController.RefreshWindow();
    }

    public void OnChangeProfilePortrait(ChangeProfilePortraitResponse response)
    {
        State.ChangeProfilePortraitId(response.portraitId);
        windowController.RefreshWindow();
        Close<UIProfilePortraitWindow>();
    }

    public void OnGetPlatformLink(GetPlatformLinkResponse response) => State.SetPlatformLink(response.PlatformLinks);

    public void OnGetAccountTitle(GetAccountTitleResponse response)
    {
        // Update the achievements, friends and ranks as well, because the progress of some titles depends on them.
        State.SetAchievements(response.achievements);
        State.SetFriends(response.friends);
        State.SetPrevPvPStatus(response.prevPvPStatuses);
        State.SetMyBattlePowerRank(response.battlePowerRank);
        State.SetAccountTitles(response.accountTitles);
        windowController.OpenWindowType<UIAccountTitleWindow>();
    }

    public void OnRewardAccountTitle(RewardAccountTitleResponse response)
    {
        State.SetAccountTitles(response.accountTitles);
        windowController.RefreshWindow<UIAccountTitleWindow>();
    }

    public void OnSetAccountTitle(SetAccountTitleResponse response)
    {
        State.SetAccountTitleId(response.accountTitleId);
        if (Data.GetAccountTitleData(AccountTitleCategory.None).Find(row => row.Id == response.accountTitleId) is { } title)
            windowController.OpenToastMessage(string.Format(
                Text("SetAccountTitleDesc"), Text(title.TitleNameKey)));
        windowController.RefreshWindow();
    }

    public void OnDeleteAccount(DeleteAccountResponse response)
    {
        // Forget the guest id only if the guest's account was deleted, because the id is the only way to sign in to that account.
        var isGuest = State.GetPlatformLinks().Exists(static link => link.platformId == Device.LastLoginGuestId);
        // Log out while the data store still contains the guild, because its id is needed to leave the guild's chat room.
        LogoutProcess(isLogoutIdentity: true);
        Device.LastLoginPlatformType = PlatformType.NONE;
        if (isGuest) Device.LastLoginGuestId = "";
    }
}
