namespace Karvex.Server.Protocol;

/// <summary>What every scene controller hears of the server's answers.</summary>
public interface IServerResponseObserver
{
    void OnCreateAccount();
    void OnNotExistAccount();
    void OnGetAccount(GetAccountResponse answer);
    void SuccessSignIn(SignInResponse answer);
    void OnResponse(HttpResponse envelope); // Before the callback of the kind; brings the change list.
    void OnSetTutorialProgress(SetTutorialProgressResponse answer);
    void OnSkipAllTutorial(SkipAllTutorialResponse answer);
    void OnGetChatMessage(GetChatMessageResponse answer);
    void OnAddChatBlockUser(AddChatBlockUserResponse answer);
    void OnReleaseChatBlockUser(ReleaseChatBlockUserResponse answer);
    void OnGetOtherAccountInfo(GetOtherAccountInfoResponse answer);
    void OnSendGameCheat(SendGameCheatResponse answer);
    void OnStartStageBattle(StartStageBattleResponse answer);
    void OnStartInfiniteTower(StartInfiniteTowerResponse answer);
    void OnStartDailyDungeon(StartDailyDungeonResponse answer);
    void OnLinkPlatform(LinkPlatformResponse answer);
    void OnRegisterShopOutbreak(RegisterShopOutbreakResponse answer);
    void OnGetCountry(GetCountryResponse answer);
}
