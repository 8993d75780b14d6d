/*
 * Checks the controls and figures that the battle screen shows during a fight: the speed button,
 * the remaining time and the statistics. Each test opens the screen through the base class, calls
 * its handlers directly and reads the resulting texts and images.
 */
using Karvex.Battle;
using Karvex.Global;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class BattleHudTests : BattleWindowTests
{
    [Fact]
    public void The_game_speed_button_cycles_through_three_speeds_and_remembers_the_choice()
    {
        var hud = Open<UIBattleHUD>();
        List<string> seen = [];
        // The fourth click shows that the cycle wraps from x1 to x2. It also leaves 2 as the
        // stored step, and each click reports one change.
        for (var i = 0; i < 4; i++)
        {
            hud.OnClick_SpeedUpBtn();
            seen.Add($"{hud.speedText.Text} {hud.effectImg.Object.IsActive}");
        }

        Assert.Equal(["x2 True", "x3 True", "x1 False", "x2 True"], seen);
        Assert.Equal(2, ClientLocalDataStore.Instance.BattleSpeedUpStep);
        Assert.Equal(4, Reports.Count(call => call == "OnChangeSpeedUp()"));
    }

    [Theory]
    [InlineData(-0.4f, "Time left: 0")]
    [InlineData(12.1f, "Time left: 13")]
    public void The_remaining_battle_time_is_rounded_up_to_whole_seconds(float seconds, string expected)
    {
        var hud = Open<UIBattleHUD>();
        // 12.1 becomes 13, so the display reaches 0 only when the time is really up. A negative
        // time shows 0.
        hud.SetGameOverRemainTime(seconds);
        Assert.Equal(expected, hud.leftTimeText.Text);
    }

    [Fact]
    public void Battle_statistics_rank_the_heroes_on_the_board_by_damage_or_healing()
    {
        // Hero 4 is in the waiting room and hero 5 is fixed, so only the first three get a row.
        Run["GetBattleCharacters"] = new List<BattleCharacterData>
        {
            Unit(1, BattleCharacterPlace.BattleGround), Unit(2, BattleCharacterPlace.BattleGround), Unit(3, BattleCharacterPlace.BattleGround),
            Unit(4, BattleCharacterPlace.WaitingRoom), Unit(5, BattleCharacterPlace.BattleGround, isFixed: true),
        };
        Run["GetDamageInfo"] = Run["GetHealInfo"] = new Dictionary<int, int>();
        var hud = Open<UIBattleHUD>();
        // Heroes without an entry show 0 instead of being left out.
        Assert.All(CellsOf<UIBattleStatisticsCharacterSlot>(hud), slot => Assert.Equal("0", slot.damageText.Text));

        // Hero 9 has no row, but its 400 is the highest value and sets the scale of the gauges:
        // 200 / 400 = 0.5 and 50 / 400 = 0.125.
        Run["GetDamageInfo"] = new Dictionary<int, int> { [2] = 50, [3] = 200, [9] = 400 };
        hud.OnClick_StatisticsBtn();
        Wait(0.5f);
        hud.RefreshDamage();
        Wait(0.5f);
        Assert.Equal([(3, "200", 0.5f), (2, "50", 0.125f), (1, "0", 0)],
            CellsOf<UIBattleStatisticsCharacterSlot>(hud).Select(slot => (slot.characterId, slot.damageText.Text, slot.gaugeImage.FillAmount)));

        // The healing values are still empty, so switching the tab must replace the 200 in the
        // first row by 0.
        hud.OnTabValueChanged(true, BattleStatisticsType.BattleStatisticsType_Heal);
        Assert.Equal("0", CellsOf<UIBattleStatisticsCharacterSlot>(hud)[0].damageText.Text);
    }

    private static BattleCharacterData Unit(int id, BattleCharacterPlace place, bool isFixed = false) => new()
    {
        uid = id, place = place, isFixedType = isFixed, characterData = new ServerCharacterData { characterId = id },
    };
}
