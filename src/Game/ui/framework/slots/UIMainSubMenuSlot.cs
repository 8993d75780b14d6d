/*
 * Reports taps on a menu button. The listener added in OnCreate reads onClickBtn and subMenuType
 * at the time of the tap, so both can be set later.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIMainSubMenuSlot : Widget
{
    public Image iconImage = null!;
    public Label nameText = null!;
    public Button btn = null!;
    public UIContentsAlarm contentsAlarm = null!;

    [SetByCode]
    public MainSubMenuType subMenuType;

    [SetByCode]
    public Action<MainSubMenuType>? onClickBtn;

    protected override void OnCreate() => btn.OnClick.Add(() => onClickBtn?.Invoke(subMenuType));
}
