/*
 * Lets the player choose accessories that no hero wears and turn them into materials. It fills in
 * the accessory-specific steps of the base class, which keeps the selected uids, adds up the
 * materials and enables the sell button. RefreshList stores the accessories on offer in
 * inventoryAccNoEquip, and ToggleAllGrade later picks from that same list. The scroller asks the
 * shared selection which cells to mark.
 */
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed class UISellAccessoryWindow : UISellGearWindow
{
    /// <summary>
    /// A rich text colour tag, passed on to the helper that builds the option text.
    /// </summary>
    private const string OptionColor = "<#FFFFFF>";

    public UIInventoryAccessoryScroller scroller = null!;
    public Image selectBgImg = null!;
    public Label selectOptionText = null!;

    private readonly List<UIAccessoryGradeFilterCheck> accGradeFilterChecks = [];
    private List<ServerInventoryAccessory> inventoryAccNoEquip = [];

    /// <summary>
    /// The scroller gets its callbacks once, here. Later changes to the selection are seen through
    /// the same list object, so nothing has to be assigned again.
    /// </summary>
    protected override void OnCreate() => (scroller.isSelected, scroller.onValueChanged) = (selectedUids.Contains, OnValueChanged_Cell);

    public void OnClick_Sell() => eventHandler.OnClick_SellAccessoryBtn(selectedUids);

    protected override void RefreshChecks()
    {
        // The boxes are created only while the list is empty; otherwise each refresh would add
        // another set to the grid.
        if (accGradeFilterChecks.Count == 0) CreateChecks<UIAccessoryGradeFilterCheck, AccessoryGrade>(accGradeFilterChecks, ToggleAllGrade);
        foreach (var check in accGradeFilterChecks) check.toggle.SetSilently(false);
    }

    protected override void RefreshList()
    {
        var owned = dataStore.GetInventoryAccessories();
        // Leaves out worn accessories and sorts the rest by grade, lowest first, and then by id.
        inventoryAccNoEquip =
        [
            .. from accessory in owned
               where dataStore.GetCharacterAccessory(accessory.uid) == null
               let row = RowOf(accessory)
               orderby row?.EGrade, row?.Id
               select accessory,
        ];
        // Depends on all owned accessories, not on the listed ones: if every accessory is worn,
        // the list is empty but the message stays hidden.
        emptyObj.IsActive = owned.Count == 0;
        ShowCount(owned.Count, dataStore.GetAccount().accessoryInventoryCount);
        ShowMaterialIcons();
        scroller.SetData(inventoryAccNoEquip, dataStore);
    }

    protected override void MarkList() => scroller.RefreshCurrentSlots();

    protected override bool ShowInfo(ulong uid)
    {
        // After a sale the uid may no longer be owned. The base class then hides the details,
        // because the result is false.
        if (dataStore.GetInventoryAccessory(uid) is not { } accessory || RowOf(accessory) is not { } row) return false;
        selectIcon.Sprite = CodeHelper.GetSprite(row.AtlasName, row.IconName);
        selectBgImg.Sprite = CodeHelper.GetSprite(row.AtlasName, row.EGrade.GetBgIconName());
        selectNameText.Text = GetText(row.NameTextKey);
        selectStatText.Text = UIHelper.GetAccessoryValueText(accessory, row);
        selectOptionText.Text = UIHelper.GetAccessoryOptionDescText(dataStore, uid, OptionColor);
        return true;
    }

    /// <summary>
    /// An accessory that is no longer owned or has no data row yields the default value instead of
    /// an error.
    /// </summary>
    protected override GearScrap ScrapOf(ulong uid) =>
        dataStore.GetInventoryAccessory(uid) is { } piece && RowOf(piece) is { } row ? GearScrap.Of(row) : default;

    protected override ItemType MaterialOf(bool isLegend) => GearScrap.OfAccessories(isLegend);

    /// <summary>
    /// Selects by uid, so accessories in rows that aren't on screen are included. If one of three
    /// accessories of a grade was clicked before, checking the box still leaves three uids, as each
    /// is removed before it is added.
    /// </summary>
    private void ToggleAllGrade(AccessoryGrade grade, bool isOn) =>
        PickAll(inventoryAccNoEquip.Where(accessory => RowOf(accessory)?.EGrade == grade).Select(accessory => accessory.uid), isOn);

    private ClientAccessoryData? RowOf(ServerInventoryAccessory accessory) => dataStore.GetAccessoryData(accessory.did);
}
