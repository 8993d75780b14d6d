/*
 * Reports its category when its toggle switches on and ignores switching off, so the tab that
 * loses the selection doesn't call onClick as well.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

public sealed class UICollectingBookTab : Widget
{
    public Label nameText = null!;
    public Toggle toggle = null!;
    public UIToggleTransition toggleTransition = null!;
    public Image contentsAlarm = null!;

    [SetByCode]
    public CollectionCategory category = CollectionCategory.Character;

    [SetByCode]
    public Action<CollectionCategory>? onClick;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn =>
    {
        if (isOn) onClick?.Invoke(category);
    });
}
