namespace Karvex.Server.Protocol;

/// <summary>Receives the responses that every scene controller handles.</summary>
public interface IServerResponseObserver
{
    void OnCreateAccount();
    void OnNotExistAccount();
    void OnGetAccount(GetAccountResponse answer);
    void SuccessSignIn(SignInResponse answer);
    void OnResponse(HttpResponse envelope); // Called before the request's callback, for most requests, to apply changes to the player's possessions.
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
