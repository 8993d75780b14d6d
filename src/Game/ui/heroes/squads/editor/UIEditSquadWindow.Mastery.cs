/*
 * Fills the mastery tab. The category tabs and one shared set of cells are created once, and
 * UpdateMastery then refills the cells for the category that is clicked or was shown last. Points,
 * levels and locks are read for the page's selected preset, so UpdateMastery must run again after
 * another preset is selected.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed partial class UIEditSquadWindow
{
    public ToggleGroup masteryTabGrid = null!;
    public SceneObject masterySlotParent = null!;
    public Label masteryPointText = null!;
    public Button resetAll = null!;

    /// <summary>The lines that connect the masteries.</summary>
    public SceneObject masteryLines = null!;

    // The distances between the centres of neighbouring masteries, in canvas units.
    public float masteryRowSpace = 200;
    public float masteryColumnSpace = 200;

    [SetByCode]
    public List<UIMasteryTab> masteryTabSlots = [];

    [SetByCode]
    public List<UIMasterySlot> masterySlots = [];

    private MasteryCategory lastCategoryTab = MasteryCategory.Attack;

    /// <summary>
    /// None is left out because InitMastery takes it to mean all categories, so it has no tab of
    /// its own.
    /// </summary>
    private static IEnumerable<MasteryCategory> Categories => Enum.GetValues<MasteryCategory>().Where(category => category != MasteryCategory.None);

    /// <summary>Resets the mastery points of all categories.</summary>
    public void OnClick_InitMastery() => InitMastery(MasteryCategory.None);

    private void InitMastery(MasteryCategory category) => eventHandler.OnClick_InitMastery(Page.selectedPresetId, category);

    /// <summary>
    /// An empty string allows the reset. The lock is checked first, so a confirmed squad gives that
    /// reason even if no points are used.
    /// </summary>
    private string RefusalOfReset(int points) => IsLocked(Page.selectedPresetId) ? "SquadIsConfirmed" : points > 0 ? "" : "NoMasteryPointUsed";

    private void CreateMasteryTabs()
    {
        foreach (var category in Categories)
        {
            if (UIHelper.CreateSlot(nameof(UIMasteryTab), masteryTabSlots, masteryTabGrid.Object) is not { } tab) continue;
            tab.category = category;
            tab.nameText.Text = TextManagerExtension.GetText(category.ToString());
            tab.icon.Sprite = CodeHelper.GetSprite("UI_Common", $"common_icon_mastery_{category.ToString().ToLowerInvariant()}");
            tab.toggle.Group = masteryTabGrid;
            tab.toggle.SetSilently(category == lastCategoryTab);
            (tab.onClick, tab.onClickInitBtn) = (UpdateMastery, InitMastery);
        }
    }

    private void CreateMasterySlots()
    {
        // All categories share these cells, so the largest one sets their number: categories with
        // 8, 12 and 10 masteries need 12 cells.
        var most = Categories.Max(category => dataStore.GetMasteryData(category).Count);
        UIHelper.CreateSlot(nameof(UIMasterySlot), masterySlots, masterySlotParent, 1, most);
        // The preset is read at the time of the click, so these handlers stay valid when the
        // player selects another preset.
        foreach (var slot in masterySlots) slot.onClick = id => eventHandler.OnClick_CategorySlot(Page.selectedPresetId, id);
    }

    private void UpdateMastery(MasteryCategory category)
    {
        lastCategoryTab = category;
        var presetId = Page.selectedPresetId;
        UIHelper.ShowSlots(masterySlots, dataStore.GetMasteryData(category), (slot, row) =>
        {
            slot.id = row.Id;
            slot.icon.Sprite = CodeHelper.GetSprite("UI_Mastery", row.ResourceIcon);
            slot.icon.SetGrayScale(!dataStore.CheckPreconditionMastery(presetId, row.Id));
            slot.nameText.Text = TextManagerExtension.GetText(row.NameKey);
            slot.levelText.Text = $"{dataStore.GetServerMasteryLevel(presetId, row.Id)} / {row.MaxLevel}";
            // Row moves a cell to the right and Column moves it down, with column 1 at height 0.
            // With a spacing of 200, row 2 and column 3 give x = 400 and y = -400.
            slot.Object.LocalPosition = new(masteryRowSpace * row.Row, -masteryColumnSpace * (row.Column - 1), 0);
        });
        masteryPointText.Text = TextManagerExtension.GetLabelled("MasteryPoint",
            $"{dataStore.GetUsedMasteryPoint(presetId)} / {dataStore.GetMasteryMaxPoint()}");
        // This button depends on the points used in the whole preset, whereas each tab's button
        // below depends only on its own category.
        SetRefusal(resetAll, RefusalOfReset(dataStore.GetUsedMasteryPoint(presetId)));
        foreach (var tab in masteryTabSlots)
            SetRefusal(tab.initBtn, RefusalOfReset(dataStore.GetUsedMasteryPoint(presetId, tab.category, isOther: false)));
        masteryLines.IsActive = category != MasteryCategory.Utility;
    }
}
