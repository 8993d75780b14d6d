using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The panel that compares the damage and healing of the player's units.</summary>
public sealed partial class UIBattleHUD : IStep
{
    /// <summary>Seconds of unscaled time between two updates. The numbers would be unreadable if they changed with every hit.</summary>
    private const float TimeToRead = 0.25f;

    public OpenCloseTween statisticsTween = null!;
    public ToggleGroup tabGroup = null!;
    public SceneObject characterGrid = null!;

    private readonly List<UIBattleStatisticsTab> tabs = [];
    private readonly List<UIBattleStatisticsCharacterSlot> characterSlots = [];
    private BattleStatisticsType battleStatisticsType = BattleStatisticsType.BattleStatisticsType_Attack;
    private bool isStale;
    private double nextDrawing;

    public override void Refresh()
    {
        base.Refresh();
        CreateTabs();
        DrawAmounts();
    }

    /// <summary>Marks the statistics as changed. They are redrawn only while the panel is visible.</summary>
    public void RefreshDamage() => isStale = true;

    public void Step()
    {
        if (!isStale || statisticsTween.Point == 0 || World.Clock.UnscaledTime < nextDrawing) return;
        nextDrawing = World.Clock.UnscaledTime + TimeToRead;
        isStale = false;
        DrawAmounts();
    }

    public void OnClick_StatisticsBtn() => statisticsTween.Toggle();

    public void OnTabValueChanged(bool enabled, BattleStatisticsType type)
    {
        if (!enabled) return;
        battleStatisticsType = type;
        DrawAmounts();
    }

    private void CreateTabs()
    {
        if (tabs.Count > 0) return;
        foreach (var type in Enum.GetValues<BattleStatisticsType>())
        {
            if (UIHelper.CreateSlot(nameof(UIBattleStatisticsTab), tabs, tabGroup.Object) is not { } tab) return;
            tab.statisticsType = type;
            tab.nameText.Text = GetText(type.ToString());
            tab.toggle.Group = tabGroup;
            tab.onValueChanged = OnTabValueChanged;
            tab.toggle.IsOn = type == BattleStatisticsType.BattleStatisticsType_Attack;
        }
    }

    /// <summary>Shows the chosen statistic of each unit, the largest number first. Damage stays visible until the next fight begins.</summary>
    private void DrawAmounts()
    {
        var amounts = battleStatisticsType switch
        {
            BattleStatisticsType.BattleStatisticsType_Taken => battleDataStore.GetTakenDamageInfo(),
            BattleStatisticsType.BattleStatisticsType_Heal => battleDataStore.GetHealInfo(),
            _ => battleDataStore.GetDamageInfo(),
        };
        var largest = amounts.Values.Append(1).Max();
        var units = battleDataStore.GetGroundHeroes().OrderByDescending(unit => amounts.GetValueOrDefault(unit.uid))
            .ThenByDescending(static unit => unit.Grade).ToList();
        UIHelper.CreateSlot(nameof(UIBattleStatisticsCharacterSlot), characterSlots, characterGrid, 1, units.Count);
        UIHelper.ShowSlots(characterSlots, units, (slot, unit) =>
        {
            var amount = amounts.GetValueOrDefault(unit.uid);
            slot.Show(unit, commonDataStore.GetCharacterData(unit.characterData.characterId), amount, amount / (float)largest);
        });
    }
}
