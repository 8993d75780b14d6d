/*
 * Reports its category through callbacks when its toggle turns on or its reset button is clicked.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI;

public sealed class UIMasteryTab : Widget
{
    public Label nameText = null!;
    public Toggle toggle = null!;
    public Image icon = null!;
    public Button initBtn = null!;

    [SetByCode]
    public MasteryCategory category = MasteryCategory.Attack;

    [SetByCode]
    public Action<MasteryCategory>? onClick;

    /// <summary>Raised when the player resets the points of the category.</summary>
    [SetByCode]
    public Action<MasteryCategory>? onClickInitBtn;

    public void OnChanged_Toggle(bool isOn)
    {
        // Ignores switching off, so that moving the selection between tabs reports only the newly
        // selected category.
        if (isOn) onClick?.Invoke(category);
    }

    public void OnClick_Init() => onClickInitBtn?.Invoke(category);
}
