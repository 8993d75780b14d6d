namespace Engine.UI;

/// <summary>What a control looks like in its states; missing ones look like the normal one.</summary>
public sealed record Skin(Sprite Normal, Sprite? Hover, Sprite? Pressed, Sprite? Disabled, Sprite? On);

/// <summary>Something to press. It may look grey and still answer, or be switched off and look as always.</summary>
[Needs(typeof(Image))]
public abstract class Control : Widget, ISelectable, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
{
    /// <summary>How much of the content is seen on a control that looks switched off.</summary>
    private const float PaleContent = 0.75f;

    private bool isInteractable = true;
    private bool isHovered, isPressed, isSunk;

    /// <summary>Off: it gives no click, but still catches touches.</summary>
    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            if (isInteractable == value) return;
            isInteractable = value;
            ShowState();
        }
    }

    /// <summary>Looks switched off, and still answers.</summary>
    public bool LooksDisabled
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>The picture that shows the state; none for the one on the control's own object.</summary>
    public Graphic? Target { get; set; }

    public Skin? Skin
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>What moves down with the picture while the control is pressed. With a <see cref="CanvasGroup"/> it turns pale with it too.</summary>
    public RectNode? Content { get; set; }

    /// <summary>How far it moves.</summary>
    public float PressDepth { get; set; }

    /// <summary>Switched on, and no group around it is switched off.</summary>
    public bool IsUsable
    {
        get
        {
            if (!isInteractable || !IsRunning) return false;
            for (var at = Object; at != null; at = at.Parent)
                if (at.GetComponent<CanvasGroup>() is { IsInteractable: false }) return false;
            return true;
        }
    }

    public bool CanSelect => IsUsable;

    public Graphic? TargetGraphic => Target ?? GetComponent<Graphic>();

    /// <summary>By the world's unscaled time.</summary>
    internal double ShownSince { get; private set; }

    /// <summary>When it was shown, or last got another meaning.</summary>
    internal double ChangedAt { get; private set; }

    protected internal override void OnCreate() => ShowState();

    protected internal override void OnEnabled() => ShownSince = ChangedAt = World.Clock.UnscaledTime;

    /// <summary>It now stands for something else than a moment ago: the second half of a double click does not mean it.</summary>
    public void ChangeMeaning() => ChangedAt = World.Clock.UnscaledTime;

    protected internal override void OnDisabled()
    {
        isHovered = isPressed = false;
        ShowState();
    }

    public virtual bool OnStroke(in Stroke stroke)
    {
        if (stroke.Key is not (Key.Enter or Key.Space) || !IsUsable || !World.Service<CanvasInput>().CanPressByKey(Object)) return false;
        // A key that is held repeats its stroke; a press happens once.
        if (World.Service<Input>().WentDown(stroke.Key)) Submit();
        return true;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        isPressed = IsUsable;
        ShowState();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        isPressed = false;
        ShowState();
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        isHovered = true;
        ShowState();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        isHovered = isPressed = false;
        ShowState();
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsUsable) Submit();
    }

    /// <summary>Gives it the keyboard.</summary>
    public virtual void Select() => World.Service<CanvasInput>().Select(Object);

    /// <summary>Acts as if it had been pressed.</summary>
    public abstract void Submit();

    /// <summary>Looks like a toggle that is on.</summary>
    protected virtual bool LooksOn => false;

    protected void ShowState()
    {
        if (Skin is { } skin && TargetGraphic is Image image) image.Sprite = SpriteOf(skin);
        if (Content?.Object.GetComponent<CanvasGroup>() is { } face) face.Alpha = isInteractable && !LooksDisabled ? 1 : PaleContent;
        if (Content == null || isPressed == isSunk) return;
        isSunk = isPressed;
        Content.AnchoredPosition -= new System.Numerics.Vector2(0, isSunk ? PressDepth : -PressDepth);
    }

    private Sprite SpriteOf(Skin skin) =>
        (LooksOn && skin.On != null ? skin.On
            : !isInteractable || LooksDisabled ? skin.Disabled
            : isPressed ? skin.Pressed
            : isHovered ? skin.Hover : null) ?? skin.Normal;
}
