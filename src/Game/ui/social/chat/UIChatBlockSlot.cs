using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a player whose chat messages are hidden.</summary>
public sealed class UIChatBlockSlot : Widget
{
    public Image portraitImg = null!;
    public Label nameText = null!;

    [SetByCode]
    public ulong blockId;

    [SetByCode]
    public Action<ulong>? onClickRelease;

    public void OnClick_Release() => onClickRelease?.Invoke(blockId);
}
