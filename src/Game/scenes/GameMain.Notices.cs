using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>The chat's notices, from all servers to all players.</summary>
public abstract partial class GameMain
{
    /// <summary>Seconds that each is seen before the next one takes its place.</summary>
    private const float LeastNoticeTime = 4;

    private readonly Queue<string> noticeMessages = [];
    private bool isNoticeNew;

    public void AddNotice(string noticeStr)
    {
        noticeMessages.Enqueue(noticeStr);
        if (!isNoticeNew) ShowNextNotice();
    }

    /// <summary>Called by name when the one before has been seen.</summary>
    public void ShowNextNotice()
    {
        isNoticeNew = noticeMessages.TryDequeue(out var next);
        if (next == null) return;
        var window = windowController.OpenWindowType<UIServerNoticeWindow>(window => window.noticeStr = next);
        // The front window opens no second time, and would go on with the notice before.
        window?.Refresh();
        CallLater(nameof(ShowNextNotice), LeastNoticeTime);
    }
}
