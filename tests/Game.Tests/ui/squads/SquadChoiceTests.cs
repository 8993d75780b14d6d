/*
 * Checks that the squad remembered on the device agrees with the one a battle uses, and that
 * looking at squads elsewhere does not disturb it. The remembered id is in the
 * ClientLocalDataStore singleton, which windows share, so each test that depends on it sets it
 * first.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class SquadChoiceTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler = CallRecorder.Of<IUILobbyEventHandler>().Handler;

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>
    /// Squad 3 may fight here and replaces squad 2. Squads 101 and 51 belong to other modes, so the
    /// entry window returns to 2, both on its page and in the remembered id.
    /// </summary>
    [Theory]
    [InlineData(PresetBattleMode.None, 3, 3)]
    [InlineData(PresetBattleMode.None, 101, 2)]
    [InlineData(PresetBattleMode.PvPTotalWar, 51, 2)]
    public void The_squad_shown_before_a_battle_is_the_one_that_fights(PresetBattleMode edited, int turnedTo, int expected)
    {
        Device.LastSelectedPresetId = 2;
        var entry = Open<UIBattleGroundWindow>(handler);
        var editor = Open<UIEditSquadWindow>(handler, window => window.presetBattleMode = edited);
        // The remembered id is moved as well as the page, so that the entry window has to recover
        // from an id it cannot use.
        Device.LastSelectedPresetId = turnedTo;
        editor.editSquadPagePivot.GetComponentInChildren<UIEditSquadPage>()!.OnClick_PresetNum(turnedTo);
        editor.CloseWindow();
        entry.Refresh();
        var page = entry.editSquadPagePivot.GetComponentInChildren<UIEditSquadPage>()!;
        Assert.Equal((expected, expected), (page.selectedPresetId, Device.LastSelectedPresetId));
    }

    [Theory]
    [InlineData(SavedFormationBattleMode.PvP_Normal, "New formation: choose a squad")]
    [InlineData(SavedFormationBattleMode.PvP_TotalWar, "Total war: formation")]
    public void The_formation_window_asks_the_player_to_choose_a_squad_except_in_a_total_war(SavedFormationBattleMode mode, string title) =>
        Assert.Equal(title, Open<UISelectPresetFormationWindow>(handler, window => window.battleMode = mode).titleText.Text);

    [Fact]
    public void Viewing_the_squad_of_another_player_shows_its_masteries_without_changing_the_selected_squad()
    {
        Device.LastSelectedPresetId = 2;
        // The foreign squad is number 4 and the own choice is 2, so an overwritten choice would be
        // noticed.
        Store.SetOtherFormation(new()
        {
            battleFormation = [new() { presetId = 4, formationId = 1, characterId = 5 }],
            mastery = [new() { presetId = 4, did = 11, level = 3 }],
        });
        var window = Open<UIOtherFormationWindow>(handler);
        var page = window.editSquadPagePivot.GetComponentInChildren<UIEditSquadPage>()!;
        Assert.Equal("3", page.squadMasterySlots.Find(slot => slot.masteryCategory == DataStore.GetMasteryData(11)!.ECategory)!.countText.Text);
        Assert.Equal(2, Device.LastSelectedPresetId);
    }
}
