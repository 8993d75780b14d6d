/*
 * Lists the player's accessories of the selected kind and grade, and shows the details of the
 * selected one. RefreshInventory fills the list, and RefreshSelectInfo fills the details and sets
 * the buttons. Both depend on the selected uid or kind, which the socket handling of this class
 * also changes. A click in the list changes only the uid, so it redraws the details and not the
 * list.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIAccessoryWindow
{
    private const string OptionColor = "<#FFFFFF>";

    public DropdownEx dropDownGrade = null!;
    public Label countText = null!;
    public UIInventoryAccessoryScroller scroller = null!;

    /// <summary>The message that is shown if no accessory matches the selection.</summary>
    public SceneObject emptyObj = null!;
    public SceneObject selectInfo = null!;
    public Image selectBgImg = null!;
    public Image selectIcon = null!;
    public Label selectNameText = null!;
    public Label selectStatText = null!;
    public Label selectOptionText = null!;
    public Button equipBtn = null!;
    public Button releaseBtn = null!;

    /// <summary>The uid of the selected accessory, or 0 if there is none.</summary>
    private ulong selectedInventoryAccessoryUid;

    public void OnClick_Equip() =>
        eventHandler.OnClick_EquipAccessory(selectedCharacterId, selectedAccessoryType, selectedInventoryAccessoryUid);

    public void OnClick_Release() => eventHandler.OnClick_ReleaseAccessory(selectedCharacterId, selectedInventoryAccessoryUid);

    public void OnClick_Sell() => eventHandler.OnClick_OpenSellAccessoryWindowBtn();

    private void OnValueChanged_Accessory(ulong uid, bool isOn)
    {
        // When the selection moves, the entry that is switched off must not replace the uid of the
        // new one.
        if (!isOn) return;
        selectedInventoryAccessoryUid = uid;
        RefreshSelectInfo();
    }

    private void RefreshInventory()
    {
        // The filter must have its options before the chosen one is read and cast in the next
        // step.
        if (dropDownGrade.Options.Count == 0) CreateFilter();
        var grade = ((OptionDataAccessoryGrade)dropDownGrade.Chosen!).grade;
        var owned = dataStore.GetInventoryAccessories();
        // An accessory without a table row drops out, because its missing kind never equals the
        // selected one. The grade None lets all grades through. False sorts before true, so
        // accessories that a hero wears come first, followed by the others, each group from the
        // highest grade down and then by table id.
        List<ServerInventoryAccessory> shown =
        [
            .. from accessory in owned
               let row = RowOf(accessory)
               where row?.EAccessoryType == selectedAccessoryType && (grade == AccessoryGrade.None || row.EGrade == grade)
               orderby dataStore.GetCharacterAccessory(accessory.uid) == null, row.EGrade descending, row.Id
               select accessory,
        ];
        emptyObj.IsActive = shown.Count == 0;
        // The count covers all owned accessories, whatever the filter: with 40 owned and 3 shown,
        // the text gets 40 and the inventory's capacity.
        countText.Text = string.Format(GetText("HavingCountPrefix"), owned.Count, dataStore.GetAccount().accessoryInventoryCount);
        scroller.SetData(shown, dataStore);
    }

    /// <summary>
    /// Each grade in the enum becomes an option, and None becomes the option "All".
    /// </summary>
    private void CreateFilter() => dropDownGrade.Options =
    [
        .. from grade in Enum.GetValues<AccessoryGrade>()
           select new OptionDataAccessoryGrade(GetText(grade == AccessoryGrade.None ? "All" : grade.ToString()), grade),
    ];

    private void RefreshSelectInfo()
    {
        var accessory = dataStore.GetInventoryAccessory(selectedInventoryAccessoryUid);
        selectInfo.IsActive = accessory != null;
        equipBtn.SetEnable(accessory != null);
        // Release needs a piece that a hero wears, while equip only needs one that the player
        // owns.
        releaseBtn.SetEnable(dataStore.GetCharacterAccessory(selectedInventoryAccessoryUid) != null);
        // The panel and the buttons are already set at this point, so they are also right when
        // nothing is selected.
        if (accessory == null || RowOf(accessory) is not { } row) return;
        selectIcon.Sprite = CodeHelper.GetSprite(row.AtlasName, row.IconName);
        selectBgImg.Sprite = CodeHelper.GetSprite("UI_Accessory", row.EGrade.GetBgIconName());
        selectNameText.Text = GetText(row.NameTextKey);
        selectStatText.Text = UIHelper.GetAccessoryValueText(accessory, row);
        selectOptionText.Text = UIHelper.GetAccessoryOptionDescText(dataStore, accessory.uid, OptionColor);
    }

    /// <summary>
    /// The did leads to the table row that describes the accessory, while the uid identifies the
    /// owned piece.
    /// </summary>
    private ClientAccessoryData? RowOf(ServerInventoryAccessory accessory) => dataStore.GetAccessoryData(accessory.did);
}
