using Engine;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>The chat's notices, from all servers to all players.</summary>
public abstract partial class GameMain
{
    /// <summary>Seconds that each is seen before the next one takes its place.</summary>
    private const float LeastNoticeTime = 4;

    private Routine? showing;

    public void AddNotice(string noticeStr)
    {
        commonObject.NoticeMessages.Enqueue(noticeStr);
        ShowNotices();
    }

    /// <summary>Also those that the scene before has not shown long enough.</summary>
    protected void ShowNotices()
    {
        if (showing is not { IsDone: false }) showing = StartRoutine(ShowInTurn());
    }

    /// <summary>Scenes learn of notices before they have windows.</summary>
    private IEnumerator<Wait> ShowInTurn()
    {
        while (commonObject.NoticeMessages.TryPeek(out var next)
            && windowController.OpenWindowType<UIServerNoticeWindow>(window => window.noticeStr = next) is { } window)
        {
            // The front window opens no second time, and would go on with the notice before.
            window.Refresh();
            yield return Wait.RealSeconds(LeastNoticeTime);
            commonObject.NoticeMessages.TryDequeue(out _);
        }
    }
}
