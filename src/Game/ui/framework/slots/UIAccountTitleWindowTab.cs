using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIAccountTitleWindowTab : Widget
{
    public Label nameText = null!;
    public Toggle toggle = null!;
    public Image alarmImage = null!;

    [SetByCode]
    public AccountTitleCategory category;

    [SetByCode]
    public Action<AccountTitleCategory, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(category, isOn));
}
