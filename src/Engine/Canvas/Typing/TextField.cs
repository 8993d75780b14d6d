namespace Engine.UI;

/// <summary>
/// A field in which the player can type. Receives all typed text while it has the keyboard focus, including text from input methods.
/// </summary>
[Needs(typeof(Image))]
public sealed partial class TextField : Widget, ISelectable, IPointerDown, IDraggable, IStep
{
    private string text = "";
    private bool isTelling;

    /// <summary>The sprite of the frame while the field isn't being edited.</summary>
    private Sprite? frame;

    /// <summary>The text. If a handler of <see cref="OnValueChanged"/> changes the text, the event isn't raised again.</summary>
    public string Text
    {
        get => text;
        set
        {
            value = value.Replace("\r", "", StringComparison.Ordinal).Replace('\n', ' ');
            if (text == value) return;
            text = value;
            (caret, anchor) = (Math.Min(caret, text.Length), Math.Min(anchor, text.Length));
            if (!IsCreated) return;
            Show();
            if (isTelling) return;
            isTelling = true;
            try
            {
                OnValueChanged.Invoke(text);
            }
            finally
            {
                isTelling = false;
            }
        }
    }

    /// <summary>The text as the player sees it, including text that an input method is still composing.</summary>
    public string DisplayedText => Label?.Text ?? text;

    /// <summary>The maximum length of the text. The field doesn't enforce it, so the code that uses the text must check it.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Whether long text wraps instead of scrolling sideways.</summary>
    public bool Wraps { get; set; }

    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the field gets the keyboard focus as soon as it is shown.</summary>
    public bool TakesKeyboard { get; set; }

    /// <summary>The label that shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>The graphic that is shown while the text is empty.</summary>
    public Graphic? Placeholder { get; set; }

    /// <summary>The widget that draws the caret and the selection on the label's rectangle.</summary>
    public TextMarks? Marks { get; set; }

    /// <summary>The sprite of the frame while the field is being edited.</summary>
    public Sprite? SelectedSprite { get; set; }

    public ValueEvent<string> OnValueChanged { get; } = new();

    public ValueEvent<string> OnSubmit { get; } = new();

    /// <summary>Raised when typed or pasted characters were dropped because no font contains them.</summary>
    public event Action? LeftSignsOut;

    public bool IsSelected { get; private set; }

    public bool CanSelect => IsInteractable;

    public bool CanDrag => IsSelected;

    private Input Input => World.Service<Input>();

    protected internal override void OnCreate()
    {
        frame = GetComponent<Image>()?.Sprite;
        if (Label != null) (Label.IsRich, Label.IsEdited, Label.Wraps) = (false, true, Wraps);
        caret = anchor = text.Length;
        Show();
    }

    protected internal override void OnEnabled()
    {
        if (TakesKeyboard) World.Service<CanvasInput>().Select(Object);
    }

    /// <summary>Deselects the field, because input methods would otherwise stay active after the window has closed.</summary>
    protected internal override void OnDisabled()
    {
        if (!IsSelected) return;
        Input.TakeComposition();
        World.Service<CanvasInput>().Select(null);
    }
}
