using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The base class of all windows. A window is created once per scene, then opened and closed many times.</summary>
/// <remarks>Windows read from a data store, and pass the player's actions to an event handler.</remarks>
public abstract partial class UIWindowBase : Widget
{
    /// <summary>Whether the window opens when the scene starts.</summary>
    public bool isFirstOpen;

    /// <summary>Whether the window is one of the screens on which popups open. The back key doesn't close it.</summary>
    public bool isBaseWindow;

    /// <summary>The sound of the window when it opens by itself. If the player opens the window, only the button makes a sound.</summary>
    public UISoundEffectType openSound = UISoundEffectType.Window_Normal;

    /// <summary>Whether the window skips the usual refresh when the window above it closes.</summary>
    public bool isNoRefreshTopBack;

    /// <summary>The buttons that close the window. A button whose name contains "Blocker" is the dark backdrop.</summary>
    public List<Button> closeBtns = [];

    /// <summary>The window's notification dots. See <see cref="AddContentsAlarm"/>.</summary>
    protected List<UIContentsAlarm> contentsAlarms = [];

    /// <summary>The effects that the window has created. They live as long as the window does.</summary>
    protected readonly List<VisualEffect> visualEffects = [];

    private bool isInitialize;

    public bool IsOpened { get; private set; }

    public virtual WindowLayer Layer => WindowLayer.Screen;

    /// <summary>Whether the screen is so wide that there is room beside the normal layout.</summary>
    protected bool IsSpecialScreenRate => Object.Parent?.GetComponent<CanvasScaler>() is { Match: > 0 };

    /// <summary>Prepares the window once; a second call does nothing.</summary>
    public void Init()
    {
        if (isInitialize) return;
        isInitialize = true;
        FitToCanvas();
        foreach (var button in closeBtns)
        {
            button.OnClick.RemoveAll();
            button.OnClick.Add(IsBlocker(button) ? OnBackKey : BackWindow);
        }

        if (!isFirstOpen) CloseWindow();
        contentsAlarms = Object.GetComponentsInChildren<UIContentsAlarm>(includeHidden: true);
    }

    public virtual void OpenWindow()
    {
        IsOpened = true;
        Object.IsActive = true;
        IgnoreEarlyPresses();
        Refresh();
        // Add the sounds after the first refresh, because the refresh creates the cells.
        HookSoundsOnce();
    }

    /// <summary>Ignores presses for a moment if the window opened or changed by itself, because the player could dismiss it unseen.</summary>
    /// <remarks>Always ignores presses for tutorials, and never for notices.</remarks>
    public void IgnoreEarlyPresses()
    {
        if (Layer != WindowLayer.Notice && (Layer == WindowLayer.Tutorial || !World.Service<Input>().IsCausedByPlayer)) World.Service<CanvasInput>().Rest();
    }

    /// <summary>Ignores taps on the window for a moment if the player is already tapping there, for example to close another window.</summary>
    /// <remarks>Call this if an accidental tap could cost something.</remarks>
    /// <param name="isForGood">Whether a tap can have a permanent effect. If so, taps are ignored until the player has stopped tapping.</param>
    public void AwaitPause(bool isForGood = false) => World.Service<CanvasInput>().AwaitPause(Object, isForGood);

    /// <summary>Closes the window, and stops its routines and delayed calls.</summary>
    public virtual void CloseWindow()
    {
        IsOpened = false;
        StopRoutines();
        CancelAllCalls();
        Object.IsActive = false;
    }

    /// <summary>Closes the window and removes it from the stack. Only works in battle windows.</summary>
    public virtual void CloseStackWindow() { }

    /// <summary>Called when the player wants to leave the window, with a close button or the back key.</summary>
    public virtual void BackWindow() => CloseWindow();

    /// <summary>Called when the player presses the back key or taps outside the window.</summary>
    /// <remarks>Override this if the window must not simply close, for example because other code waits for an answer.</remarks>
    public virtual void OnBackKey() => BackWindow();

    /// <summary>Creates the window's content before it first opens, one piece per frame, while the player looks at something else.</summary>
    public virtual IEnumerator<Wait> MakeAhead()
    {
        yield break;
    }

    /// <summary>Updates everything that the window shows, using the current values of the data store.</summary>
    public virtual void Refresh() { }

    public virtual void RefreshContentsAlarm() { }

    public virtual void Reset() { }

    public virtual void PlaySound(UISoundEffectType soundEffectType) { }

    /// <summary>Places a tooltip beside the world position that was tapped.</summary>
    public virtual void SetTooltipPosition(System.Numerics.Vector3 position) { }

    /// <summary>Prepares the window before it opens. Called automatically for common windows.</summary>
    public virtual void Preload() { }

    /// <summary>Registers the notification dots of new cells, so that the window updates them. Call this after creating such cells.</summary>
    public void AddContentsAlarm() =>
        contentsAlarms = [.. contentsAlarms.Union(Object.GetComponentsInChildren<UIContentsAlarm>(includeHidden: true))];

    /// <summary>Creates an effect at the centre of its parent, regardless of the parent's pivot.</summary>
    public VisualEffect? CreateVisualEffect(string effectName, SceneObject parent, bool isPlay)
    {
        if (VisualEffectFactory.Instance.CreateEffect(effectName, parent, isPlay, isUIEffect: true) is not { } effect) return null;
        if (parent.Rect is { } rect) effect.Object.LocalPosition = effect.localPosition = new((rect.Min + rect.Max) / 2, 0);
        visualEffects.Add(effect);
        return effect;
    }

    /// <summary>Plays an effect, and creates it first if necessary.</summary>
    protected void PlayEffect(ref VisualEffect? effect, string effectName, SceneObject parent)
    {
        effect ??= CreateVisualEffect(effectName, parent, isPlay: false);
        effect?.Play();
    }

    private void FitToCanvas()
    {
        var size = CodeHelper.GetWindowSizeFromCanvasScaler(Object.Parent?.GetComponent<CanvasScaler>());
        if (float.IsFinite(size.X)) Rect.Size = size;
    }
}
