namespace Engine.UI;

/// <summary>An option of a drop-down. Derived classes can store a value with the option.</summary>
public class DropDownOption(string text, Sprite? sprite = null)
{
    public string Text { get; } = text;

    public Sprite? Sprite { get; } = sprite;

    /// <summary>The colour of the text, or null to keep the template's colour.</summary>
    public Color? Color { get; init; }
}

/// <summary>An item in the list of an open drop-down, copied from the item in the template.</summary>
public sealed class DropDownItem : Control
{
    public Label? Text { get; set; }

    public Image? Icon { get; set; }

    /// <summary>The mark that is shown on the chosen option.</summary>
    public Graphic? Check { get; set; }

    internal DropDown? Owner { get; set; }
    internal int Index { get; set; }

    public override void Submit() => Owner?.Choose(Index);

    internal void Show(DropDownOption option, bool isChosen)
    {
        if (Text != null)
        {
            Text.Text = option.Text;
            if (option.Color is { } color) Text.Color = color;
        }

        if (Icon != null)
        {
            Icon.Sprite = option.Sprite;
            Icon.Enabled = option.Sprite != null;
        }

        if (Check != null) Check.Enabled = isChosen;
    }
}
