using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A player whose lines are not shown.</summary>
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
