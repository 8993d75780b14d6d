/*
 * Checks the windows in which a player enhances hero weapons, fills their sockets with runes,
 * wears accessories and manages artifacts. A test puts the entries it needs into Store, opens a
 * window through Open, and then presses widgets or calls click methods. The outcome is read from
 * the widgets or from calls, the list in which requests to the handler appear as text. No test
 * waits for a request to be carried out, so Store counts as unchanged until the test itself edits
 * it.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class GearWindowTests : ScreenTests
{
    private const int Otto = 5;
    private const int Quill = 16;
    private const int Whetstone = 2;

    private readonly IUILobbyEventHandler handler;
    /// <summary>
    /// A call is kept as its name with the arguments in brackets, such as
    /// OnClick_ReleaseAccessory(5, 2), so expectations depend on the order of the arguments and on
    /// how each one prints.
    /// </summary>
    private readonly List<string> calls;

    /// <summary>
    /// xUnit builds a new instance for each test case, so this runs before every row of a theory
    /// and a test may overwrite these entries.
    /// </summary>
    public GearWindowTests()
    {
        (handler, calls) = CallRecorder.Of<IUILobbyEventHandler>();
        Store.account = new() { gold = 1_000_000, gem = 250, runeInventoryCount = 200, accessoryInventoryCount = 200 };
        Store.characters = [new() { characterId = Otto, grade = 10 }, new() { characterId = Quill, grade = 10 }];
        Store.items = [new() { itemDid = Whetstone, stackCount = 20 }];
    }

    /// <summary>
    /// A socket is open once the level reaches its threshold of 0, 2, 4, 6 or 9, so +4 opens three
    /// and +6 opens four. The button is already unlit at +6, before the cap of +10, so that row
    /// covers a reason other than the highest level.
    /// </summary>
    [Theory]
    [InlineData(0, true, "100%", 1)]
    [InlineData(4, true, "80%", 3)]
    [InlineData(6, false, "60%", 4)]
    [InlineData(10, false, "0%", 5)]
    public void A_higher_weapon_level_unlocks_rune_sockets_but_makes_enhancing_less_likely_to_succeed(int level, bool canEnhance, string rate, int sockets)
    {
        Store.exclusiveWeapons = [new() { characterId = Otto, enhanceLevel = level }];
        var window = Open<UIExclusiveWeaponWindow>(one => one.selectedCharacterId = Otto);
        Assert.Equal(($"+{level}", canEnhance, rate), (window.levelText.Text, window.enhanceBtn.IsLit(), window.rateText.Text));
        Assert.Equal((level == 10, level < 10), (window.maxLevelObj.IsActive, window.priceObj.IsActive));
        var lines = window.socketStatGrid.GetComponentsInChildren<UIWeaponEquipRuneStatSlot>();
        Assert.Equal(sockets, lines.Count(line => !line.lockObj.IsActive));
        Assert.Equal(["Unlocks at +0", "Unlocks at +2", "Unlocks at +4", "Unlocks at +6", "Unlocks at +9"], lines.Select(line => line.lockDescText.Text));
    }

    [Fact]
    public void A_locked_weapon_shows_at_which_grade_it_unlocks()
    {
        Store.characters[0].grade = 4;
        Assert.Equal("Unlocks at grade 5", Open<UICharacterInfoWindow>(one => one.selectedCharacterId = Otto).exclusiveWeaponStatText.Text);
        // The button still answers a press while the weapon is locked, but with a toast that gives
        // the reason.
        Open<UIExclusiveWeaponWindow>(one => one.selectedCharacterId = Otto).enhanceBtn.Submit();
        Assert.Equal("OnShowToastMessage(Unlocks at grade 5)", calls.Last(call => !call.StartsWith("PlaySound")));
    }

    /// <summary>
    /// Otto's grade 10 is past the unlock at grade 5, but Store gets no entry for his weapon. That
    /// state must read differently from a locked weapon.
    /// </summary>
    [Fact]
    public void A_weapon_has_no_effect_until_it_is_enhanced() =>
        Assert.Equal("No effect yet", Open<UICharacterInfoWindow>(one => one.selectedCharacterId = Otto).exclusiveWeaponStatText.Text);

    [Fact]
    public void Runes_can_be_moved_to_the_selected_socket_even_from_the_weapons_of_other_heroes()
    {
        Store.exclusiveWeapons = [new() { characterId = Otto, enhanceLevel = 4 }];
        // Runes 2 and 3 tie on grade, so rune 3 leads because Quill uses it. Rune 4 is in use too,
        // but its lower grade keeps it behind both.
        Store.inventoryRune = [Rune(1, 102), Rune(2, 402), Rune(3, 403), Rune(4, 301)];
        // Rune 3 sits in Quill's first socket and rune 4 in Otto's second. Otto's first socket,
        // which is selected on opening, is therefore empty.
        Store.characterWeaponRunes = [Socket(Quill, 1, 3), Socket(Otto, 2, 4)];
        var window = Open<UIExclusiveWeaponWindow>(one => one.selectedCharacterId = Otto);
        // Higher grades come first. Within a grade, runes in use come first.
        Assert.Equal([3ul, 2, 4, 1], Listed<UIInventoryRuneSlot, ServerInventoryRune>(window));
        Assert.Equal((false, false, false, true), Buttons(window));

        // Rune 3 can be equipped and also released, since Quill uses it. No socket line offers a
        // release yet, because Otto's selected socket is still empty.
        Cell(window, 3).toggle.Submit();
        Assert.Equal((true, true, false, true), Buttons(window));
        window.OnClick_Equip();
        window.OnClick_Release();
        window.socketGrid.Object.GetComponentsInChildren<UIWeaponEquipRuneSlot>()[1].toggle.Submit();
        Assert.Equal((true, true, true, true), Buttons(window));
        window.socketStatGrid.GetComponentsInChildren<UIWeaponEquipRuneStatSlot>()[1].takeOutBtn.Submit();
        // Both releases name Otto, the selected hero, even though rune 3 is in Quill's weapon.
        Assert.Equal(
            [$"OnClick_ExclusiveWeaponEquipBtn({Otto}, 1, 3)", $"OnClick_ExclusiveWeaponReleaseBtn({Otto}, 3)",
                $"OnClick_ExclusiveWeaponReleaseBtn({Otto}, 4)"],
            calls.Where(call => call.Contains("ExclusiveWeapon")));

        // The two filters combine: Epic leaves runes 2 and 3, and the second list leaves only rune
        // 2. The count follows the filters, so it reads 1 and not 4.
        window.dropDownGrade.Index = (int)RuneGrade.Epic;
        window.dropDown.Index = 2;
        Assert.Equal([2ul], Listed<UIInventoryRuneSlot, ServerInventoryRune>(window));
        Assert.Equal("1 / 200", window.countText.Text);

        static (bool Equip, bool Release, bool ReleaseSocket, bool ReleaseAll) Buttons(UIExclusiveWeaponWindow window) =>
            (window.equipBtn.IsInteractable, window.releaseBtn.IsInteractable,
            window.socketStatGrid.GetComponentsInChildren<UIWeaponEquipRuneStatSlot>().Exists(line => line.takeOutBtn.Object.IsActive), window.releaseAllBtn.IsInteractable);

        static UIInventoryRuneSlot Cell(UIExclusiveWeaponWindow window, ulong uid) =>
            window.scroller.Object.GetComponentsInChildren<UIInventoryRuneSlot>().First(cell => cell.uid == uid);
    }

    [Fact]
    public void Disassembling_all_runes_of_a_grade_includes_those_scrolled_out_of_view_but_not_those_in_use()
    {
        Store.inventoryRune = [Rune(1, 501), .. Enumerable.Range(2, 90).Select(uid => Rune((ulong)uid, 101)), Rune(95, 501)];
        // Rune 95 is in use, so it counts towards the 92 runes but must not be selected along with
        // its grade.
        Store.characterWeaponRunes = [Socket(Quill, 1, 95)];
        var window = Open<UIExclusiveWeaponSellRuneWindow>();
        Assert.Equal(("92 / 200", false), (window.countText.Text, window.sellBtn.IsInteractable));
        var checks = window.filterGrid.GetComponentsInChildren<UIRuneGradeFilterCheck>();
        checks[0].toggle.Submit();
        checks[4].toggle.Submit();
        Assert.Equal("90", window.materialCountText.Text);
        // The expected amount is that of a single rune with data id 501, which shows that rune 1
        // is included and rune 95 is left out.
        Assert.Equal(DataStore.GetExclusiveWeaponRuneData(501)!.DisassembleMaterialCount.ToString(), window.legendMaterialCountText.Text);

        // The window still describes a rune that is deselected again.
        window.scroller.Object.GetComponentsInChildren<UIInventoryRuneSlot>()[0].toggle.Submit();
        Assert.Equal(("89", true), (window.materialCountText.Text, window.selectInfo.IsActive));

        window.Refresh();
        Assert.Equal(("0", false), (window.materialCountText.Text, window.sellBtn.IsInteractable));
        Assert.DoesNotContain(checks, check => check.toggle.IsOn);
    }

    [Fact]
    public void Only_accessories_that_fit_the_selected_socket_are_listed()
    {
        Store.inventoryAccessories = [Piece(1, 101), Piece(2, 201), Piece(3, 205), Piece(4, 202)];
        // Otto wears piece 1 in the socket that is selected on opening, so its name shows without
        // a click. Piece 2 is worn by Quill, yet Otto may still choose it.
        Store.characterAccessories = [new() { characterId = Otto, positionId = 1, uid = 1 }, new() { characterId = Quill, positionId = 2, uid = 2 }];
        var window = Open<UIAccessoryWindow>(one => one.selectedCharacterId = Otto);
        Assert.Equal("Common necklace", window.selectNameText.Text);

        window.socketGrid.Object.GetComponentsInChildren<UIAccessoryEquipSlot>()[1].toggle.Submit();
        Assert.Equal((false, false), (window.equipBtn.IsLit(), window.releaseBtn.IsLit()));
        Assert.Equal([2ul, 3, 4], Listed<UIInventoryAccessorySlot, ServerInventoryAccessory>(window));
        window.scroller.Object.GetComponentsInChildren<UIInventoryAccessorySlot>()[0].toggle.Submit();
        window.OnClick_Equip();
        window.OnClick_Release();
        Assert.Equal([$"OnClick_EquipAccessory({Otto}, Ring, 2)", $"OnClick_ReleaseAccessory({Otto}, 2)"],
            calls.Where(call => call.Contains("Accessory(")));

        window.dropDownGrade.Index = (int)AccessoryGrade.Epic;
        // Unlike in the rune window, the count covers the whole inventory here, so it stays at 4
        // although the filter leaves the list empty.
        Assert.Equal((true, "4 / 200"), (window.emptyObj.IsActive, window.countText.Text));
    }

    [Fact]
    public void Lists_of_gear_keep_their_scroll_position_until_the_filter_changes_or_the_window_opens_again()
    {
        Store.exclusiveWeapons = [new() { characterId = Otto }];
        Store.inventoryRune = [.. Enumerable.Range(1, 90).Select(uid => Rune((ulong)uid, 101))];
        Store.inventoryAccessories = [.. Enumerable.Range(1, 90).Select(uid => Piece((ulong)uid, 101))];
        var weapon = Open<UIExclusiveWeaponWindow>(one => one.selectedCharacterId = Otto);
        Check(weapon, weapon.scroller, weapon.dropDownGrade);
        var accessories = Open<UIAccessoryWindow>(one => one.selectedCharacterId = Otto);
        Check(accessories, accessories.scroller, accessories.dropDownGrade);

        void Check<TItem, TCell, TRow>(UILobbyWindowBase window, UIGearScroller<TItem, TCell, TRow> list, DropdownEx grades)
            where TItem : class where TCell : UIGearSlot<TItem> where TRow : UIGearCellView<TItem, TCell>
        {
            World.Step(0.1f);
            foreach (var (change, expected) in new (Action, float)[] { (window.Refresh, 0.5f), (() => grades.Index = 1, 0), (Reopen, 0) })
            {
                // The position is set again for each case. Otherwise the reset caused by the
                // filter would let the reopening case pass without doing anything.
                list.Position = 0.5f;
                change();
                World.Step(0.1f);
                Assert.Equal(expected, list.Position, 0.01f);
            }

            void Reopen()
            {
                window.CloseWindow();
                window.OpenWindow();
            }
        }
    }

    /// <param name="grade">The grade of the artifact, or 0 if the player doesn't own it.</param>
    [Theory]
    [InlineData(0, PresetBattleMode.EditSquad, false, false, true)]
    [InlineData(1, PresetBattleMode.EditSquad, true, true, true)]
    [InlineData(1, PresetBattleMode.Stage, true, true, false)]
    [InlineData(10, PresetBattleMode.EditSquad, false, true, true)]
    public void Artifacts_can_be_added_to_a_squad_only_in_the_squad_editor(int grade, PresetBattleMode mode, bool canEnhance, bool canEquip, bool hasButton)
    {
        Store.items = [new() { itemDid = 5, stackCount = 100 }];
        if (grade > 0) Store.artifacts = [new() { did = 1, grade = grade }];
        // This entry names no artifact, so the squad has a place that artifact 1 doesn't occupy,
        // and the release button must stay hidden.
        Store.battleFormationArtifacts = [new() { presetId = 1, position = 0 }];
        var window = Open<UIArtifactInfoWindow>(one => (one.did, one.presetId, one.presetBattleMode) = (1, 1, mode));
        // Being lit is independent of being shown: in the Stage row the equip button is lit but
        // hidden.
        Assert.Equal((canEnhance, canEquip), (window.enhanceBtn.IsLit(), window.equipBtn.IsLit()));
        Assert.Equal((hasButton, false), (window.equipBtn.Object.IsActive, window.releaseBtn.Object.IsActive));
        Assert.Equal((grade == 0, grade == 10), (window.noHaveObj.IsActive, window.maxLevelObj.IsActive));
    }

    /// <summary>
    /// Each locked artifact adds 100 to the price. With 250 gems, 200 is affordable and 300 turns
    /// red. In the last row the price is no obstacle, but no unlocked artifact is left to reset.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "0", true)]
    [InlineData(2, 1, "200", true)]
    [InlineData(3, 1, "<#eb8d8bff>300</color>", false)]
    [InlineData(2, 0, "200", false)]
    public void Locked_artifacts_make_a_reset_more_expensive(int locked, int open, string price, bool canReset)
    {
        Store.artifacts =
            [.. Enumerable.Range(1, locked + open).Select(did => new ServerArtifactData { did = did, grade = 1, isLock = did <= locked })];
        var window = Open<UIArtifactResetWindow>();
        Assert.Equal((price, canReset), (window.costText.Text, window.confirmBtn.IsInteractable));
    }

    private static ServerInventoryRune Rune(ulong uid, int did) => new() { uid = uid, runeDid = did, statusValue = 0.02f };

    private static ServerCharacterWeaponRune Socket(int hero, int position, ulong uid) =>
        new() { characterId = hero, positionId = position, runeUid = uid };

    private static ServerInventoryAccessory Piece(ulong uid, int did) => new() { uid = uid, did = did, statusValue = 0.02f };

    /// <summary>
    /// Cells with a hidden inner part are skipped. A long list has cells only for the part in view,
    /// so this can't be used to read a whole inventory.
    /// </summary>
    private static IEnumerable<ulong> Listed<TCell, TItem>(UILobbyWindowBase window) where TCell : UIGearSlot<TItem> where TItem : class =>
        window.Object.GetComponentsInChildren<TCell>().Where(cell => cell.inner.IsActive).Select(cell => cell.uid);

    /// <summary>
    /// The name of the type selects the window to load, so the two must match. The selection is set
    /// by prepare before OpenWindow, because the window fills itself when it opens.
    /// </summary>
    private T Open<T>(Action<T>? prepare = null) where T : UILobbyWindowBase
    {
        var window = Make<T>($"Window/{typeof(T).Name}");
        window.SetDataStore(DataStore, handler);
        prepare?.Invoke(window);
        window.OpenWindow();
        return window;
    }
}
