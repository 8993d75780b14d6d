/*
 * Shows a portrait to choose, and reports a click with the id that was set.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIProfilePortraitSlot : Widget
{
    public Image portraitImg = null!;
    public Image selectedImg = null!;

    [SetByCode]
    public int id;

    [SetByCode]
    public Action<int>? onClickPortrait;

    public void OnClick_Portrait() => onClickPortrait?.Invoke(id);
}
