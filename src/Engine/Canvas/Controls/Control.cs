namespace Engine.UI;

/// <summary>The sprites for the states of a control. States without a sprite use the normal sprite.</summary>
public sealed record Skin(Sprite Normal, Sprite? Hover, Sprite? Pressed, Sprite? Disabled, Sprite? On);

/// <summary>A widget that the player can press.</summary>
[Needs(typeof(Image))]
public abstract class Control : Widget, ISelectable, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
{
    /// <summary>The alpha of the content while the control looks disabled.</summary>
    private const float PaleContent = 0.75f;

    private bool isInteractable = true;
    private bool isHovered, isPressed, isSunk;

    /// <summary>Whether the control reacts to presses. Even if it doesn't, it keeps touches from reaching the objects behind it.</summary>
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

    /// <summary>Whether the control looks disabled although it still reacts to presses.</summary>
    public bool LooksDisabled
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>The graphic whose sprite shows the control's state, or null for the graphic on the control's own object.</summary>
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

    /// <summary>
    /// The part that moves down while the control is pressed. If it has a <see cref="CanvasGroup"/>, it is drawn paler while the control
    /// looks disabled.
    /// </summary>
    public RectNode? Content { get; set; }

    /// <summary>The distance by which <see cref="Content"/> moves down while the control is pressed, in canvas units.</summary>
    public float PressDepth { get; set; }

    /// <summary>
    /// Whether the player can use the control: it is visible, enabled and interactable, and no <see cref="CanvasGroup"/> that contains it
    /// is disabled.
    /// </summary>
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

    /// <summary>The unscaled time at which the control was last shown or enabled.</summary>
    internal double ShownSince { get; private set; }

    /// <summary>The unscaled time at which the control was last shown or enabled, or <see cref="ChangeMeaning"/> was last called.</summary>
    internal double ChangedAt { get; private set; }

    protected internal override void OnCreate() => ShowState();

    protected internal override void OnEnabled() => ShownSince = ChangedAt = World.Clock.UnscaledTime;

    /// <summary>Must be called when the control's function changes, so that a double click doesn't trigger the new function.</summary>
    public void ChangeMeaning() => ChangedAt = World.Clock.UnscaledTime;

    protected internal override void OnDisabled()
    {
        isHovered = isPressed = false;
        ShowState();
    }

    public virtual bool OnStroke(in Stroke stroke)
    {
        if (stroke.Key is not (Key.Enter or Key.Space) || !IsUsable || !World.Service<CanvasInput>().CanPressByKey(Object)) return false;
        // Submit only on the first key event, because the event repeats while the key is held down.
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

    /// <summary>Moves the keyboard focus to the control.</summary>
    public virtual void Select() => World.Service<CanvasInput>().Select(Object);

    /// <summary>Triggers the control, as if the player had pressed it.</summary>
    public abstract void Submit();

    /// <summary>Whether the control is drawn like a toggle that is on.</summary>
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
