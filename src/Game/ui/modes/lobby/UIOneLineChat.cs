using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows the latest chat message for a few seconds.</summary>
public sealed class UIOneLineChat : Widget, IStep
{
    private const string Ellipsis = "...";

    public Label text = null!;

    /// <summary>The maximum length of the name, the separator and the message together. The ellipsis of a shortened message isn't counted.</summary>
    public int maxMsgCount = 60;

    /// <summary>How long a message is shown, in seconds.</summary>
    public float showPeriod = 5;

    private double starTime;
    private bool isShow;

    protected override void OnCreate() => Hide();

    public void SetText(string name, string msg, bool isGuildText)
    {
        if (!ClientLocalDataStore.Instance.ShowOneLineChat) return;
        var sender = $"<#ebd053ff>{Markup.Literal(name)}</color>";
        var line = $"{sender} : {Markup.Literal(CodeHelper.CheckProhibitedWords(Shorten(name, msg)))}";
        Object.IsActive = true;
        text.Text = isGuildText ? $"<#369720>[{GetText("Guild")}] </color>{line}" : line;
        (starTime, isShow) = (World.Clock.Time, true);
    }

    public void Step()
    {
        if (isShow && World.Clock.Time - starTime > showPeriod) Hide();
    }

    /// <summary>Shortens the message to fit after the name. If the name leaves no room, only the ellipsis is shown.</summary>
    private string Shorten(string name, string msg)
    {
        var room = maxMsgCount - $"{name} : ".Length;
        return msg.Length > room ? msg[..Math.Max(0, room)] + Ellipsis : msg;
    }

    private void Hide()
    {
        isShow = false;
        text.Text = "";
        Object.IsActive = false;
    }
}
