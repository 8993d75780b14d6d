/*
 * Checks slots and small controls that several screens share, such as stars, material lists,
 * drops, the currency bar, locks, skeletons, squads and quests. Most tests call the same method
 * twice with different data, because these lists keep their slots and a second call must hide,
 * refill or reuse what the first one left behind. ScreenTests provides the canvas, and
 * CallRecorder takes the place of the handlers that receive clicks.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;

namespace Karvex.Tests.UI;

public class SharedCellTests : ScreenTests
{
    /// <summary>
    /// The first call creates the 25 stars for grade 20 and the second reuses them. The number of
    /// visible stars is the grade plus 5, so grade 7 shows 12 and the other 13 stay in the list,
    /// hidden.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(7, 12)]
    [InlineData(20, 25)]
    public void The_stars_for_the_grade_of_a_hero_are_drawn_over_empty_stars(int grade, int shown)
    {
        var stars = UIHelper.UpdateCharacterStarSlot([], 20, Canvas, 1);
        UIHelper.UpdateCharacterStarSlot(stars, grade, Canvas, 1);
        Assert.Equal((25, shown), (stars.Count, Shown(stars).Count()));
        Assert.Equal(["common_icons_star_0", "common_icons_star_1", "common_icons_star_2"],
            new[] { 4, 9, 10 }.Select(index => stars[index].starIcon.Sprite!.Name));
    }

    [Fact]
    public void A_list_keeps_its_slots_for_reuse_when_it_shows_fewer_items()
    {
        List<UINeedMaterialSlot> slots = [];
        // The list grows to 5 and does not shrink for 3.
        foreach (var count in new[] { 2, 5, 3 }) UIHelper.CreateSlot(nameof(UINeedMaterialSlot), slots, Canvas, 1, count);
        Assert.Equal(5, slots.Count);
    }

    /// <summary>
    /// A rate of 5000 may bring nothing, so the range starts at 0, whereas 10000 has no such lower
    /// end. MinCount and MaxCount replace Count when they are set, and equal limits are shown as a
    /// single number.
    /// </summary>
    [Theory]
    [InlineData(5000, 3, 0, 0, 0, "0 ~ 3")]
    [InlineData(10000, 0, 2, 2, 0, "2")]
    [InlineData(10000, 0, 2, 5, 0, "2 ~ 5")]
    [InlineData(10000, 4, 0, 0, 1, "4")]
    public void An_item_drop_shows_the_range_of_its_possible_amounts(int rate, int count, int least, int most, int isRoundReward, string expected)
    {
        var slot = Make<UISceneDropSlot>("Slot/UISceneDropSlot");
        slot.SetSlot(new() { SceneId = 1, Rate = rate, Count = count, MinCount = least, MaxCount = most, IsRoundReward = isRoundReward });
        Assert.Equal(expected, slot.countText.Text);
    }

    [Fact]
    public void The_currency_bar_shows_how_much_of_each_currency_the_player_owns()
    {
        var bar = UIHelper.CreateGoodsDisplay(Canvas)!;
        var (handler, calls) = CallRecorder.Of<IUICommonEventHandler>();
        UILobbyGoodsDisplayInfo gem = new() { goodsType = GoodsType.Gem }, friendship = new() { goodsType = GoodsType.FriendshipPoint };
        bar.Show(handler, [gem, friendship, gem], new ServerAccount());
        // The second call has one entry fewer, so the third slot must disappear. Free and paid
        // gems are added: 1200 + 34 = 1,234.
        bar.Show(handler, [gem, friendship], new ServerAccount { gem = 1200, paidGem = 34, friendshipPoint = 5 });
        Assert.Equal(["1,234", "5"], Shown(bar.slots).Select(slot => slot.countText.Text));
        foreach (var slot in bar.slots.Take(2)) slot.btn.OnClick.Invoke();
        // Two slots are clicked but one call arrives. Calling Show twice must not register the
        // click twice either.
        Assert.StartsWith("OnClick_SceneDropSlot", Assert.Single(calls));
    }

    [Fact]
    public void A_button_whose_price_the_player_cannot_afford_is_disabled()
    {
        var group = Canvas.AddComponent<UINeedMaterialGroup>(it => it.grid = Canvas);
        var button = Canvas.AddComponent<Button>();
        // The free entry needs 0 of its material and gets no visible slot.
        UINeedMaterialInfo free = new(), gold = new() { goodsType = GoodsType.Gold, needCount = 1500, curCount = 900 };
        group.Show([free, gold]);
        Assert.Equal("<#eb8d8bff>1,500</color>", Assert.Single(Shown(group.slots)).countText.Text);
        Assert.False(button.IsInteractable);
        // Owning exactly the needed amount is enough. The group does not watch the object, so Show
        // has to be called again.
        gold.curCount = 1500;
        group.Show([free, gold]);
        Assert.True(button.IsInteractable);
    }

    /// <summary>
    /// While the lock is closed, a click reaches the lock's callback and not the button's own
    /// handler. Once it is open, it is the other way round, and the lock object is hidden.
    /// </summary>
    [Fact]
    public void Clicking_a_locked_button_only_reports_why_it_is_locked()
    {
        var calls = new List<string>();
        var button = Canvas.AddComponent<Button>();
        button.OnClick.Add(() => calls.Add("own"));
        var content = new SceneObject("lock", Canvas).AddComponent<UIContentsOpen>(it => it.targetBtn = button);
        content.onClickLockBtn = type => calls.Add(type.ToString());
        content.SetOpen(false, "");
        button.OnClick.Invoke();
        content.SetOpen(true, "");
        button.OnClick.Invoke();
        Assert.Equal(["None", "own"], calls);
        Assert.False(content.Object.IsActive);
    }

    [Fact]
    public void Loading_another_character_replaces_the_previous_skeleton()
    {
        var loader = new SceneObject("figure", Canvas).AddComponent<UISpineLoader>();
        Assert.False(loader.IsEnableSpine());
        loader.LoadCharacterSpine(1);
        var first = loader.Object.Children[0];
        // Loading the same id again must keep the existing child and not build the skeleton anew.
        loader.LoadCharacterSpine(1);
        Assert.Same(first, Assert.Single(loader.Object.Children));
        loader.LoadCharacterSpine(2);
        // Gives the world a step to finish removing the old skeleton before the children are
        // counted.
        World.Step(0);
        Assert.NotSame(first, Assert.Single(loader.Object.Children));
        Assert.True(loader.IsEnableSpine());
    }

    /// <summary>
    /// Places count from 1 through all pages, so place 2 is the second slot of page 1 and place 9
    /// the first slot of page 2, (9 - 1) % 8 = 0. The hero list holds the whole squad, whichever
    /// page is shown.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 3)]
    [InlineData(2, 0, 12)]
    public void Squad_slots_are_shown_in_pages_of_eight(int page, int slot, int hero)
    {
        Store.SetAccountResponse(new()
        {
            characters = [new() { characterId = 3, grade = 1, level = 1 }, new() { characterId = 12, grade = 2, level = 5 }],
            battleFormations = [Member(2, 3), Member(9, 12)],
        });
        var slots = Enumerable.Range(1, 8).Select(id => Make<UICharacterFormationSlot>(nameof(UICharacterFormationSlot))).ToList();
        // The slots need their ids from 1 to 8 before the update, which matches them with the
        // places of the squad.
        for (var i = 0; i < 8; i++) slots[i].id = i + 1;
        List<int> heroes = [];
        UIHelper.UpdateSquad(slots, DataStore, heroes, 1, isOther: false, page, PresetBattleMode.EditSquad);
        Assert.Equal([3, 12], heroes);
        Assert.Equal((slot, hero), (slots.FindIndex(one => one.characterId != 0), slots[slot].characterId));
    }

    [Fact]
    public void Quests_whose_reward_can_be_claimed_come_first_in_the_quest_list()
    {
        var rows = new[] { 7, 3, 5, 9 }
            .Select(id => new ClientQuestData { Id = id, QuestType = "Daily", EventType = "PvPBattle", GoalCount = 2 }).ToList();
        // Quest 9 has reached its goal and is unclaimed, 3 is half done, 7 has no record and
        // counts as 0, and 5 has been claimed and goes last.
        List<ServerQuestData> records =
            [new() { id = 5, progressCount = 2, rewarded = 1 }, new() { id = 9, progressCount = 4 }, new() { id = 3, progressCount = 1 }];
        List<UIQuestSlot> slots = [];
        UIHelper.CreateSlot(nameof(UIQuestSlot), slots, Canvas, 1, 3);
        // Sorts rows in place, which the assertion on their ids relies on. There are four rows but
        // three slots, so the last row is not shown, and the progress of 4 is capped at the goal
        // of 2.
        UIHelper.UpdateQuestSlot(rows, records, DataStore, slots, CallRecorder.Of<IUILobbyEventHandler>().Handler, out var canClaim);
        Assert.Equal([9, 3, 7, 5], rows.Select(row => row.Id));
        Assert.Equal(["2 / 2", "1 / 2", "0 / 2"], slots.Select(slot => slot.progressText.Text));
        Assert.True(canClaim);
    }

    private static ServerBattleSquad Member(int place, int hero) => new() { presetId = 1, formationId = place, characterId = hero };
}
