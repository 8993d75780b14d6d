/*
 * Checks the texts and colours with which the battle explains numbers: changed stats, ground
 * effects and synergy tiers. Each test makes one slot or window, hands it data directly and reads
 * its labels, including their colour tags. The numbers come from the test, while the wording of
 * effects and synergies comes from the game's data.
 */
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class BattleTooltipTests : BattleWindowTests
{
    /// <summary>
    /// The bracket holds the value minus the one before, so a rate of 0.1 after 0.25 gives -15%,
    /// and equal values leave the bracket out. The case of 1.15 needs rounding, because the float
    /// difference is slightly below 0.15.
    /// </summary>
    [Theory]
    [InlineData(CharacterStatusType.PhysicalAttackPower, 1250, 1000, "1,250 <#3d9f95>(+250)</color>")]
    [InlineData(CharacterStatusType.PhysicalAttackPower, 1000, 1000, "1,000")]
    [InlineData(CharacterStatusType.CriticalRate, 0.1f, 0.25f, "10% <#9f3d3d>(-15%)</color>")]
    [InlineData(CharacterStatusType.AttackSpeed, 1.25f, 1, "1.25 <#3d9f95>(+0.25)</color>")]
    [InlineData(CharacterStatusType.AttackSpeed, 1.15f, 1, "1.15 <#3d9f95>(+0.15)</color>")]
    public void The_stat_list_shows_by_how_much_the_battle_has_changed_each_stat(CharacterStatusType type, float value, float before, string expected)
    {
        var slot = Make<UIBattleStatusSlot>("Slot/UIBattleStatusSlot");
        slot.statusType = type;
        slot.Show(value, before);
        Assert.Equal(expected, slot.statusValueText.Text);
    }

    [Theory]
    [InlineData(501, " <#00AE99>-50%")]
    [InlineData(502, " +<#00AE99>25%")]
    public void The_tooltip_of_slow_and_rousing_ground_shows_the_effect_in_percent(int statusEffectId, string change)
    {
        var tooltip = Open<UIBattleFieldStatusTooltip>();
        tooltip.SetStatusInfo(default, ClientDataStore.Instance.GetStatusEffectData(statusEffectId)!);
        Assert.EndsWith(change, tooltip.descText.Text);
    }

    [Theory]
    [InlineData(3, 2, 2, false)]
    [InlineData(1, 0, 3, true)]
    public void Synergy_tiers_that_are_not_reached_yet_are_grey(int count, int activated, int greyLines, bool isGrey)
    {
        // With three heroes the activated count is 2, as the third hero doesn't complete another
        // tier, and two lines stay grey.
        var synergy = new BattleSynergy { type = SynergyType.Brave, ActivatedCount = activated };
        var heroes = DataStore.GetCharacterDataAll().FindAll(hero => hero.SynergyList.Contains(SynergyType.Brave));
        foreach (var hero in heroes.Take(count)) synergy.IncreaseCount(hero.Id);
        var window = Make<UIBattleSynergyInfoWindow>("Window/UIBattleSynergyInfoWindow");
        window.SetDataStore(Events, DataStore, null, new(1920, 1080));
        (window.synergyType, window.battleSynergies) = (SynergyType.Brave, [synergy]);
        window.Refresh();
        Assert.Contains("\n2: ", window.descText.Text);
        // Splitting yields one piece more than there are tags, hence the subtraction.
        Assert.Equal((greyLines, isGrey), (window.descText.Text.Split("<#797979>").Length - 1, window.synergyIcon.IsGrey));
        var cells = CellsOf<UIBattleSynergyInfoCharacter>(window);
        Assert.Equal((heroes.Count, count), (cells.Count, cells.Count(cell => cell.activated.Enabled)));
    }
}
