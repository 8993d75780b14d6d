/*
 * Lets response handlers pass answers to the current scene without knowing its class. The
 * connector holds one observer, set by SetObserver, and reads it when the answer is delivered, so
 * a request sent in one scene can be answered in the next. The observer may be null.
 */
namespace Karvex.Server.Protocol;

/// <summary>Receives the responses that every scene controller handles.</summary>
public interface IServerResponseObserver
{
    void OnCreateAccount();
    void OnNotExistAccount();
    void OnGetAccount(GetAccountResponse response);
    void SuccessSignIn(SignInResponse response);
    void OnResponse(HttpResponse envelope); // Called before the request's callback, for most requests, to apply changes to the player's possessions.
    void OnSetTutorialProgress(SetTutorialProgressResponse response);
    void OnSkipAllTutorial(SkipAllTutorialResponse response);
    void OnGetChatMessage(GetChatMessageResponse response);
    void OnAddChatBlockUser(AddChatBlockUserResponse response);
    void OnReleaseChatBlockUser(ReleaseChatBlockUserResponse response);
    void OnGetOtherAccountInfo(GetOtherAccountInfoResponse response);
    void OnSendGameCheat(SendGameCheatResponse response);
    /// <summary>
    /// Only the answers to battle starts arrive here. The end of a stage battle is received by
    /// OnClearStageBattle in IServerBattleResponseObserver.
    /// </summary>
    void OnStartStageBattle(StartStageBattleResponse response);
    void OnStartInfiniteTower(StartInfiniteTowerResponse response);
    void OnStartDailyDungeon(StartDailyDungeonResponse response);
    void OnLinkPlatform(LinkPlatformResponse response);
    void OnRegisterShopOutbreak(RegisterShopOutbreakResponse response);
    void OnGetCountry(GetCountryResponse response);
}
