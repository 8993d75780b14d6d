namespace Engine.UI;

/// <summary>A control that shows the chosen option and opens a list of all options. Escape closes the list.</summary>
public class DropDown : Control
{
    private DropDownOption[] options = [];
    private int index;
    private DropDownCurtain? curtain;

    /// <summary>
    /// The options. Setting them keeps the chosen index, or clamps it to the last option, and never raises <see cref="OnValueChanged"/>.
    /// </summary>
    public IReadOnlyList<DropDownOption> Options
    {
        get => options;
        set
        {
            options = [.. value];
            if (!IsCreated) return;
            index = Clamp(index);
            ShowCaption();
        }
    }

    /// <summary>The option texts that are set in the template.</summary>
    public List<string> Texts { get; } = [];

    /// <summary>
    /// The index of the chosen option. Setting it clamps the value, and raises <see cref="OnValueChanged"/> if the index has changed.
    /// </summary>
    public int Index
    {
        get => index;
        set
        {
            if (IsCreated) value = Clamp(value);
            if (index == value) return;
            index = value;
            if (!IsCreated) return;
            ShowCaption();
            OnValueChanged.Invoke(value);
        }
    }

    public DropDownOption? Chosen => options.Length > 0 ? options[Clamp(index)] : null;

    public ValueEvent<int> OnValueChanged { get; } = new();

    public Label? Caption { get; set; }

    public Image? CaptionIcon { get; set; }

    /// <summary>
    /// The list of options, which is hidden while the drop-down is closed. Opens above the control if there is no room below.
    /// </summary>
    public RectNode? List { get; set; }

    /// <summary>The hidden list item from the template, which is copied for each option.</summary>
    public DropDownItem? Item { get; set; }

    public float MostHeight { get; set; } = 480;

    /// <summary>The height that the list's frame adds to the height of its items.</summary>
    public float ListFrame { get; set; } = 32;

    public bool IsOpen => curtain.Exists();

    public void SetSilently(int to)
    {
        index = Clamp(to);
        ShowCaption();
    }

    public override void Submit()
    {
        if (IsOpen || List == null || Item == null || options.Length == 0) return;
        curtain = DropDownCurtain.Open(this);
        World.Service<CanvasInput>().OpenDropDown = this;
    }

    public void Close()
    {
        curtain.OrNone()?.Close();
        curtain = null;
        // Clear the reference to this drop-down, because CanvasInput outlives scenes and would keep the whole scene in memory.
        var input = World.Service<CanvasInput>();
        if (input.OpenDropDown == this) input.OpenDropDown = null;
    }

    internal void Choose(int choice)
    {
        Close();
        Select();
        Index = choice;
    }

    protected internal override void OnCreate()
    {
        base.OnCreate();
        if (options.Length == 0) options = [.. Texts.Select(text => new DropDownOption(text))];
        index = Clamp(index);
        if (List != null) List.Object.IsActive = false;
        if (Item != null) Item.Object.IsActive = false;
        ShowCaption();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    private int Clamp(int value) => Math.Clamp(value, 0, Math.Max(0, options.Length - 1));

    private void ShowCaption()
    {
        if (Caption != null) Caption.Text = Chosen?.Text ?? "";
        if (CaptionIcon == null) return;
        CaptionIcon.Sprite = Chosen?.Sprite;
        CaptionIcon.Enabled = Chosen?.Sprite != null;
    }
}
