/*
 * Holds the parts that the window fills in for one kind of duel, and passes pvpType to onClickBtn
 * when pressed. Without a callback, a press does nothing.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows one kind of duel.</summary>
public sealed class UIPvPModeSlot : Widget
{
    public Label nameText = null!;
    public Label descText = null!;
    public Image mainImage = null!;
    public UIContentsOpen contentsOpen = null!;
    public UIContentsAlarm contentsAlarm = null!;
    public UITutorialFocus tutorialFocus = null!;

    [SetByCode]
    public PvPType pvpType;

    [SetByCode]
    public Action<PvPType>? onClickBtn;

    public void OnClick_Slot() => onClickBtn?.Invoke(pvpType);
}
