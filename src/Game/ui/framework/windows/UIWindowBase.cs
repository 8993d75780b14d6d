using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>
/// Base of all windows: made once for a scene, then shown and hidden many times. A window reads through its data store and
/// tells its event handler what the player wants; it changes nothing itself.
/// </summary>
public abstract partial class UIWindowBase : Widget
{
    /// <summary>Open as soon as the windows of its scene are set up.</summary>
    public bool isFirstOpen;

    /// <summary>A screen that popups lie on. The back key does not close it.</summary>
    public bool isBaseWindow;

    /// <summary>It is not drawn anew when the window above it closes.</summary>
    public bool isNoRefreshTopBack;

    /// <summary>Each leads back. One whose name contains "Blocker" is the dark backdrop.</summary>
    public List<Button> closeBtns = [];

    /// <summary>The red dots; see <see cref="AddContentsAlarm"/>.</summary>
    protected List<UIContentsAlarm> contentsAlarms = [];

    /// <summary>Those it has made for itself, which live as long as it does.</summary>
    protected readonly List<VisualEffect> visualEffects = [];

    private bool isInitialize;

    public bool IsOpened { get; private set; }

    public virtual WindowLayer Layer => WindowLayer.Screen;

    /// <summary>The screen is much wider than usual: there is room beside the play area.</summary>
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
        MustBeSeen();
        Refresh();
        // Not before: the first refresh makes the cells.
        HookSoundsOnce();
    }

    /// <summary>A window that nobody has asked for, or what it newly says, takes no click that was meant for what was there.</summary>
    public void MustBeSeen()
    {
        if (Layer != WindowLayer.Notice && (Layer == WindowLayer.Lesson || !World.Service<Input>().IsCause)) World.Service<CanvasInput>().Rest();
    }

    /// <summary>What it begins costs something, and it comes, or lies, where something else is tapped away: whoever taps on has to look up first.</summary>
    public void AwaitPause(bool isForGood = false) => World.Service<CanvasInput>().AwaitPause(Object, isForGood);

    /// <summary>Ends what the window still had going on.</summary>
    public virtual void CloseWindow()
    {
        IsOpened = false;
        StopRoutines();
        CancelAllCalls();
        Object.IsActive = false;
    }

    /// <summary>A window that closes itself does it here.</summary>
    public virtual void CloseStackWindow() { }

    /// <summary>The player wants to leave: a close button or the back key.</summary>
    public virtual void BackWindow() => CloseWindow();

    /// <summary>
    /// What the back key does while the window is in front, and a tap beside it. One that something waits for must not just vanish: it goes
    /// on, or ignores both.
    /// </summary>
    public virtual void OnBackKey() => BackWindow();

    /// <summary>Makes what the first opening would wait for, a piece a frame, while the player looks at something else.</summary>
    public virtual IEnumerator<Wait> MakeAhead()
    {
        yield break;
    }

    /// <summary>Draws everything anew from the data store.</summary>
    public virtual void Refresh() { }

    public virtual void RefreshContentsAlarm() { }

    public virtual void Reset() { }

    public virtual void PlaySound(UISoundEffectType soundEffectType) { }

    /// <summary>Places a tooltip beside what was touched, a place of the world.</summary>
    public virtual void SetTooltipPosition(System.Numerics.Vector3 position) { }

    /// <summary>Once, when a window that every scene has is made.</summary>
    public virtual void Preload() { }

    /// <summary>For red dots in cells that were made later.</summary>
    public void AddContentsAlarm() =>
        contentsAlarms = [.. contentsAlarms.Union(Object.GetComponentsInChildren<UIContentsAlarm>(includeHidden: true))];

    /// <summary>In the middle of its parent, wherever the parent's pivot is.</summary>
    public VisualEffect? CreateVisualEffect(string effectName, SceneObject parent, bool isPlay)
    {
        if (VisualEffectFactory.Instance.CreateEffect(effectName, parent, isPlay, isUIEffect: true) is not { } effect) return null;
        if (parent.Rect is { } rect) effect.Object.LocalPosition = effect.localPosition = new((rect.Min + rect.Max) / 2, 0);
        visualEffects.Add(effect);
        return effect;
    }

    /// <summary>Makes the effect when it is first played.</summary>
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
