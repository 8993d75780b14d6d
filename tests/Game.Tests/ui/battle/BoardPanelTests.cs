/*
 * Covers the panels around the board: pages of items and synergies, synergy marks, round markers,
 * heroes for sale and pet skills. Most tests change the run or the list of synergies, refresh the
 * board and then count the components it shows. The pet tests instead press the slot directly and
 * step the world to let time pass. Paging state lives in the board, so the order of clicks and
 * refreshes matters.
 */
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.UI.Slot;

namespace Karvex.Tests.UI;

public sealed class BoardPanelTests : BoardWindowTests
{
    /// <summary>
    /// Seven items fill page 0 and leave one for page 1, hence "+1". Twelve items fill both pages
    /// exactly, and no third, empty page may be offered.
    /// </summary>
    [Theory]
    [InlineData(7, 0, 6, "+1", true, false)]
    [InlineData(7, 1, 1, null, false, true)]
    [InlineData(12, 0, 6, "+6", true, false)]
    [InlineData(12, 1, 6, null, false, true)]
    public void Unused_items_are_shown_in_pages_of_six(int count, int page, int shown, string? more, bool hasNext, bool hasPrevious)
    {
        for (var i = 0; i < count; i++) Run.AddBattleItem(1);
        Board.Refresh();
        for (var i = 0; i < page; i++) Board.OnClick_ItemNextPageBtn();
        // A slot without an item has the id 0 and is not counted.
        Assert.Equal(shown, Board.Object.GetComponentsInChildren<UIBattleInventoryItemSlot>().Count(slot => slot.itemId != 0));
        Assert.Equal(more, Board.itemPageNumText.Object.IsActive ? Board.itemPageNumText.Text : null);
        Assert.Equal((hasNext, hasPrevious), (Board.itemPageNextBtn.IsInteractable, Board.itemPagePrevBtn.IsInteractable));
    }

    /// <summary>
    /// Each entry is the number shown, then the number on the next page. The last entry repeats the
    /// first, because the button leads from the last page back to the first. A "-" means that the
    /// button is hidden, as six synergies fit on one page.
    /// </summary>
    [Theory]
    [InlineData(6, "6 -")]
    [InlineData(8, "6 +2, 2 +6, 6 +2")]
    [InlineData(13, "6 +6, 6 +1, 1 +6, 6 +6")]
    public void The_synergy_page_button_shows_how_many_synergies_are_on_the_next_page(int count, string expected)
    {
        // The first enum value is skipped. If there are fewer types than the case asks for, the
        // loop below fills the list with repeated entries.
        Synergies.AddRange(Enum.GetValues<SynergyType>().Skip(1).Take(count).Select(type => new BattleSynergy { type = type, MaxCount = 6 }));
        while (Synergies.Count < count) Synergies.Add(new() { type = SynergyType.Brave, MaxCount = 6 });
        Board.Refresh();
        var pages = new List<string>();
        // The expected text only sets how many pages are visited. Each page is read before the
        // click, so the first entry describes the board as it opens.
        foreach (var _ in expected.Split(", "))
        {
            var shown = Board.synergyGrid.GetComponentsInChildren<UIBattleSynergySlot>().Count;
            pages.Add($"{shown} {(Board.synergyPageBtn.IsActive ? Board.synergyPageCountText.Text : "-")}");
            Board.OnClick_SynergyPageBtn();
        }

        Assert.Equal(expected, string.Join(", ", pages));
    }

    [Fact]
    public void The_previous_page_of_synergies_is_shown_when_the_last_one_becomes_empty()
    {
        Synergies.AddRange(Enumerable.Range(0, 7).Select(_ => new BattleSynergy { type = SynergyType.Brave, MaxCount = 6 }));
        Board.Refresh();
        Board.OnClick_SynergyPageBtn();
        // Seven synergies make pages of six and one. Removing one while the second page is open
        // leaves that page without content.
        Synergies.RemoveAt(0);
        Board.Refresh();
        Assert.Equal(6, Board.synergyGrid.GetComponentsInChildren<UIBattleSynergySlot>().Count);
    }

    /// <summary>
    /// Each mark stands for a hero that the synergy needs. The mark is gold ("G") if its tier is reached, outlined ("r") if only its hero is on the
    /// board, and empty (".") if the hero is missing.
    /// </summary>
    [Theory]
    [InlineData(1, true, "r.....", "1/2")]
    [InlineData(3, false, "GGr...", "3/4")]
    [InlineData(6, false, "GGGGGG", "6/6")]
    public void Synergy_marks_show_the_tiers_reached_and_the_progress_towards_the_next_tier(int heroes, bool isGrey, string marks, string text)
    {
        var synergy = new BattleSynergy { type = SynergyType.Brave };
        synergy.SetCount(heroes);
        // The board has no synergies in this test, so its slots have to be searched for among the
        // hidden ones too.
        var slot = Board.synergyGrid.GetComponentsInChildren<UIBattleSynergySlot>(includeHidden: true)[0];
        slot.SetSynergy(synergy, ClientDataStore.Instance.GetBattleSynergyAll().FindAll(row => row.GetSynergyType() == SynergyType.Brave));
        // The full mark is tested first, so a gold mark counts as "G" whatever its border shows.
        Assert.Equal(marks, string.Concat(slot.markSlots.Select(mark => mark.full.Enabled ? 'G' : mark.border.Enabled ? 'r' : '.')));
        Assert.Equal((isGrey, text), (slot.icon.IsGrey, slot.activatedCountText.Text));
    }

