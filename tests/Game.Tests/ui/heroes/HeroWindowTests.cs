/*
 * Checks the pages on which a hero is viewed, promoted, rerolled, dressed and rated. The
 * constructor gives the player gold, experience and a stock of materials, and a test then puts the
 * heroes it needs into Store before Open or OpenInfo shows a window. Texts, button states and the
 * entries in calls tell how the window reacted. A click only leaves an entry in calls, so a test
 * that needs its effect, such as a bought skin, writes it to Store itself.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class HeroWindowTests : ScreenTests
{
    private const int Otto = 5;
    private const int Sable = 8;
    private const int Quill = 16;
    private const int Dice = 3;
    /// <summary>
    /// This id lies just outside the 1 to 18 that the constructor stocks, so a test has to add
    /// master cards itself.
    /// </summary>
    private const int MasterCard = 19;

    private readonly List<string> calls;
    private readonly IUILobbyEventHandler handler;

    public HeroWindowTests()
    {
        (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();
        Store.account = new() { gold = 100_000, characterExp = 100_000 };
        // Give the player enough of each material that heroes need.
        Store.items = [.. Enumerable.Range(1, 18).Select(id => new Server.Data.ServerItemData { itemDid = id, stackCount = 500 })];
    }

    /// <summary>
    /// The promotion needs 15 cards. With 12 cards, 3 of the 5 master cards fill the gap. With only
    /// 2 master cards one card is still missing, so none is used. A hero with all 15 cards leaves
    /// the master cards alone.
    /// </summary>
    [Theory]
    [InlineData(12, 5, true, 3)]
    [InlineData(12, 2, false, 0)]
    [InlineData(15, 5, true, 0)]
    public void Master_cards_replace_missing_hero_cards_when_a_hero_is_promoted(int cards, int masterCards, bool canPromote, int used)
    {
        Store.characters = [new() { characterId = Otto, grade = 4, level = 10, card = cards }];
        Store.items.Add(new() { itemDid = MasterCard, stackCount = masterCards });
        var window = OpenInfo(Otto);
        Assert.Equal(canPromote, window.promotionBtn.IsInteractable);
        // A red price would contradict the enabled button.
        Assert.Equal(canPromote ? "15" : "<#eb8d8bff>15</color>", window.needMaterialGroup.slots[0].countText.Text);
        // The click method is called directly, so it runs even when the button is disabled. The
        // handler is then still called, with 0 master cards.
        window.OnClick_Promotion();
        Assert.Equal($"OnClick_CharacterPromotion({Otto}, {used})", calls[^1]);
    }

    [Fact]
    public void Heroes_that_are_not_recruited_yet_can_only_be_viewed()
    {
        var window = OpenInfo(Otto);
        Assert.Equal(("0/10", "Recruit", "110"), (window.cardProgressText.Text, window.promotionBtnText.Text, window.levelUpCostText.Text));
        Assert.All([window.levelUpBtn, window.promotionBtn, window.diceBtn, window.initBtn,
            window.skinBtn, window.resetCharacterBtn, window.exclusiveWeaponBtn],
            button => Assert.False(button.IsInteractable));
        Assert.Equal(5, window.runeGrid.GetComponentsInChildren<UICharacterInfoWeaponStatSlot>().Count(slot => slot.lockObj.IsActive));
    }

    [Fact]
    public void A_promotion_result_shows_the_same_stats_as_the_hero_page()
    {
        Store.characters = [new() { characterId = Otto, grade = 5, level = 30 }];
        var page = OpenInfo(Otto);
        var result = Open<UICharacterUpgradeResultWindow>(one => (one.characterId, one.grade) = (Otto, 5));
        // Keying by stat lets the two windows be compared whatever the order of their rows. A
        // result row for a stat that the page lacks would throw.
        var own = page.statusGrid.GetComponentsInChildren<UICharacterStatSlot>()
            .ToDictionary(slot => slot.statusType, slot => slot.statusValueText.Text);
        var rows = result.statusGrid.GetComponentsInChildren<UICharacterUpgradeResultStatSlot>();
        Assert.All(rows, row => Assert.Equal(own[row.statusType], row.statusValueText.Text));
        // The colour must differ exactly when the value does, so a stat is highlighted if it
        // changed and only then.
        Assert.All(rows, row => Assert.Equal(
            row.statusValueText.Text == row.prevStatusValueText.Text, row.statusValueText.Color == row.prevStatusValueText.Color));
        // If all rows were unchanged, the colour check above would pass without ever seeing a
        // highlighted one.
        Assert.Contains(rows, row => row.statusValueText.Text != row.prevStatusValueText.Text);
        // The text contains no-break spaces, which keep the values and their unit on one line.
        // Ordinary spaces would not match.
        Assert.Equal("Skill upgrade: 3\u00A0→\u00A03.3\u00A0s", result.abilityText.Text);
        Assert.Equal([1, 5, 11, 17, 20],
            page.gradeAbilityGrid.GetComponentsInChildren<UICharacterGradeAbilityNormalSlot>().Select(slot => slot.grade));
    }

    [Fact]
    public void A_talent_that_raises_a_stat_is_included_in_the_stats_shown_after_a_promotion()
    {
        Store.characters = [new() { characterId = Sable, grade = 11, level = 30 }];
        var result = Open<UICharacterUpgradeResultWindow>(one => (one.characterId, one.grade) = (Sable, 11));
        var row = result.statusGrid.GetComponentsInChildren<UICharacterUpgradeResultStatSlot>()
            .Find(static slot => slot.statusType == CharacterStatusType.CriticalDamageRate)!;
        // The previous value has to stay at 150%. If it read 180% as well, the talent would have
        // leaked into the stats from before the promotion.
        Assert.Equal(("150%", "180%"), (row.prevStatusValueText.Text, row.statusValueText.Text));
    }

    [Fact]
    public void A_hero_at_the_highest_grade_and_level_cannot_be_promoted_or_levelled_up()
    {
        // With 999 cards, a shortage can't be what disables the promotion button, which leaves the
        // highest grade as the reason.
        Store.characters = [new() { characterId = Otto, grade = 20, level = 60, card = 999 }];
        var window = OpenInfo(Otto);
        Assert.True(window.maxGradeObj.IsActive && window.maxLevelObj.IsActive);
        Assert.False(window.needMaterialGroup.grid.IsActive || window.levelUpInner.IsActive);
        Assert.False(window.promotionBtn.IsInteractable || window.levelUpBtn.IsInteractable);
        Assert.True(window.resetCharacterBtn.IsInteractable);
    }

    /// <summary>
    /// The price starts at 1 and doubles with each locked line, so 2 locked lines cost 4 and 3 cost
    /// 8. Exactly 4 dice are enough for a price of 4, but 3 are not. With all three open lines
    /// locked nothing is left to roll, so even 500 dice don't help.
    /// </summary>
    [Theory]
    [InlineData(0, 500, 1, "")]
    [InlineData(2, 4, 4, "")]
    [InlineData(2, 3, 4, "NOT_ENOUGH_MATERIAL_ITEM_COUNT")]
    [InlineData(3, 500, 8, "AllLinesLocked")]
    public void Each_locked_dice_bonus_doubles_the_price_of_rolling_the_others(int locked, int dice, int price, string refusal)
    {
        Store.items.Find(static item => item.itemDid == Dice)!.stackCount = dice;
        Store.characters = [new() { characterId = Otto, grade = 10, level = 1 }];
        // The lines are stored in the order 3, 1, 2, so the texts expected below appear only if
        // the window sorts them by order.
        Store.characterDiceStatus = [Line(3, locked), Line(1, locked), Line(2, locked)];
        var window = Open<UICharacterDiceStatusWindow>(one => one.selectedCharacterId = Otto);
        Assert.Equal(CodeHelper.GetPriceText(price, dice), window.materialCountText.Text);
        Assert.Equal((refusal == "", refusal == ""), (window.diceBtn.IsLit(), window.autoDiceBtn.IsLit()));
        window.diceBtn.Submit();
        // An unlit button still reacts to a press, so a refusal shows up as a toast. The theory
        // passes a text key, which is translated here before the comparison.
        var answer = refusal == "" ? $"OnClick_DiceCharacterStatus({Otto})" : $"OnShowToastMessage({TextManagerExtension.GetText(refusal)})";
        Assert.Contains(answer, calls);
        var lines = window.grid.GetComponentsInChildren<UICharacterDiceStatusSlot>();
        Assert.Equal(["Health + 2%", "Health + 3.5%", "Health + 5.5%"], lines.Take(3).Select(line => line.statusText.Text));
        Assert.Equal(["Unlocks at grade 15", "Unlocks at grade 20"], lines.Skip(3).Select(line => line.notOpenDesc.Text));

        static Server.Data.ServerCharacterDiceStatus Line(int order, int locked) =>
            new() { characterDid = Otto, order = order, statusId = 10 + order, isLock = order <= locked };
    }

    [Fact]
    public void Automatic_dice_rolling_can_search_for_at_most_three_stats()
    {
        var window = Open<UICharacterDiceStatusAutoWindow>(one => one.characterId = Otto);
        var stats = window.statusGrid.GetComponentsInChildren<UICharacterDiceStatusGradeSlot>();
        foreach (var stat in stats.Take(4)) stat.toggle.Submit();
        Assert.Equal([true, true, true, false], stats.Take(4).Select(stat => stat.toggle.IsOn));
        // The fourth stat was turned down while three were on. Switching the first one off frees a
        // place, so the same press now succeeds.
        stats[0].toggle.Submit();
        stats[3].toggle.Submit();
        // Only the keys are sorted, so the comparison also relies on the grid listing its stats by
        // ascending statusType.
        Assert.Equal(stats.Skip(1).Take(3).Select(stat => stat.statusType), window.gradeEnableInfos.Keys.Order());

        // The clicks have to end at Legendary instead of running past it or wrapping round to a
        // lower grade.
        for (var i = 0; i < 9; i++) window.OnClick_IncreaseGrade();
        Assert.Equal(CharacterDiceGrade.Legendary, window.selectedGrade);
        window.OpenWindow();
        Assert.Empty(window.gradeEnableInfos);
        Assert.DoesNotContain(stats, stat => stat.toggle.IsOn);
    }

    [Fact]
    public void A_skin_must_be_bought_before_it_can_be_worn()
    {
        Store.characters = [new() { characterId = Quill, grade = 1, level = 1 }];
        var window = Open<UICharacterSkinWindow>(one => one.characterId = Quill);
        Assert.False(window.equipBtn.IsInteractable);
        var looks = window.skinGrid.GetComponentsInChildren<UICharacterSkinSlot>();
        looks[1].toggle.Submit();
        window.OnClick_Equip();
        // The player now owns skin 1, which is still selected after the refresh. The same click
        // therefore asks to wear it instead of opening the purchase window.
        Store.characterSkins = [new() { characterId = Quill, skinId = 1 }];
        window.Refresh();
        window.OnClick_Equip();
        Store.characters[0].skinId = 1;
        // Look 0 has no entry in characterSkins, yet it can be put on without a purchase.
        looks[0].toggle.Submit();
        window.OnClick_Equip();
        Assert.Equal(
            [$"OnClick_OpenSkinPurchaseWindow({Quill}, 1)", $"OnClick_EquipCharacterSkin({Quill}, 1)", $"OnClick_EquipCharacterSkin({Quill}, 0)"],
            calls.Where(call => call.Contains("Skin")));
    }

    [Fact]
    public void A_skin_that_is_not_for_sale_shows_no_price()
    {
        var window = Open<UICharacterSkinPurchaseWindow>(one => (one.characterId, one.skinId) = (Quill, 1));
        Assert.Equal(("1", true), (window.priceText.Text, window.buyBtn.IsInteractable));
        // A player with few vouchers has to choose, so the window shows how many are left.
        Assert.Equal("500", Assert.Single(window.Object.GetComponentsInChildren<UILobbyGoodsInfoSlot>()).countText.Text);
        window.skinId = 99;
        window.Refresh();
        Assert.Equal(("", false), (window.priceText.Text, window.buyBtn.IsInteractable));
    }

    [Fact]
    public void The_window_to_buy_a_skin_for_gems_shows_the_players_gems()
    {
        var product = Karvex.Data.ClientDataStore.Instance.GetCharacterSkinProductData(Quill, 1)!;
        // The product belongs to the shared ClientDataStore.Instance, so this change would reach
        // other tests if the finally block didn't undo it.
        product.PaymentMethod = nameof(ShopPaymentMethodType.Gem);
        Store.account = new() { gem = 700 };
        try
        {
            var window = Open<UICharacterSkinPurchaseWindow>(one => (one.characterId, one.skinId) = (Quill, 1));
            var held = Assert.Single(window.Object.GetComponentsInChildren<UILobbyGoodsInfoSlot>());
            Assert.Equal(("700", "common_icon_dia"), (held.countText.Text, held.icon.Sprite?.Name));
        }
        finally
        {
            // The skin test above relies on this product being paid for with an item, since it
            // expects the 500 vouchers to be shown.
            product.PaymentMethod = nameof(ShopPaymentMethodType.Item);
        }
    }

    [Fact]
    public void A_hero_rating_can_be_submitted_only_after_the_player_has_changed_it()
    {
        Store.MyHeroScore = new() { score = 2 };
        var window = Open<UICharacterScoreWindow>(one => one.characterId = Otto);
        Assert.False(window.rateBtn.IsInteractable);
        window.starGrid.GetComponentsInChildren<UICharacterStarSlot>()[3].OnClick_Star();
        Assert.True(window.rateBtn.IsInteractable);
        window.OnClick_SetScore();
        Assert.Contains($"OnClick_SetCharacterScore({Otto}, 4)", calls);
    }

    [Fact]
    public void Sorting_the_comments_on_a_hero_discards_a_rating_that_was_not_submitted()
    {
        Store.MyHeroScore = new() { score = 2 };
        var window = Open<UICharacterScoreWindow>(one => one.characterId = Otto);
        window.starGrid.GetComponentsInChildren<UICharacterStarSlot>()[3].OnClick_Star();
        // Sorting returns the rating to the 2 in Store, so the next submission sends 2 and not the
        // 4 just chosen.
        window.OnClick_Sort();
        window.OnClick_SetScore();
        Assert.Contains($"OnClick_SetCharacterScore({Otto}, 2)", calls);
    }

    private UICharacterInfoWindow OpenInfo(int hero) => Open<UICharacterInfoWindow>(window => window.selectedCharacterId = hero);

    /// <summary>
    /// The window gets its data and handler first, then its hero from prepare, and opens last, so
    /// that it can already show that hero.
    /// </summary>
    private T Open<T>(Action<T> prepare) where T : UILobbyWindowBase
    {
        var window = Make<T>($"Window/{typeof(T).Name}");
        window.SetDataStore(DataStore, handler);
        prepare(window);
        window.OpenWindow();
        return window;
    }
}
