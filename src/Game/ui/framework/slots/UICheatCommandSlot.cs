using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The button for a cheat command, which only developers can use.</summary>
public sealed class UICheatCommandSlot : Widget
{
    public Label commandText = null!;

    [SetByCode]
    public Action<string>? onClickBtn;

    public void OnClick_Command() => onClickBtn?.Invoke(commandText.Text);
}
