using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The panel that compares what the player's units have done in this fight.</summary>
public sealed partial class UIBattleHUD : IStep
{
    /// <summary>Real seconds between two drawings of a running fight, in which units strike many times.</summary>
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
        var units = GetGroundUnits();
        units.Sort(static (one, other) => other.Grade.CompareTo(one.Grade));
        UIHelper.CreateSlot(nameof(UIBattleStatisticsCharacterSlot), characterSlots, characterGrid, 1, units.Count);
        UIHelper.ShowSlots(characterSlots, units, (slot, unit) => Show(slot, unit, 0, 0));
    }

    /// <summary>The amounts have changed. They are drawn while somebody looks at them.</summary>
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

    /// <summary>The largest first. A fight without any leaves what was shown.</summary>
    private void DrawAmounts()
    {
        var amounts = battleStatisticsType switch
        {
            BattleStatisticsType.BattleStatisticsType_Taken => battleDataStore.GetTakenDamageInfo(),
            BattleStatisticsType.BattleStatisticsType_Heal => battleDataStore.GetHealInfo(),
            _ => battleDataStore.GetDamageInfo(),
        };
        if (amounts.Count == 0) return;
        var largest = Math.Max(1, amounts.Values.Max());
        var rows = GetGroundUnits().ConvertAll(unit => (Unit: unit, Amount: amounts.GetValueOrDefault(unit.uid)));
        var ranked = rows.OrderByDescending(static row => row.Amount);
        foreach (var (slot, (unit, amount)) in characterSlots.Zip(ranked)) Show(slot, unit, amount, amount / (float)largest);
    }

    private List<BattleCharacterData> GetGroundUnits() => battleDataStore.GetBattleCharacters()
        .FindAll(static unit => unit is { place: BattleCharacterPlace.BattleGround, isFixedType: false });

    private void Show(UIBattleStatisticsCharacterSlot slot, BattleCharacterData unit, int amount, float share)
    {
        slot.Object.IsActive = true;
        slot.Show(unit, commonDataStore.GetCharacterData(unit.characterData.characterId), amount, share);
    }
}
