using Engine;
using Engine.UI;
using Karvex.Server.Data;

namespace Karvex.UI.Slot;

/// <summary>Shows a chat message. The slot's height depends on the text.</summary>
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
