/*
 * Changes the player's nickname and portrait, and loads, claims and selects account titles.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void ChangeNickname(string name) =>
        Send("/lobby/changeNickname", new ChangeNicknameRequest { nickname = name }, ChangeNicknameResponseHandler.Instance);

    public void ChangeProfilePortrait(int portraitId) =>
        Send("/lobby/changeProfilePortrait",
            new ChangeProfilePortraitRequest { portraitId = portraitId },
            ChangeProfilePortraitResponseHandler.Instance);

    public void GetAccountTitle() =>
        Send("/lobby/getAccountTitle", new GetAccountTitleRequest(), GetAccountTitleResponseHandler.Instance);

    /// <summary>
    /// Claims the reward of a title. It doesn't select the title: that takes a call of
    /// SetAccountTitle with the same id.
    /// </summary>
    public void RewardAccountTitle(int id) =>
        Send("/lobby/rewardAccountTitle", new RewardAccountTitleRequest { id = id }, RewardAccountTitleResponseHandler.Instance);

    /// <summary>
    /// Sends only the id, and the response handler receives the server's answer.
    /// </summary>
    public void SetAccountTitle(int id) =>
        Send("/lobby/setAccountTitle", new SetAccountTitleRequest { id = id }, SetAccountTitleResponseHandler.Instance);
}
