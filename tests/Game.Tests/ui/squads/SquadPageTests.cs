/*
 * Checks the squad page that many windows embed: which squad it starts with, its drop-down list,
 * hero and pet slots, synergies, battle power and the squads of other players. Tests fill the
 * store and then call the local Open, which creates the page for a battle mode and draws it.
 * Clicks reach a recording handler whose entries are in calls. Ids of squads depend on the mode,
 * so several tests are tables that map a mode and an id to a result.
 */
using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;

namespace Karvex.Tests.UI;

public class SquadPageTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler;
    private readonly List<string> calls;

    /// <summary>
    /// The test framework creates a new instance for each case, so calls starts empty every time.
    /// </summary>
    public SquadPageTests() => (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();

    /// <summary>
    /// A squad kept for the mode wins if the mode allows it: 4 beats the last used 2 in Stage.
    /// Otherwise the last used squad counts, or the first of the mode if that does not fit either:
    /// 3 is no total war squad, so the result is 100. Squad 101 can be picked by hand in EditSquad,
    /// but is not a starting squad there.
    /// </summary>
    [Theory]
    [InlineData(PresetBattleMode.EditSquad, 3, null, 3)]
    [InlineData(PresetBattleMode.EditSquad, 101, null, 1)]
    [InlineData(PresetBattleMode.EditSquad, 51, null, 1)]
    [InlineData(PresetBattleMode.Stage, 51, null, 1)]
    [InlineData(PresetBattleMode.Stage, 2, 4, 4)]
    [InlineData(PresetBattleMode.StageTotalWar, 2, 101, 101)]
    [InlineData(PresetBattleMode.StageTotalWar, 2, 3, 100)]
    [InlineData(PresetBattleMode.AlchemistDungeon, 2, 201, 201)]
    [InlineData(PresetBattleMode.AlchemistDungeon, 2, 7, 200)]
    [InlineData(PresetBattleMode.PvPTotalWar, 2, null, 50)]
    [InlineData(PresetBattleMode.Trial, 2, null, 300)]
    public void Each_battle_mode_starts_with_a_squad_that_is_allowed_in_that_mode(PresetBattleMode mode, int last, int? kept, int expected) =>
        Assert.Equal(expected, SquadPresets.FirstOf(mode, kept, last));

    /// <summary>
    /// Entries count from zero, so entry 2 is squad 3. The callback receives the entry for an
    /// ordinary squad but the squad id for the others, such as 101 for entry 6.
    /// </summary>
    [Theory]
    [InlineData(PresetBattleMode.EditSquad, 2, 3, 2, false)]
    [InlineData(PresetBattleMode.EditSquad, 6, 101, 101, true)]
    [InlineData(PresetBattleMode.AlchemistDungeon, 2, 202, 202, false)]
    [InlineData(PresetBattleMode.PvPTotalWar, 1, 51, 51, false)]
    public void Every_type_of_squad_can_be_selected_in_the_drop_down_list(PresetBattleMode mode, int entry, int presetId, int told, bool hasPages)
    {
        List<int> numbers = [];
        var page = Open(mode);
        // The callback is attached after the page has opened, so numbers holds only what the
        // selection below reports, which must be exactly one call.
        page.onPresetDropdownValueChanged = numbers.Add;
        page.presetDropDown.Index = entry;
        Assert.Equal((presetId, hasPages), (page.selectedPresetId, page.pageObj.IsActive));
        Assert.Equal([told], numbers);
    }

    /// <summary>
    /// This is the reverse mapping. The same squad 101 is entry 6 among all squads but entry 1 in a
    /// total war, where the list begins at 100.
    /// </summary>
    [Theory]
    [InlineData(PresetBattleMode.EditSquad, 101, 6)]
    [InlineData(PresetBattleMode.StageTotalWar, 101, 1)]
    [InlineData(PresetBattleMode.AlchemistDungeon, 202, 2)]
    [InlineData(PresetBattleMode.Stage, 3, 2)]
    public void The_drop_down_list_of_squads_selects_the_squad_that_is_displayed(PresetBattleMode mode, int presetId, int entry) =>
        Assert.Equal(entry, Open(mode, presetId: presetId).presetDropDown.Index);

    [Fact]
    public void Clicking_an_empty_hero_or_pet_slot_opens_the_matching_list()
    {
        var page = Open(PresetBattleMode.Trial);
        page.formationCharacterSlots[0].OnClick_Slot();
        page.formationPetSlots[0].OnClick_Slot();
        Assert.Equal(["OnClick_EmptySquadPlace(Trial, 1, Hero)", "OnClick_EmptySquadPlace(Trial, 1, Pet)"], calls);
    }

    [Fact]
    public void A_squad_without_a_name_is_shown_with_its_number()
    {
        Store.ChangePresetName(1, "Owls");
        // A name made only of spaces counts as no name, just like that of squad 3, which was never
        // set.
        Store.ChangePresetName(2, " ");
        Assert.Equal(["Owls", "Squad 2", "Squad 3"], Open(PresetBattleMode.Stage).presetDropDown.Options.Take(3).Select(option => option.Text));
    }

    [Fact]
    public void Adding_a_hero_to_a_large_squad_shows_the_page_with_that_hero()
    {
        Store.SetAccountResponse(new()
        {
            characters = [new() { characterId = 5, grade = 1, level = 1 }],
            battleFormations = [new() { presetId = 100, formationId = 11, characterId = 5 }],
        });
        // The page looks for this place when it opens and then resets it to 0, so that a later
        // refresh does not turn the page again.
        Store.LastUpdateSquadFormationId = 11;
        var page = Open(PresetBattleMode.StageTotalWar, presetId: 100);
        var place = page.formationCharacterSlots.Find(slot => slot.characterId == 5)!;
        // Place 11 of the squad appears as slot 3 of its page. Releasing the hero must still
        // report 11, the place within the whole squad.
        Assert.Equal((3, 0), (place.id, Store.LastUpdateSquadFormationId));
        place.OnClick_Release();
        Assert.Equal("OnClick_CharacterReleaseBtn(100, 11, False)", calls[^1]);
    }

    [Fact]
    public void Squad_synergies_are_shown_four_at_a_time()
    {
        List<int> heroes = [];
        HashSet<SynergyType> types = [];
        var drawable = DataStore.GetCharacterDataAll().FindAll(row => row.Drawable == 1);
        // Heroes who add two new synergies are taken first, then those who add one, to reach many
        // types with few heroes. The filter runs lazily, so each hero is compared with the types
        // gathered so far; turning it into a list before the loop would compare all of them with
        // an outdated set.
        foreach (var newTypes in new[] { 2, 1 })
            foreach (var hero in drawable.Where(row => row.SynergyList.Count(type => !types.Contains(type)) == newTypes))
            {
                heroes.Add(hero.Id);
                types.UnionWith(hero.SynergyList);
            }

        // These checks concern the game data, not the page. With 9 to 12 types there are two full
        // pages and a third with one to four synergies.
        Assert.InRange(types.Count, 9, 12);
        Assert.InRange(heroes.Count, 5, 8);
        Store.SetAccountResponse(new()
        {
            characters = heroes.ConvertAll(id => new ServerCharacterData { characterId = id, grade = 1, level = 1 }),
            battleFormations = [.. heroes.Select((id, i) => new ServerBattleSquad { presetId = 1, formationId = i + 1, characterId = id })],
        });

        var page = Open(PresetBattleMode.EditSquad);
        List<(int, string)> pages = [];
        for (var i = 0; i < 3; i++)
        {
            pages.Add((Shown(page.synergySlots).Count(), page.synergyPageCountText.Text));
            page.OnClick_SynergyPage();
        }

        // The text announces how many synergies the next page holds. With 10 types the pages show
        // 4, 4 and 2, and the texts read +4, +2 and, as the last page leads back to the first, +4.
        var rest = types.Count - 8;
        Assert.Equal([(4, "+4"), (4, $"+{rest}"), (rest, "+4")], pages);
    }

    [Fact]
    public void An_empty_squad_shows_a_message_instead_of_its_synergies()
    {
        Store.SetAccountResponse(new()
        {
            characters = [new() { characterId = 5, grade = 1, level = 1 }],
            battleFormations = [new() { presetId = 1, formationId = 1, characterId = 5 }],
        });
        var page = Open(PresetBattleMode.EditSquad);
        page.allSynergyBtn.Submit();
        Assert.True(page.allSynergyObject.IsActive);
        // Squad 2 has no members. The list of synergies that was open for squad 1 must be gone,
        // and the button now brings up the message.
        page.OnClick_PresetNum(2);
        page.allSynergyBtn.Submit();
        Assert.Equal((false, $"OnShowToastMessage({TextManagerExtension.GetText("SquadIsEmpty")})"), (page.allSynergyObject.IsActive, calls[^1]));
    }

    [Fact]
    public void The_battle_power_of_a_saved_formation_includes_its_saved_masteries()
    {
        const int Mode = (int)SavedFormationBattleMode.GoldDungeon, PhysicalAttack = 11;
        Store.SetAccountResponse(new()
        {
            characters = [new() { characterId = 5, grade = 1, level = 1 }],
            battleFormations = [new() { presetId = 1, formationId = 1, characterId = 5 }],
        });
        Store.SetMastery([new() { presetId = 1, did = PhysicalAttack, level = 9 }]);
        var own = Open(PresetBattleMode.Stage).battlePowerText.Text;
        // Clearing the own masteries leaves the saved ones as the only source for the second page.
        // The last check then shows that masteries do change the battle power, without which equal
        // values would prove nothing.
        Store.SetMastery([]);
        Store.SetSavedFormation(new()
        {
            savedFormationPreset = [new() { formationId = 1, characterId = 5, battleMode = Mode }],
            savedFormationMastery = [new() { did = PhysicalAttack, level = 9, battleMode = Mode }, new() { did = PhysicalAttack, level = 9, battleMode = Mode + 1 }],
        });
        Assert.Equal(own, Open(PresetBattleMode.GoldDungeon).battlePowerText.Text);
        Assert.NotEqual(own, Open(PresetBattleMode.Stage).battlePowerText.Text);
    }

    [Fact]
    public void Squad_members_that_are_missing_from_the_saved_formation_are_grey_and_do_not_count_towards_synergies()
    {
        const int Mode = (int)SavedFormationBattleMode.GoldDungeon;
        Store.SetAccountResponse(new() { characters = [new() { characterId = 5, grade = 1, level = 1 }, new() { characterId = 6, grade = 1, level = 1 }] });
        // Both heroes are in the saved preset, but hero 5 is in the saved formation of a different
        // mode only. In this mode just hero 6 is really present, so 5 is grey and only the
        // synergies of 6 count.
        Store.SetSavedFormation(new()
        {
            savedFormationPreset = [new() { formationId = 1, characterId = 5, battleMode = Mode }, new() { formationId = 2, characterId = 6, battleMode = Mode }],
            savedFormation = [new() { characterId = 6, battleMode = Mode }, new() { characterId = 5, battleMode = Mode + 1 }],
        });
        var page = Open(PresetBattleMode.GoldDungeon);
        Assert.Equal([5], page.formationCharacterSlots
            .Where(static slot => slot.Object.GetComponentsInChildren<SkeletonGraphic>().Exists(static figure => figure.IsGrey))
            .Select(static slot => slot.characterId));
        Assert.Equal(ClientDataStore.Instance.GetCharacterData(6)!.SynergyList.Order(),
            page.synergySlots.Where(static slot => slot.Object.IsActive).Select(static slot => slot.synergyType).Order());
    }

    [Fact]
    public void The_squad_of_another_player_can_be_viewed_but_not_changed()
    {
        Store.SetOtherOpponentInfo([new() { characterId = 5, grade = 1, level = 1 }], [], []);
        Store.SetOtherFormation(new() { battleFormation = [new() { presetId = 1, formationId = 1, characterId = 5 }] });
        var page = Open(PresetBattleMode.None, EditSquadPagePlace.BattlePowerRanking);
        // In this layout the hero at place 1 is in the last slot. The click goes to an occupied
        // slot and to an artifact slot, and neither may reach the handler.
        page.formationCharacterSlots[^1].OnClick_Slot();
        page.formationArtifactSlots[0].OnClick_Slot();
        Assert.Equal(5, page.formationCharacterSlots[^1].characterId);
        Assert.False(page.formationCharacterSlots[^1].clickInfo.IsActive);
        Assert.Empty(calls);
    }

    /// <summary>
    /// Place and squad are set before Refresh draws the page, and tests fill the store before they
    /// call this method.
    /// </summary>
    private UIEditSquadPage Open(PresetBattleMode mode, EditSquadPagePlace place = EditSquadPagePlace.Normal, int presetId = 1)
    {
        var page = UIHelper.CreateEditSquadPage(Canvas, null, DataStore, handler, mode);
        page.place = place;
        page.Begin(presetId);
        page.Refresh();
        return page;
    }
}
