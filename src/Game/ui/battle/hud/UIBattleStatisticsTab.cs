/*
 * Passes toggle changes on with the tab's statistic, reading both fields at that moment, so they
 * may be set after OnCreate.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIBattleStatisticsTab : Widget
{
    public Toggle toggle = null!;
    public Label nameText = null!;

    [SetByCode]
    public BattleStatisticsType statisticsType;

    [SetByCode]
    public Action<bool, BattleStatisticsType>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(isOn, statisticsType));
}
