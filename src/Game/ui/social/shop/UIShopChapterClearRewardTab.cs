using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIShopChapterClearRewardTab : Widget
{
    public Toggle toggle = null!;
    public Label nameText = null!;

    [SetByCode]
    public WorldDifficulty worldDifficulty;

    [SetByCode]
    public Action<WorldDifficulty, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(worldDifficulty, isOn));
}