    /// <summary>
    /// The index within the group is (round - 1) % 5: round 5 is the last of its group with index
    /// 4, and round 7 is the second of the next with index 1. The same number of earlier rounds
    /// carries a check mark.
    /// </summary>
    [Theory]
    [InlineData(5, 4)]
    [InlineData(7, 1)]
    public void Rounds_are_displayed_in_groups_of_five(int round, int present)
    {
        Run.ForceSetStageRound(round);
        Board.Refresh();
        var slots = Board.stageBriefSlotGrid.GetComponentsInChildren<UIBattleStageBriefSlot>();
        Assert.Equal(present, slots.FindIndex(slot => slot.currentIcon.IsActive));
        Assert.Equal(present, slots.Count(slot => slot.checkMark.IsActive));
    }

    [Fact]
    public void A_list_of_heroes_for_sale_is_shown_completely_even_if_the_previous_list_was_shorter()
    {
        Run.SetForceSaleCharacters([1, 2]);
        Run.SelectSaleCharacters(false);
        // This refresh makes the board build the short list first. Without it, the longer list
        // would meet no existing slots and the test would prove nothing.
        Board.Refresh();
        Assert.Equal(2, Board.saleCharacterParent.GetComponentsInChildren<UISaleCharacterSlot>().Count);
        Run.SetForceSaleCharacters([1, 2, 3, 4, 5, 6]);
        Run.SelectSaleCharacters(false);
        Board.Refresh();
        Assert.Equal(6, Board.saleCharacterParent.GetComponentsInChildren<UISaleCharacterSlot>().Count);
    }

    /// <summary>
    /// The durations amount to 5 and 16 steps of a tenth of a second, one on each side of the limit
    /// for a long press.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, "OnClick_PetSkillSlot 3")]
    [InlineData(1.6f, true, "")]
    public void A_long_press_on_a_pet_skill_shows_its_description_instead_of_casting_it(float seconds, bool isTold, string report)
    {
        Board.CreatePetSkill(1, TeamType.Blue);
        var slot = Board.petSkillSlotGrid.GetComponentsInChildren<UIBattlePetSkillSlot>()[0];
        slot.petId = 3;
        // While this note is active, the slot counts as empty and shows no description.
        slot.noPetDesc.IsActive = false;
        TakeReports();
        slot.OnPointerDown(new());
        for (var i = 0; i < seconds * 10; i++) World.Step(0);
        Assert.Equal(isTold, slot.descObj.IsActive);
        slot.OnPointerUp(new());
        // A real release is followed by a click, which must not cast the skill after a long press.
        slot.OnClick_Slot();
        Assert.False(slot.descObj.IsActive);
        Assert.Equal(report, string.Concat(TakeReports().Where(call => call.StartsWith("OnClick"))));
    }

    [Fact]
    public void The_description_of_a_pet_skill_closes_with_the_next_click_or_the_back_key()
    {
        Board.CreatePetSkill(1, TeamType.Blue);
        var slot = Board.petSkillSlotGrid.GetComponentsInChildren<UIBattlePetSkillSlot>()[0];
        slot.noPetDesc.IsActive = false;
        slot.OnClick_Block();
        // Start and target are the same, which makes this an ordinary click outside the pet slot.
        Drag("artifactBtn", "artifactBtn");
        Assert.False(slot.descObj.IsActive);
        slot.OnClick_Block();
        // The calls run from left to right: the first closes the description and returns true, the
        // second finds nothing left to close.
        Assert.Equal((true, false), (Board.CloseTips(), Board.CloseTips()));
        Assert.False(slot.descObj.IsActive);
    }

    [Fact]
    public void An_empty_pet_slot_shows_no_description()
    {
        Board.SetPetSkill([], TeamType.Blue);
        var slot = Board.petSkillSlotGrid.GetComponentsInChildren<UIBattlePetSkillSlot>()[0];
        slot.OnClick_Block();
        Assert.False(slot.descObj.IsActive);
        slot.OnPointerDown(new());
        // Twenty steps are longer than the long press that opens the description of a filled slot.
        for (var i = 0; i < 20; i++) World.Step(0);
        Assert.False(slot.descObj.IsActive);
    }
}
