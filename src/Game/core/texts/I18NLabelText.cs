using Engine;
using Engine.UI;
using Karvex.Global;

namespace Karvex.Misc;

/// <summary>Sets the text of a label when the object starts, in the player's language.</summary>
public sealed class I18NLabelText : Component
{
    public string textKey = "";

    /// <summary>The label, or null to use the label of the same object.</summary>
    public Label? text;

    protected override void OnStart() => RefreshText();

    public void RefreshText()
    {
        text ??= GetComponent<Label>();
        if (text != null) text.Text = TextManagerExtension.GetText(textKey);
    }
}
