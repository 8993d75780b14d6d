using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnChangeNickname(ChangeNicknameResponse answer)
    {
        State.ChangeNickname(answer.nickname);
        Close<UIChangeNicknameWindow>();
        windowController.RefreshWindow();
    }

    public void OnChangeProfilePortrait(ChangeProfilePortraitResponse answer)
    {
        State.ChangeProfilePortraitId(answer.portraitId);
        windowController.RefreshWindow();
        Close<UIProfilePortraitWindow>();
    }

    public void OnGetPlatformLink(GetPlatformLinkResponse answer) => State.SetPlatformLink(answer.PlatformLinks);

    public void OnGetAccountTitle(GetAccountTitleResponse answer)
    {
        // Update the achievements, friends and ranks as well, because the progress of some titles depends on them.
        State.SetAchievements(answer.achievements);
        State.SetFriends(answer.friends);
        State.SetPrevPvPStatus(answer.prevPvPStatuses);
        State.SetMyBattlePowerRank(answer.battlePowerRank);
        State.SetAccountTitles(answer.accountTitles);
        windowController.OpenWindowType<UIAccountTitleWindow>();
    }

    public void OnRewardAccountTitle(RewardAccountTitleResponse answer)
    {
        State.SetAccountTitles(answer.accountTitles);
        windowController.RefreshWindow<UIAccountTitleWindow>();
    }

    public void OnSetAccountTitle(SetAccountTitleResponse answer)
    {
        State.SetAccountTitleId(answer.accountTitleId);
        if (Data.GetAccountTitleData(AccountTitleCategory.None).Find(row => row.Id == answer.accountTitleId) is { } title)
            windowController.OpenToastMessage(string.Format(
                Text("SetAccountTitleDesc"), Text(title.TitleNameKey)));
        windowController.RefreshWindow();
    }

    public void OnDeleteAccount(DeleteAccountResponse answer)
    {
        // Forget the guest id only if the guest's account was deleted, because the id is the only way to sign in to that account.
        var isGuest = State.GetPlatformLinks().Exists(static link => link.platformId == Device.LastLoginGuestId);
        // Log out while the data store still contains the guild, because its id is needed to leave the guild's chat room.
        LogoutProcess(isLogoutIdentity: true);
        Device.LastLoginPlatformType = PlatformType.NONE;
        if (isGuest) Device.LastLoginGuestId = "";
    }
}
