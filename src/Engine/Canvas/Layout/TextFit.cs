namespace Engine.UI;

/// <summary>Gives a label the size of its text, so that the layouts that contain the label can adapt.</summary>
[Needs(typeof(Label))]
public sealed class TextFit : Component, ILayout
{
    private (int Text, int Fonts, int Rect, float Most) fitted;

    public bool Width { get; set; }

    public bool Height { get; set; } = true;

    /// <summary>The maximum width of the label, or 0 for no limit.</summary>
    public float MostWidth { get; set; }

    public void Arrange()
    {
        if (GetComponent<Label>() is not { } label || fitted == StateOf(label)) return;
        if (MostWidth > 0)
        {
            label.Rect.Width = MostWidth;
            label.Rect.Width = Math.Min(MostWidth, label.PreferredWidth + 1);
        }
        else if (Width)
        {
            label.Rect.Width = label.PreferredWidth;
        }

        if (Height) label.Rect.Height = label.PreferredHeight;
        fitted = StateOf(label);
    }

    private (int, int, int, float) StateOf(Label label) => (label.TextVersion, Font.Changes, label.Rect.Version, MostWidth);
}
