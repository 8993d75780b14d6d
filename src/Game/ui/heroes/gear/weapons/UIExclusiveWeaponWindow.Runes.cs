/*
 * Fills two filters, by stat and by grade, and lists the runes that match both. A change in either
 * filter rebuilds the list, while a click on a rune stores its uid and updates the details and
 * buttons. CreateFilters must run before RefreshInventory, which reads the chosen entries. The
 * buttons also depend on the selected socket and on the runes shown in the sockets, so
 * RefreshEquipBtn needs the sockets to be filled first.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the player's runes, including those in other heroes' weapons, and the details of the selected rune.</summary>
public sealed partial class UIExclusiveWeaponWindow
{
    public DropdownEx dropDown = null!;
    public DropdownEx dropDownGrade = null!;
    public Label countText = null!;
    public UIInventoryRuneScroller scroller = null!;

    /// <summary>The message that is shown if no rune matches the filters.</summary>
    public SceneObject emptyObj = null!;
    public SceneObject selectInfo = null!;
    public Image selectIcon = null!;
    public Label selectNameText = null!;
    public Label selectStatText = null!;
    public Button equipBtn = null!;
    public Button releaseBtn = null!;

    /// <summary>The stat of each entry in the filter, in the same order. The first entry stands for all stats.</summary>
    private readonly List<CharacterStatusType> filterStatusTypes = [];

    /// <summary>The uid of the rune that was selected last, or 0. The player may have sold this rune since then.</summary>
    private ulong selectedInventoryRuneUid;

    protected override void OnCreate()
    {
        // Reads the field on each call, so a new selection counts without assigning the predicate
        // again.
        scroller.isSelected = uid => uid == selectedInventoryRuneUid;
        scroller.onValueChanged = OnValueChanged_Rune;
        dropDown.OnValueChanged.Add(_ => RefreshInventory());
        dropDownGrade.OnValueChanged.Add(_ => RefreshInventory());
    }

    public void OnClick_Equip() =>
        eventHandler.OnClick_ExclusiveWeaponEquipBtn(selectedCharacterId, selectedEquipPositionId, selectedInventoryRuneUid);

    public void OnClick_Release() => eventHandler.OnClick_ExclusiveWeaponReleaseBtn(selectedCharacterId, selectedInventoryRuneUid);

    public void OnClick_Sell() => eventHandler.OnClick_OpenSellRuneWindowBtn();

    private void OnValueChanged_Rune(ulong uid, bool isOn)
    {
        // Ignores deselection, so the rune selected last keeps its uid and its details stay
        // visible.
        if (!isOn) return;
        selectedInventoryRuneUid = uid;
        RefreshSelectInfo();
        RefreshEquipBtn();
    }

    private void CreateFilters()
    {
        // The options are built once. A second run would append the stats again, and the list
        // would no longer match the entries of the filter.
        if (filterStatusTypes.Count > 0) return;
        // The stats are taken from the common runes only, which avoids an entry for each grade of
        // the same stat.
        var stats = dataStore.GetExclusiveWeaponRuneData().FindAll(row => row.RuneGrade == RuneGrade.Common)
            .ConvertAll(row => row.ECharacterStatusType);
        filterStatusTypes.AddRange([CharacterStatusType.None, .. stats]);
        // The entries must keep the order of filterStatusTypes, because the index of the chosen
        // entry is used to look up the stat there.
        dropDown.Options =
        [
            new(GetText("All"), CodeHelper.GetSprite("UI_Rune", "Icon_Rune_Sorting_Unknown")),
            .. from stat in stats
            select new DropDownOption(GetText($"RuneName_{stat}"), CodeHelper.GetSprite("UI_Rune", $"Icon_Rune_Sorting_{stat}")),
        ];
        // Each entry carries its grade, so this filter needs no parallel list. None becomes the
        // entry for all grades.
        dropDownGrade.Options =
        [
            .. from grade in Enum.GetValues<RuneGrade>()
               select new OptionDataRuneGrade(GetText(grade == RuneGrade.None ? "All" : grade.ToString()), grade),
        ];
    }

    private void RefreshInventory()
    {
        var (stat, grade) = (filterStatusTypes[dropDown.Index], ((OptionDataRuneGrade)dropDownGrade.Chosen!).grade);
        // None in a filter lets every rune through. The order is highest grade first, then worn
        // runes before free ones, then by hero id and rune id. For example, runes of one grade
        // held by hero 7, nobody and hero 3 are listed as 3, 7, nobody, since false sorts before
        // true.
        List<ServerInventoryRune> runes =
        [
            .. from rune in dataStore.GetInventoryRune()
               let row = RowOf(rune)
               where stat == CharacterStatusType.None || row?.ECharacterStatusType == stat
               where grade == RuneGrade.None || row?.RuneGrade == grade
               let holder = dataStore.GetCharacterWeaponRuneByUid(rune.uid)?.characterId
               orderby row?.RuneGrade descending, holder == null, holder, row?.Id
               select rune,
        ];
        emptyObj.IsActive = runes.Count == 0;
        countText.Text = string.Format(GetText("HavingCountPrefix"), runes.Count, dataStore.GetAccount().runeInventoryCount);
        // Scrolls back to the first row, as the list may be quite different after a filter change.
        scroller.SetData(runes, dataStore);
    }

    private void RefreshSelectInfo()
    {
        var rune = dataStore.GetInventoryRune(selectedInventoryRuneUid);
        // The stored uid may belong to a rune that was sold, so the lookup decides whether there
        // are details to show.
        selectInfo.IsActive = rune != null;
        if (rune == null || RowOf(rune) is not { } row) return;
        selectIcon.Sprite = CodeHelper.GetSprite("UI_Rune", row.IconName);
        selectNameText.Text = GetText(row.NameTextKey);
        selectStatText.Text = UIHelper.GetRuneValueText(rune, row);
    }

    private void RefreshEquipBtn()
    {
        // Equipping needs both a target socket and a rune that is still owned.
        equipBtn.SetEnable(selectedEquipPositionId > 0 && dataStore.GetInventoryRune(selectedInventoryRuneUid) != null);
        releaseBtn.SetEnable(dataStore.GetCharacterWeaponRuneByUid(selectedInventoryRuneUid) != null);
        // Only the line of the selected socket can offer to take a rune out, and only if there is
        // a rune in it.
        foreach (var line in weaponEquipRuneStatSlots)
            line.takeOutBtn.Object.IsActive = line.positionId == selectedEquipPositionId && SelectedEquipRuneUid != 0;
        // A socket can have an entry with uid 0, which means it is empty, so counting the entries
        // wouldn't be enough.
        releaseAllBtn.SetEnable(dataStore.GetCharacterWeaponRune(selectedCharacterId).Exists(socket => socket.runeUid != 0));
    }

    private ClientExclusiveWeaponRune? RowOf(ServerInventoryRune rune) => dataStore.GetExclusiveWeaponRuneData(rune.runeDid);
}
