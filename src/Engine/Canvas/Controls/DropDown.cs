namespace Engine.UI;

/// <summary>Shows the chosen one of several options; a tap opens the list of all, Escape closes it.</summary>
public class DropDown : Control
{
    private DropDownOption[] options = [];
    private int index;
    private DropDownCurtain? curtain;

    /// <summary>New ones keep the index, or move it to the last of them, and tell nobody.</summary>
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

    /// <summary>Options that the template gives.</summary>
    public List<string> Texts { get; } = [];

    /// <summary>Kept among the options. Code that sets it tells about real changes only.</summary>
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

    /// <summary>The hidden list, which opens below the control, or above it where there is no room.</summary>
    public RectNode? List { get; set; }

    /// <summary>The hidden line in the list that all options are copied from.</summary>
    public DropDownItem? Item { get; set; }

    public float MostHeight { get; set; } = 480;

    /// <summary>What the list needs above and below its lines.</summary>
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
        // The input outlives scenes, and would keep that of the drop-down.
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
