/*
 * Manages the player's dispatch: its state, the characters placed in it, its upgrade and its two
 * kinds of reward. Only SetDispatchCharacter sends values; the other requests are created without
 * any, so the server has to find the details from the account.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetDispatch() =>
        Send("/lobby/dispatch/get", new GetDispatchRequest(), GetDispatchResponseHandler.Instance);

    public void SetDispatchCharacter(int position, int characterId) =>
        Send("/lobby/dispatch/setCharacter",
            new SetDispatchCharacterRequest { position = position, characterId = characterId },
            SetDispatchCharacterResponseHandler.Instance);

    public void RewardDispatch() =>
        Send("/lobby/dispatch/reward", new RewardDispatchRequest(), RewardDispatchResponseHandler.Instance);

    public void UpgradeDispatch() =>
        Send("/lobby/dispatch/upgrade", new UpgradeDispatchRequest(), UpgradeDispatchResponseHandler.Instance);

    /// <summary>
    /// Claims the box, which has a path and handler separate from those of RewardDispatch.
    /// </summary>
    public void RewardDispatchBox() =>
        Send("/lobby/dispatch/rewardBox", new RewardDispatchBoxRequest(), RewardDispatchBoxResponseHandler.Instance);
}
