/*
 * Checks the pet page, the collection book and the result of a pet summon. Each test fills Store,
 * makes the window itself, and hands it the data store and the recording handler before showing
 * it. The summon result is only preloaded, whereas the others are opened. What a player may do is
 * read from the buttons, and what a click requests from the last entry in calls.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class PetWindowTests : ScreenTests
{
    private readonly IUILobbyEventHandler handler;
    private readonly List<string> calls;

    public PetWindowTests()
    {
        (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();
        Store.account = new() { gold = 100_000 };
    }

    /// <param name="card">The number of cards, or -1 if the player has never received a card of this pet.</param>
    [Theory]
    [InlineData(-1, 0, "Summon", false, false, false)]
    [InlineData(9, 0, "Summon", true, true, false)]
    [InlineData(9, 2, "Promote", false, true, true)]
    [InlineData(900, 20, "Promote", false, true, true)]
    public void The_pet_page_offers_to_summon_a_new_pet_or_promote_an_owned_one(
        int card, int grade, string button, bool canRise, bool showsCards, bool canJoin)
    {
        // A pet with cards but grade 0 has an entry and isn't summoned yet, which differs from
        // having no entry at all.
        if (card >= 0) Store.pets = [new() { did = 2, card = card, grade = grade }];
        var window = Make<UIPetInfoWindow>("Window/UIPetInfoWindow");
        window.SetDataStore(DataStore, handler);
        (window.petId, window.presetId) = (2, 1);
        window.OpenWindow();
        // Nine cards are enough to summon the pet but not to promote it from grade 2. At grade 20
        // even 900 cards don't help.
        Assert.Equal((button, canRise), (window.promotionBtnText.Text, window.promotionBtn.IsLit()));
        Assert.Equal((showsCards, canJoin), (window.cardProgressText.Enabled, window.organizationBtn.IsLit()));
        Assert.Equal((grade == 20, grade != 20), (window.maxGradeObj.IsActive, window.needMaterialGroup.Object.IsActive));

        // With presetId 0 there is no squad to join, so the whole button area disappears.
        window.presetId = 0;
        window.Refresh();
        Assert.False(window.btnArea.IsActive);
    }

    /// <summary>
    /// Squads 50 and 51 share a mode, as do 200 and 202, so a pet in one is barred from the other.
    /// Squads 1 and 2 don't exclude each other.
    /// </summary>
    [Theory]
    [InlineData(50, 51, false)]
    [InlineData(200, 202, false)]
    [InlineData(1, 2, true)]
    public void A_pet_can_join_only_one_squad_in_modes_that_use_several_squads(int itsSquad, int other, bool canJoin)
    {
        Store.pets = [new() { did = 2, grade = 1 }];
        // The second entry names no pet, so the other squad has room and only the first entry can
        // stand in the way.
        Store.SetBattleFormationPet([new() { presetId = itsSquad, did = 2 }, new() { presetId = other }]);
        var window = Make<UIPetInfoWindow>("Window/UIPetInfoWindow");
        window.SetDataStore(DataStore, handler);
        (window.petId, window.presetId) = (2, other);
        window.OpenWindow();
        Assert.Equal(canJoin, window.organizationBtn.IsLit());
    }

    [Fact]
    public void The_collection_gives_its_reward_only_once_for_each_grade_of_a_hero()
    {
        Store.characters = [new() { characterId = 5, grade = 6 }];
        Store.collectingBookReward = [new() { collectionCategory = 1, collectionType = 1, characterId = 5, needValue = 1 }];
        var window = Make<UICollectingBookWindow>("Window/UICollectingBookWindow");
        window.SetDataStore(DataStore, handler);
        window.OpenWindow();
        var heroes = window.characterGrid.GetComponentsInChildren<UICollectingBookCharacterSlot>();
        heroes.First(slot => slot.characterId == 5).toggle.Submit();
        // The hero has grade 6. The reward for grade 1 is already collected, the second one needs
        // grade 5 and is open, and the remaining three are still out of reach.
        Assert.Equal([false, true, false, false, false], CanClaim(window));

        window.OnClick_MainTab(CollectionCategory.Pet);
        Assert.Equal(6, Shown(window.petGrid.GetComponentsInChildren<UICollectingBookPetSlot>()).Count());
        Assert.DoesNotContain(true, CanClaim(window));

        window.OnClick_MainTab(CollectionCategory.Character);
        window.rewardGrid.GetComponentsInChildren<UICollectingBookRewardSlot>()[1].OnClick_Reward();
        // The first 5 is the hero's id, while the last one is the grade that the reward needs.
        Assert.Equal("OnClick_CollectionRewardBtn(5, Character, Promotion, 5)", calls[^1]);
    }

    [Theory]
    [InlineData(10, "+1 +2 +1 +2 +1 +2 +1 +2 +1 +2")]
    [InlineData(50, "+50 +25")]
    public void The_result_of_a_large_summon_shows_each_pet_only_once(int count, string cards)
    {
        // Pets 1 and 2 alternate, and each draw gives as many cards as the pet's id. Draw 30 is
        // the special one, so it exists only in the row with 50 draws.
        Store.drawnPets =
            [.. Enumerable.Range(0, count).Select(i => new ServerDrawnPet { petId = 1 + i % 2, card = 1 + i % 2, isSpecialSummon = i == 30 })];
        var window = Make<UIPetDrawResultWindow>("Window/UIPetDrawResultWindow");
        window.SetDataStore(DataStore, handler);
        window.Preload();
        var shown = Shown(window.grid.Object.GetComponentsInChildren<UIPetDrawResultSlot>(includeHidden: true)).ToList();
        // Ten draws are listed one by one. Fifty are merged by pet: 25 draws of 2 cards give 50
        // and 25 draws of 1 card give 25, with the larger sum first.
        Assert.Equal(cards, string.Join(' ', shown.Select(slot => slot.cardText.Text)));
        Assert.Equal(count == 50 ? 1 : 0, shown.Count(slot => slot.isSpecial));
        Assert.All(shown, slot => Assert.False(slot.inner.IsActive));
    }

    private static IEnumerable<bool> CanClaim(UICollectingBookWindow window) =>
        Shown(window.rewardGrid.GetComponentsInChildren<UICollectingBookRewardSlot>()).Select(slot => slot.rewardBtn.Object.IsActive);
}
