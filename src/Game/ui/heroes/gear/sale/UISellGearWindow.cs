using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The base class of windows where the player turns unused gear (runes or accessories) into materials.</summary>
public abstract class UISellGearWindow : UILobbyWindowBase
{
    public SceneObject filterGrid = null!;
    public Label countText = null!;

    /// <summary>The message that is shown if the player owns no gear of this kind.</summary>
    public SceneObject emptyObj = null!;

    /// <summary>The details of the item that was clicked last.</summary>
    public SceneObject selectInfo = null!;
    public Image selectIcon = null!;
    public Label selectNameText = null!;
    public Label selectStatText = null!;
    public Image materialIcon = null!;
    public Label materialCountText = null!;
    public Image legendMaterialIcon = null!;
    public Label legendMaterialCountText = null!;
    public Button sellBtn = null!;

    protected readonly List<ulong> selectedUids = [];
    private ulong selectedUid;

    public override void OpenWindow()
    {
        base.OpenWindow();
        ResetSelectedInfo();
    }

    /// <summary>Hides the details of the item that was clicked last, for example after a sale.</summary>
    public void ResetSelectedInfo()
    {
        selectedUid = 0;
        UpdateDisassembleMaterialCount();
        selectInfo.IsActive = false;
    }

    public override void Refresh()
    {
        base.Refresh();
        selectedUids.Clear();
        RefreshChecks();
        RefreshList();
        UpdateDisassembleMaterialCount();
        selectInfo.IsActive = ShowInfo(selectedUid);
    }

    /// <summary>Unchecks the boxes of all grades. The first call creates the boxes.</summary>
    protected abstract void RefreshChecks();

    protected abstract void RefreshList();

    protected abstract void MarkList();

    /// <summary>Shows the details of an item.</summary>
    /// <returns>False if the player doesn't own the item.</returns>
    protected abstract bool ShowInfo(ulong uid);

    protected abstract GearScrap ScrapOf(ulong uid);

    protected abstract ItemType MaterialOf(bool isLegend);

    protected void CreateChecks<TCheck, TGrade>(List<TCheck> checks, Action<TGrade, bool> onValueChanged)
        where TCheck : UITypeTab<TGrade> where TGrade : struct, Enum
    {
        foreach (var grade in Enum.GetValues<TGrade>().Skip(1))
        {
            if (UIHelper.CreateSlot(typeof(TCheck).Name, checks, filterGrid) is not { } check) continue;
            (check.tabType, check.onValueChanged) = (grade, onValueChanged);
            check.nameText.Text = GetText(grade.ToString());
        }
    }

    protected void ShowCount(int owned, int capacity) => countText.Text = $"{owned} / {capacity}";

    protected void ShowMaterialIcons()
    {
        materialIcon.Sprite = IconOf(MaterialOf(isLegend: false));
        legendMaterialIcon.Sprite = IconOf(MaterialOf(isLegend: true));
    }

    protected void OnValueChanged_Cell(ulong uid, bool isOn)
    {
        Pick(uid, isOn);
        selectedUid = uid;
        UpdateDisassembleMaterialCount();
        selectInfo.IsActive = ShowInfo(uid);
    }

    /// <summary>Selects or deselects items, including items that are scrolled out of view.</summary>
    protected void PickAll(IEnumerable<ulong> uids, bool isOn)
    {
        foreach (var uid in uids) Pick(uid, isOn);
        MarkList();
        UpdateDisassembleMaterialCount();
    }

    private void Pick(ulong uid, bool isOn)
    {
        selectedUids.Remove(uid);
        if (isOn) selectedUids.Add(uid);
    }

    private void UpdateDisassembleMaterialCount()
    {
        var scrap = selectedUids.Select(ScrapOf).ToLookup(static one => one.Material, static one => one.Count);
        materialCountText.Text = CodeHelper.GetCommaDigit(scrap[MaterialOf(isLegend: false)].Sum());
        legendMaterialCountText.Text = CodeHelper.GetCommaDigit(scrap[MaterialOf(isLegend: true)].Sum());
        sellBtn.SetEnable(selectedUids.Count > 0);
    }

    private Sprite? IconOf(ItemType type) =>
        dataStore.GetItemDataItemType(type) is { } item ? CodeHelper.GetSprite(item.IconAtlas, item.IconName) : null;
}
