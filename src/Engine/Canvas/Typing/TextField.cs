namespace Engine.UI;

/// <summary>A text that the player writes. While it is selected it takes what is typed, also through an input method.</summary>
[Needs(typeof(Image))]
public sealed partial class TextField : Widget, ISelectable, IPointerDown, IDraggable, IStep
{
    private string text = "";
    private bool isTelling;

    /// <summary>The frame while nobody edits it.</summary>
    private Sprite? frame;

    /// <summary>Setting it from its own change handler changes it without telling again.</summary>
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

    /// <summary>As it stands on the screen, with what an input method has not finished yet.</summary>
    public string DisplayedText => Label?.Text ?? text;

    /// <summary>For code to read; the field itself cuts nothing.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>What is too long for a line goes on in the next one, instead of moving along. The text itself has no breaks.</summary>
    public bool Wraps { get; set; }

    public bool IsInteractable { get; set; } = true;

    /// <summary>Has the cursor as soon as it is shown.</summary>
    public bool TakesKeyboard { get; set; }

    /// <summary>Shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public Graphic? Placeholder { get; set; }

    /// <summary>Draws caret and selection over the label's rectangle.</summary>
    public TextMarks? Marks { get; set; }

    /// <summary>The frame while it is edited.</summary>
    public Sprite? SelectedSprite { get; set; }

    public ValueEvent<string> OnValueChanged { get; } = new();

    public ValueEvent<string> OnSubmit { get; } = new();

    /// <summary>Signs that no font has were typed or pasted, and left out.</summary>
    public event Action? LeftSignsOut;

    public bool IsSelected { get; private set; }

    public bool CanSelect => IsInteractable;

    public bool CanDrag => IsSelected;

    private Input Input => World.Service<Input>();

    protected internal override void OnCreate()
    {
        frame = GetComponent<Image>()?.Sprite;
        if (Label != null) (Label.IsRich, Label.Wraps) = (false, Wraps);
        caret = anchor = text.Length;
        Show();
    }

    protected internal override void OnEnabled()
    {
        if (TakesKeyboard) World.Service<CanvasInput>().Select(Object);
    }

    /// <summary>Else input methods would go on asking for text when its window has closed.</summary>
    protected internal override void OnDisabled()
    {
        if (!IsSelected) return;
        Input.TakeComposition();
        World.Service<CanvasInput>().Select(null);
    }
}
