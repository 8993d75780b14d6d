using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Base of all windows: made once for a scene, then shown and hidden many times.</summary>
public abstract class UIWindowBase : Widget
{
    /// <summary>Open as soon as the windows of its scene are set up.</summary>
    public bool isFirstOpen;

    /// <summary>Each leads back. One whose name contains "Blocker" is the dark backdrop.</summary>
    public List<Button> closeBtns = [];

    private bool isInitialize;

    public bool IsOpened { get; private set; }

    /// <summary>Once; a second call does nothing.</summary>
    public void Init()
    {
        if (isInitialize) return;
        isInitialize = true;
        var size = CodeHelper.GetWindowSizeFromCanvasScaler(Object.Parent?.GetComponent<CanvasScaler>());
        if (float.IsFinite(size.X)) Rect.Size = size;
        foreach (var button in closeBtns)
        {
            button.OnClick.RemoveAll();
            button.OnClick.Add(BackWindow);
        }

        if (!isFirstOpen) CloseWindow();
    }

    public virtual void OpenWindow()
    {
        IsOpened = true;
        Object.IsActive = true;
        Refresh();
    }

    /// <summary>Ends what the window still had going on.</summary>
    public virtual void CloseWindow()
    {
        IsOpened = false;
        StopRoutines();
        CancelAllCalls();
        Object.IsActive = false;
    }

    public virtual void BackWindow() => CloseWindow();

    public virtual void Refresh() { }
}
