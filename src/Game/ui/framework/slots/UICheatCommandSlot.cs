using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The button for a cheat command. No window of the game contains such a button.</summary>
public sealed class UICheatCommandSlot : Widget
{
    public Label commandText = null!;

    [SetByCode]
    public Action<string>? onClickBtn;

    public void OnClick_Command() => onClickBtn?.Invoke(commandText.Text);
}
