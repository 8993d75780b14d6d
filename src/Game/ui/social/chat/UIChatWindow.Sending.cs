using System.Runtime.CompilerServices;
using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Sends messages, and prevents players from flooding the chat.</summary>
public sealed partial class UIChatWindow
{
    public TextField inputField = null!;

    /// <summary>The time during which at most <see cref="chatLimitCount"/> messages can be sent, in seconds.</summary>
    public float chatSpammerLimitTime = 15;
    public int chatLimitCount = 5;

    /// <summary>The times at which messages were sent in any scene, because the server's limit applies to all chat windows together.</summary>
    private static readonly ConditionalWeakTable<World, List<double>> sendTimes = [];

    /// <summary>The times of the most recent messages, in seconds since the program's start, the oldest first.</summary>
    private List<double> lastSendTimes = null!;

    protected override void OnCreate()
    {
        lastSendTimes = sendTimes.GetOrCreateValue(World);
        UIHelper.TrimStringWithLengthOfByte(inputField, text => iUICommonEventHandler?.OnShowToastMessage(text));
    }

    /// <summary>Sends the message. If it can't be sent yet, it stays in the text field.</summary>
    public void OnClick_Send()
    {
        if (inputField.Text.Length == 0) return;
        var now = World.Clock.SinceStart;
        lastSendTimes.RemoveAll(time => now - time > chatSpammerLimitTime);
        if (lastSendTimes.Count >= chatLimitCount)
        {
            var wait = (int)(chatSpammerLimitTime - (now - lastSendTimes[0]));
            iUICommonEventHandler?.OnShowToastMessage(string.Format(GetText("Chat_Spammer_Limit_Time"), wait));
            return;
        }

        var line = CodeHelper.TrimZWSP(inputField.DisplayedText);
        if (iUICommonEventHandler?.OnSend_NormalChatMsg(selectedTabType, line) != true)
        {
            iUICommonEventHandler?.OnShowToastMessage(GetText("Chat_Unheard"));
            return;
        }

        inputField.Text = "";
        lastSendTimes.Add(now);
    }
}
