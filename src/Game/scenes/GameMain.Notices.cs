using Engine;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Shows the notices that the chat server sends to all players.</summary>
public abstract partial class GameMain
{
    /// <summary>The minimum time for which a notice is shown before the next one, in seconds.</summary>
    private const float LeastNoticeTime = 4;

    private Routine? showing;

    public void AddNotice(string noticeStr)
    {
        commonObject.NoticeMessages.Enqueue(noticeStr);
        ShowNotices();
    }

    /// <summary>Shows all waiting notices, including those that weren't visible long enough in the previous scene.</summary>
    protected void ShowNotices()
    {
        if (showing is not { IsDone: false }) showing = StartRoutine(ShowInTurn());
    }

    /// <summary>Shows the notices one after another.</summary>
    private IEnumerator<Wait> ShowInTurn()
    {
        // Stop if no window opens, because a notice can arrive before the scene has created its windows.
        while (commonObject.NoticeMessages.TryPeek(out var next)
            && windowController.OpenWindowType<UIServerNoticeWindow>(window => window.noticeStr = next) is { } window)
        {
            // Refresh the window, because it may still be open with the previous notice.
            window.Refresh();
            yield return Wait.RealSeconds(LeastNoticeTime);
            commonObject.NoticeMessages.TryDequeue(out _);
        }
    }
}
