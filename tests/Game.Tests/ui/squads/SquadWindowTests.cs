/*
 * Opens the squad window, and a few related windows, on a prepared account, operates their widgets
 * and compares what they show and which handler calls they make with the expected values. The
 * constructor fills Store with a small account, and a test changes that data before it calls Open,
 * which wires and opens the window. The test then clicks slots, tabs or buttons and reads their
 * state. The windows get the recording handler instead of a real one, so a request or toast shows
 * up as text in calls.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class SquadWindowTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler;
    /// <summary>
    /// Calls on handler in the order in which they happen, written as the method name with its
    /// arguments in parentheses, so calls[^1] is the effect of the latest click.
    /// </summary>
    private readonly List<string> calls;

    /// <summary>
    /// xUnit creates a new instance for each test, so this setup runs again before every test and
    /// every theory row.
    /// </summary>
    public SquadWindowTests()
    {
        (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();
        // Hero 2 is in squad 1, hero 3 in 201 and hero 4 in 200, while hero 1 is in none. Other
        // tests rely on this, and on the two artifacts and the 13 pieces of item 4, so a change
        // here can alter their expected values.
        Store.SetAccountResponse(new()
        {
            characters = [Hero(1, 9), Hero(2, 5), Hero(3, 7), Hero(4, 5, grade: 2)],
            battleFormations = [Member(1, 2), Member(201, 3), Member(200, 4)],
            artifacts = [new() { did = 1 }, new() { did = 2 }],
            battleFormationArtifacts = [.. Enumerable.Range(0, 3).Select(i => new ServerBattleFormationArtifact { presetId = 1, position = i })],
            itemData = [new() { itemDid = 4, stackCount = 13 }],
        });
    }

    [Fact]
    public void The_hero_list_shows_squad_members_first_and_then_the_strongest_heroes()
    {
        // Hero 2 leads despite level 5 because it is in squad 1. Heroes 1, 3 and 4 follow with
        // levels 9, 7 and 5, so the grade 2 of hero 4 doesn't lift it above a higher level.
        var slots = Open(PresetBattleMode.None).characterInventorySlots;
        Assert.Equal([2, 1, 3, 4], slots.Take(4).Select(slot => slot.characterId));
        Assert.Equal([true, false, false, false], slots.Take(4).Select(slot => slot.organization.IsActive));
        // The account owns just the four heroes checked above, so the remaining slots are heroes
        // it doesn't have, which must be ordered by falling id.
        var others = slots.Skip(4).Select(slot => slot.characterId).ToList();
        Assert.Equal(others.OrderDescending(), others);
    }

    [Fact]
    public void A_hero_who_belongs_to_another_squad_can_be_removed_from_that_squad()
    {
        // Hero 3 is in preset 201, which the label must call squad 2. The release request must
        // name 201 too, the squad that the hero is in.
        var slot = Open(PresetBattleMode.AlchemistDungeon).characterInventorySlots.Find(one => one.characterId == 3)!;
        Assert.Equal(string.Format(TextManagerExtension.GetText("OrganizationDesc"), 2), slot.organizationText.Text);
        slot.OnClick_Slot();
        Assert.Equal((false, true), (slot.engageBtn.Object.IsActive, slot.releaseBtn.IsLit()));
        slot.OnClick_Release();
        Assert.Equal("OnClick_CharacterReleaseCharacterIdBtn(201, 3)", calls[^1]);
    }

    [Theory]
    [InlineData(50, "AdvanceParty")]
    [InlineData(51, "RearParty")]
    public void The_hero_list_shows_which_of_the_two_total_war_squads_a_hero_belongs_to(int presetId, string name)
    {
        // The label must be the name of the total war squad, not the numbered text that the
        // alchemist dungeon uses.
        Store.SetBattleFormation([Member(presetId, 3)]);
        var slot = Open(PresetBattleMode.PvPTotalWar).characterInventorySlots.Find(one => one.characterId == 3)!;
        Assert.Equal(TextManagerExtension.GetText(name), slot.organizationText.Text);
    }

    [Fact]
    public void Clicking_the_background_hides_the_buttons_of_the_selected_hero()
    {
        var window = Open(PresetBattleMode.None);
        window.characterInventorySlots[0].OnClick_Slot();
        Assert.True(window.characterInventorySlots[0].clickInfo.IsActive);
        // The button that reacts to the background sits on the parent of the scroll area, not on
        // the scroll area itself.
        window.characterScrollRect.Object.Parent!.GetComponent<Engine.UI.Button>()!.Submit();
        Assert.False(window.characterInventorySlots[0].clickInfo.IsActive);
    }

    [Fact]
    public void Squads_for_the_alchemist_dungeon_cannot_be_changed_after_they_are_confirmed()
    {
        // All three presets are locked, so the result doesn't depend on which of them the window
        // shows.
        Store.SetAlchemistDungeonFormation([.. new[] { 200, 201, 202 }
            .Select(id => new ServerAlchemistDungeonFormation { presetId = id, locked = true })]);
        var window = Open(PresetBattleMode.AlchemistDungeon);
        // Slot 0 holds a member of the squad, as members are listed first, and hero 1 belongs to
        // no squad. Together they cover both forbidden changes, removing and adding.
        var (member, other) = (window.characterInventorySlots[0], window.characterInventorySlots.Find(one => one.characterId == 1)!);
        member.OnClick_Slot();
        Assert.Equal((true, false), (member.lockImage.Enabled, member.releaseBtn.IsLit()));
        other.OnClick_Slot();
        Assert.False(other.engageBtn.IsLit());
        Assert.False(window.alchemistFormationConfirmBtn.IsLit());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Notification_dots_that_suggest_squad_changes_are_hidden_once_the_squad_is_confirmed(bool isConfirmed)
    {
        Store.account.exp = DataStore.GetAccountExpData()[9].AccumulateExp;
        Store.SetAlchemistDungeonFormation([new() { presetId = 200, locked = isConfirmed }]);
        var tabs = Open(PresetBattleMode.AlchemistDungeon).mainTabSlots;
        // The first two tabs are left out. Comparing with two values also requires that exactly
        // two tabs follow them.
        Assert.Equal([!isConfirmed, !isConfirmed], tabs.Skip(2).Select(static tab => tab.alarmImage.Enabled));
    }

    /// <summary>An arrow would make players look for a hero who can be promoted.</summary>
    [Theory]
    [InlineData(0, "common_ui_red_dot")]
    [InlineData(5, "common_ui_change_up")]
    public void Heroes_with_a_new_story_are_announced_by_a_dot_unless_a_hero_can_be_promoted(int cards, string sprite)
    {
        // Hero 5 is the only hero here, so the card count alone decides the case: 0 cards must
        // give the dot and 5 cards the arrow.
        Store.SetAccountResponse(new()
        {
            account = new() { gold = 1000 }, characters = [new() { characterId = 5, grade = 1, level = 1, card = cards }],
        });
        // Spend the mastery point of new players, because the arrow in the lobby would also stand for that point.
        Store.SetMastery([new() { presetId = 1, did = 11, level = 1 }]);
        var tab = Open(PresetBattleMode.None).mainTabSlots[0].alarmImage;
        var button = Open<UILobbyMainWindow>(handler, static lobby => lobby.Init()).Object.GetComponentsInChildren<UIContentsAlarm>()
            .Find(static alarm => alarm.alarmType == ContentsAlarmType.Squad)!.alarmImage!;
        // The tab in the squad window and the squad button in the lobby must agree, so both are
        // checked for being enabled and for the same sprite.
        Assert.Equal((true, sprite, true, sprite), (tab.Enabled, tab.Sprite!.Name, button.Enabled, button.Sprite!.Name));
    }

    /// <summary>The arrow on the tab doesn't show which artifacts can be enhanced, so players would have to look through all of them.</summary>
    [Fact]
    public void Artifacts_that_can_be_enhanced_are_marked()
    {
        // Gold and every material in the experience table are plentiful and each artifact has
        // grade 1, so a shortage can't be what keeps an artifact unmarked.
        Store.account.gold = 1000000;
        Store.artifacts.ForEach(static artifact => artifact.grade = 1);
        Store.SetItems([.. DataStore.GetArtifactExp().Select(static row => row.MaterialItemId).Distinct()
            .Select(static id => new ServerItemData { itemDid = id, stackCount = 1000 })]);
        var slots = Open(PresetBattleMode.None, it => it.reservedTabType = UICharacterListTabType.Artifact).artifactInventorySlots;
        // Comparing slot by slot catches both a missing mark and a superfluous one. The image must
        // be enabled and its object shown, since either alone could leave the mark invisible.
        Assert.Equal(slots.Select(static slot => slot.IsArtifactEnabled()), slots.Select(static slot => slot.alarmImage is { Enabled: true, Object.IsShown: true }));
    }

    /// <summary>
    /// The panels are the buttons of a hero or an artifact in the lists, the buttons of a hero in the squad, and the list of synergies.
    /// </summary>
    [Fact]
    public void The_back_key_closes_open_panels_of_the_squad_window_before_the_window_itself()
    {
        var window = Open(PresetBattleMode.None);
        var page = window.editSquadPagePivot.GetComponentInChildren<UIEditSquadPage>()!;
        // The hero slot is looked up when this array is built, but the artifact slot only when its
        // lambda runs, after the tab has changed.
        Action[] openings =
        [
            window.characterInventorySlots[0].OnClick_Slot,
            () =>
            {
                window.ChangeTab(UICharacterListTabType.Artifact);
                window.artifactInventorySlots[0].OnClick_Slot();
            },
            () => page.EnableCharacterSlotClickInfo(true), page.OnClick_AllSynergies,
        ];
        foreach (var open in openings)
        {
            open();
            window.OnBackKey();
            // The whole record is searched, so a request to leave the window is noticed even if
            // another call followed it.
            Assert.DoesNotContain("BackWindow(", string.Join(' ', calls));
        }

        // With the last panel closed, one more press must reach the window itself.
        window.OnBackKey();
        Assert.StartsWith("BackWindow(", calls[^1]);
    }

    [Fact]
    public void Heroes_excluded_from_a_trial_are_listed_last_and_cannot_join_the_squad()
    {
        // The barred synergy is taken from hero 1, so at least one listed hero is certain to be
        // excluded.
        var barred = DataStore.GetCharacterData(1)!.SynergyList[0];
        var window = Open(PresetBattleMode.Trial, it => it.limitedSynergyTypeList = [barred]);
        var isBarred = window.characterInventorySlots.ConvertAll(slot => DataStore.GetCharacterData(slot.characterId)!.SynergyList.Contains(barred));
        // False sorts before true, so the list equals its sorted copy only if all excluded heroes
        // are at the end, as in false, false, true.
        Assert.Equal(isBarred.Order(), isBarred);
        var last = window.characterInventorySlots[^1];
        last.OnClick_Slot();
        Assert.Equal((true, false), (last.prohibitImage.Enabled, last.engageBtn.IsLit()));
    }

    [Fact]
    public void A_message_explains_why_there_are_no_masteries_in_a_trial()
    {
        var window = Open(PresetBattleMode.Trial);
        window.mainTabSlots[^1].toggle.Submit();
        Assert.Equal($"OnShowToastMessage({TextManagerExtension.GetText("NoMasteryInTrial")})", calls[^1]);
        Assert.True(window.characterInventory.IsActive);
        // The mode was set once, before the first opening. Reopening without setting it must give
        // access to the masteries, so the trial mode may not outlast the closing of the window.
        window.CloseWindow();
        window.OpenWindow();
        window.mainTabSlots[^1].toggle.Submit();
        Assert.True(window.mastery.IsActive);
    }

    /// <summary>
    /// The rows lie on both sides of each limit: preset 1 accepts an eighth hero but not a ninth,
    /// and preset 100 a sixteenth but not a seventeenth.
    /// </summary>
    [Theory]
    [InlineData(1, 7, true)]
    [InlineData(1, 8, false)]
    [InlineData(100, 8, true)]
    [InlineData(100, 16, false)]
    public void No_more_heroes_can_be_added_to_a_full_squad(int presetId, int members, bool canJoin)
    {
        // Members get ids from 5 upwards, for example 5 to 12 for eight members, so hero 1 stays
        // free to be the one who tries to join.
        Store.SetBattleFormation([.. Enumerable.Range(1, members)
            .Select(place => new ServerBattleSquad { presetId = presetId, formationId = place, characterId = 4 + place })]);
        var slot = Open(presetId == 1 ? PresetBattleMode.None : PresetBattleMode.StageTotalWar).characterInventorySlots.Find(one => one.characterId == 1)!;
        slot.OnClick_Slot();
        Assert.Equal(canJoin, slot.engageBtn.IsLit());
    }

    [Fact]
    public void A_second_click_on_a_hero_hides_the_buttons_of_that_hero()
    {
        var slot = Open(PresetBattleMode.None).characterInventorySlots[1];
        List<bool> shown = [];
        for (var i = 0; i < 3; i++)
        {
            slot.OnClick_Slot();
            shown.Add(slot.clickInfo.IsActive);
        }

        // The third click must show the buttons again, so a click toggles them and doesn't merely
        // hide them.
        Assert.Equal([true, false, true], shown);
    }

    /// <summary>
    /// Ten cards are needed. With 9 and no blank card, label and refusal both say that the hero
    /// isn't owned. One blank card makes up the tenth and changes only the refusal. With 10 cards
    /// the label says ready even at 0 gold.
    /// </summary>
    [Theory]
    [InlineData(9, 0, 300, "Not owned yet", "Not owned yet")]
    [InlineData(9, 1, 300, "Not owned yet", "Recruit this hero first.")]
    [InlineData(10, 0, 0, "Ready to recruit!", "Recruit this hero first.")]
    public void A_hero_must_be_recruited_before_joining_a_squad(int cards, int blankCards, int gold, string says, string refusal)
    {
        Store.account.gold = gold;
        Store.characters.Add(new() { characterId = 6, card = cards });
        Store.SetItems([new() { itemDid = 19, stackCount = blankCards }]);
        var slot = Open(PresetBattleMode.None).characterInventorySlots.Find(one => one.characterId == 6)!;
        slot.OnClick_Slot();
        slot.engageBtn.Submit();
        Assert.Equal((says, $"OnShowToastMessage({refusal})"), (slot.noHaveText.Text, calls[^1]));
    }

    /// <summary>
    /// Five cards are the threshold for this pet: 4 give the same text twice, while 5 change both
    /// the label and the refusal.
    /// </summary>
    [Theory]
    [InlineData(4, "Not owned yet", "Not owned yet")]
    [InlineData(5, "Ready to recruit!", "Recruit this guardian first.")]
    public void A_pet_must_be_summoned_before_joining_a_squad(int cards, string says, string refusal)
    {
        Store.account.gold = 1000;
        Store.pets = [new() { did = 2, card = cards }];
        var slot = Open(PresetBattleMode.None, it => it.reservedTabType = UICharacterListTabType.Pet).petInventorySlots.Find(one => one.petId == 2)!;
        slot.OnClick_Slot();
        slot.engageBtn.Submit();
        Assert.Equal((says, $"OnShowToastMessage({refusal})"), (slot.noHaveText.Text, calls[^1]));

        // The information window of the pet has its own button for joining, which must refuse with
        // the same message as the list.
        var page = Make<UIPetInfoWindow>("Window/UIPetInfoWindow");
        page.SetDataStore(DataStore, handler);
        (page.petId, page.presetId) = (2, 1);
        page.OpenWindow();
        page.organizationBtn.Submit();
        Assert.Equal($"OnShowToastMessage({refusal})", calls[^1]);
    }

    [Fact]
    public void Browsing_through_the_heroes_wraps_around_at_both_ends_of_the_list()
    {
        var window = Open(PresetBattleMode.None);
        var (first, last) = (window.characterInventorySlots[0].characterId, window.characterInventorySlots[^1].characterId);
        window.KeepHeroOrder();
        // One step forward from the last hero leads to the first, and one step back from the first
        // leads to the last.
        Assert.Equal((first, last), (window.GetChangedPositionCharacterId(last, 1), window.GetChangedPositionCharacterId(first, -1)));
    }

    /// <summary>
    /// With the two artifacts of the constructor the price is 14, so 13 pieces are one too few. The
    /// label then shows the price in a colour tag and the button is unlit.
    /// </summary>
    [Theory]
    [InlineData(13, false)]
    [InlineData(14, true)]
    public void The_price_of_a_new_artifact_rises_with_the_number_of_owned_ones(int held, bool canDraw)
    {
        Store.GetItem(4)!.stackCount = held;
        var window = Open(PresetBattleMode.None, it => it.reservedTabType = UICharacterListTabType.Artifact);
        Assert.Equal((canDraw ? "14" : "<#eb8d8bff>14</color>", canDraw),
            (window.drawArtifactMaterialCountText.Text, window.drawArtifactBtn.IsLit()));
        var slot = window.artifactInventorySlots[0];
        slot.OnClick_Slot();
        slot.joinBtn.Submit();
        // The request is searched for in the whole record, so it needn't be the last call. It must
        // carry preset 1 and the artifact of the clicked slot.
        Assert.Contains($"OnClick_ArtifactEquipBtn(1, {slot.artifactDid})", calls);
    }

    [Fact]
    public void Following_a_tip_after_a_defeat_opens_the_matching_tab_of_the_squad_window()
    {
        UIWindowController windows = new();
        var window = Make<UIEditSquadWindow>("Window/UIEditSquadWindow");
        windows.AddLoginWindow(window);
        windows.InitLobbyWindow(window, DataStore, handler);
        // The tip must be set before the window stack is restored, because restoring is the step
        // that opens the window on the matching tab.
        ClientLocalDataStore.Instance.BattleFailHelpType = BattleFailHelpType.Pet;
        windows.RestoreWindowStack();
        Assert.Equal((true, false), (window.petParent.IsActive, window.characterInventory.IsActive));
        // Single throws unless exactly one tab is on, so this also proves that the other tabs are
        // off.
        Assert.Equal(UICharacterListTabType.Pet, window.mainTabSlots.Single(tab => tab.toggle.IsOn).tabType);
        window.ChangeTab(UICharacterListTabType.Hero);
        Assert.Equal(1, window.characterScrollRect.VerticalPosition);
    }

    /// <summary>
    /// Mastery 12 is examined while mastery 11 has level 2 and then level 3, and only level 3 may
    /// open it.
    /// </summary>
    [Fact]
    public void A_mastery_can_be_learned_only_when_the_previous_one_has_the_required_level()
    {
        Store.account.exp = DataStore.GetAccountExpData()[9].AccumulateExp;
        var window = Make<UIMasteryInfoWindow>("Window/UIMasteryInfoWindow");
        window.SetDataStore(DataStore, handler);
        (window.presetId, window.masteryId) = (1, 12);
        List<bool> open = [];
        foreach (var level in new[] { 2, 3 })
        {
            Store.SetMastery([new() { presetId = 1, did = 11, level = level }]);
            // The window is already wired to the store, so a refresh is enough to make it take up
            // the new level.
            window.Refresh();
            open.Add(window.levelUpInfo.IsActive && window.levelUpBtn.IsLit());
        }

        Assert.Equal([false, true], open);
    }

    /// <summary>
    /// Data, handler and mode are set before OpenWindow. The prepare action runs after the mode is
    /// set and before the window opens, which is the time to choose a starting tab or barred
    /// synergies. Changes to Store belong before this call.
    /// </summary>
    private UIEditSquadWindow Open(PresetBattleMode mode, Action<UIEditSquadWindow>? prepare = null)
    {
        var window = Make<UIEditSquadWindow>("Window/UIEditSquadWindow");
        window.SetDataStore(DataStore, handler);
        window.Init();
        window.presetBattleMode = mode;
        prepare?.Invoke(window);
        window.OpenWindow();
        return window;
    }

    private static ServerCharacterData Hero(int id, int level, int grade = 1) => new() { characterId = id, level = level, grade = grade };

    /// <summary>
    /// The place is fixed at 1, so this suits squads with a single member. Two members of one
    /// preset would claim the same place.
    /// </summary>
    private static ServerBattleSquad Member(int presetId, int hero) => new() { presetId = presetId, formationId = 1, characterId = hero };
}
