using Engine;
using Engine.UI;
using Karvex.Global;

namespace Karvex.Misc;

/// <summary>Fills a label with the text of a key when its object starts.</summary>
public sealed class I18NLabelText : Component
{
    public string textKey = "";

    /// <summary>None for the label of the same object.</summary>
    public Label? text;

    protected override void OnStart() => RefreshText();

    public void RefreshText()
    {
        text ??= GetComponent<Label>();
        if (text != null) text.Text = TextManagerExtension.GetText(textKey);
    }
}
