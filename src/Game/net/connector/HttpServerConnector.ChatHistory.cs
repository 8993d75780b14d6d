/*
 * Loads the chat messages and changes which users the player has blocked, with each result going
 * to the response handler and not to the caller.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetChatMessage() =>
        Send("/lobby/getChat", new GetChatMessageRequest(), GetChatMessageResponseHandler.Instance);

    public void AddChatBlockUser(ulong blockId) =>
        Send("/lobby/addChatBlockUser",
            new AddChatBlockUserRequest { blockId = blockId },
            AddChatBlockUserResponseHandler.Instance);

    /// <summary>
    /// Takes the blockId that AddChatBlockUser was given, and has its own path and handler.
    /// </summary>
    public void ReleaseChatBlockUser(ulong blockId) =>
        Send("/lobby/releaseChatBlockUser",
            new ReleaseChatBlockUserRequest { blockId = blockId },
            ReleaseChatBlockUserResponseHandler.Instance);
}
