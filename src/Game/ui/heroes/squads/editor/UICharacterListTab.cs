/*
 * Represents one tab of a list and reports its tabType through onClick when its toggle goes on.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

public sealed class UICharacterListTab : Widget
{
    public Label nameText = null!;
    public Toggle toggle = null!;
    public Image alarmImage = null!;
    public Image tabImage = null!;

    [SetByCode]
    public UICharacterListTabType tabType = UICharacterListTabType.Hero;

    [SetByCode]
    public Action<UICharacterListTabType>? onClick;

    protected override void OnCreate() => alarmImage.Enabled = false;

    public void OnChanged_Toggle(bool isOn)
    {
        // The tab that goes off stays silent, so a switch reports only the new tab.
        if (isOn) onClick?.Invoke(tabType);
    }
}
