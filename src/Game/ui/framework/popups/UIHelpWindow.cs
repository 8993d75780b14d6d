using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Explains the mode or feature that is set in <see cref="UILobbyWindowBase.contentsHelpType"/>.</summary>
public sealed class UIHelpWindow : UILobbyWindowBase
{
    public Label descText = null!;

    public override void Refresh()
    {
        base.Refresh();
        descText.Text = TextManagerExtension.GetText($"{nameof(ContentsHelpType)}_{contentsHelpType}");
    }
}
