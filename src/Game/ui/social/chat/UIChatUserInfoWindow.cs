using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI.Window;

/// <summary>Shows the author of a chat message, whom the player can block, befriend or look up.</summary>
public sealed class UIChatUserInfoWindow : UICommonWindowBase
{
    /// <summary>The message whose author is shown. Set this before the window opens.</summary>
    [SetByCode]
    public ServerChatMessage? chatMessage;

    public Image portraitImage = null!;
    public Label nameText = null!;
    public Button blockBtn = null!;

    public override void Refresh()
    {
        base.Refresh();
        if (chatMessage == null) return;
        UIHelper.SetPortrait(portraitImage, chatMessage.profilePortraitId, commonDataStore);
        nameText.Text = chatMessage.name;
        blockBtn.SetEnable(!commonDataStore.GetChatBlockUsers().Exists(one => one.blockId == chatMessage.accountId));
    }

    public void OnClick_Block()
    {
        if (chatMessage != null) iUICommonEventHandler?.OnClick_BlockChatUser(chatMessage.accountId);
    }

    public void OnClick_Friend()
    {
        BackWindow();
        if (chatMessage != null) iUICommonEventHandler?.OnClick_RequestFriend(chatMessage.name, chatMessage.accountId);
    }

    public void OnClick_Account()
    {
        if (chatMessage != null) iUICommonEventHandler?.OnClick_GetOtherAccountInfo(chatMessage.accountId);
    }
}
