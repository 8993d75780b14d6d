using Engine;
using Engine.UI;
using Karvex.Server.Data;

namespace Karvex.UI.Slot;

/// <summary>A line of the chat. Its height follows the message.</summary>
public sealed class UIChatSlot : Widget
{
    public Image portraitImg = null!;
    public Label nameText = null!;
    public Label messageText = null!;

    [SetByCode]
    public ServerChatMessage? message;

    [SetByCode]
    public Action<ServerChatMessage>? onClickPortraitImg;

    public void OnClick_Portrait()
    {
        if (message != null) onClickPortraitImg?.Invoke(message);
    }
}
