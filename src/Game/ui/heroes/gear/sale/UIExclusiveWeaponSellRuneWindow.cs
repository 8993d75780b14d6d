/*
 * Lets the player choose runes that no hero wears and turn them into materials. The base class
 * owns the selection and the order of a refresh: it clears the selection, then calls RefreshChecks
 * and RefreshList, and then ShowInfo for the rune clicked last. A click on a cell changes one uid
 * in the selection, while a grade box changes the whole grade through ToggleAllGrade.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed class UIExclusiveWeaponSellRuneWindow : UISellGearWindow
{
    public UIInventoryRuneScroller scroller = null!;

    private readonly List<UIRuneGradeFilterCheck> runeGradeFilterChecks = [];
    private List<ServerInventoryRune> inventoryRuneNoEquip = [];

    /// <summary>
    /// The predicate is bound to the selection list itself. This works because the base class
    /// clears and refills that list but never replaces it.
    /// </summary>
    protected override void OnCreate() => (scroller.isSelected, scroller.onValueChanged) = (selectedUids.Contains, OnValueChanged_Cell);

    public void OnClick_Sell() => eventHandler.OnClick_SellRuneBtn(selectedUids);

    protected override void RefreshChecks()
    {
        if (runeGradeFilterChecks.Count == 0) CreateChecks<UIRuneGradeFilterCheck, RuneGrade>(runeGradeFilterChecks, ToggleAllGrade);
        // The selection is empty after a refresh, so the boxes have to be unchecked too, without
        // running ToggleAllGrade.
        foreach (var check in runeGradeFilterChecks) check.toggle.SetSilently(false);
    }

    protected override void RefreshList()
    {
        var owned = dataStore.GetInventoryRune();
        // Lowest grade first, then by id. Runes without a data row come first, because null sorts
        // before any value.
        inventoryRuneNoEquip =
        [
            .. from rune in owned
               where dataStore.GetCharacterWeaponRuneByUid(rune.uid) == null
               let row = RowOf(rune)
               orderby row?.RuneGrade, row?.Id
               select rune,
        ];
        emptyObj.IsActive = owned.Count == 0;
        // Worn runes take up room too, so they are counted although they aren't listed: with 5
        // runes, 2 of them worn, the count is 5 and the list has 3.
        ShowCount(owned.Count, dataStore.GetAccount().runeInventoryCount);
        ShowMaterialIcons();
        scroller.SetData(inventoryRuneNoEquip, dataStore);
    }

    protected override void MarkList() => scroller.RefreshCurrentSlots();

    protected override bool ShowInfo(ulong uid)
    {
        if (dataStore.GetInventoryRune(uid) is not { } rune || RowOf(rune) is not { } row) return false;
        selectIcon.Sprite = CodeHelper.GetSprite("UI_Rune", row.IconName);
        selectNameText.Text = GetText(row.NameTextKey);
        selectStatText.Text = UIHelper.GetRuneValueText(rune, row);
        return true;
    }

    protected override GearScrap ScrapOf(ulong uid) =>
        dataStore.GetInventoryRune(uid) is { } rune && RowOf(rune) is { } row ? GearScrap.Of(row) : default;

    protected override ItemType MaterialOf(bool isLegend) => GearScrap.OfRunes(isLegend);

    /// <summary>
    /// Works on the filtered list from RefreshList, so worn runes can't be picked. Unchecking a box
    /// also deselects runes of that grade that were clicked one by one.
    /// </summary>
    private void ToggleAllGrade(RuneGrade grade, bool isOn) =>
        PickAll(inventoryRuneNoEquip.Where(rune => RowOf(rune)?.RuneGrade == grade).Select(rune => rune.uid), isOn);

    private ClientExclusiveWeaponRune? RowOf(ServerInventoryRune rune) => dataStore.GetExclusiveWeaponRuneData(rune.runeDid);
}
