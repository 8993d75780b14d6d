namespace Engine.UI;

/// <summary>An entry of a drop-down. Screens derive their own from it, which carry a value of their own.</summary>
public class DropDownOption(string text, Sprite? sprite = null)
{
    public string Text { get; } = text;

    public Sprite? Sprite { get; } = sprite;

    /// <summary>Of the text; none for the template's.</summary>
    public Color? Color { get; init; }
}

/// <summary>One line of an open drop-down, copied from the one that the template shows.</summary>
public sealed class DropDownItem : Control
{
    public Label? Text { get; set; }

    public Image? Icon { get; set; }

    /// <summary>Marks the chosen one.</summary>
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
