/*
 * Creates the category tabs and keeps track of the chosen one. Switching on a tab's toggle leads
 * to OnValueChangeCategoryTab, which stores the category and draws its page. OpenReserved jumps to
 * a category that was requested from outside and needs the tabs to exist.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIShopWindow
{
    public SceneObject categoryGrid = null!;
    public ToggleGroup categoryToggleGroup = null!;
    public Scroll categoryScroll = null!;

    /// <summary>The category that the shop selects at the next refresh, or None to keep the current one.</summary>
    [SetByCode]
    public ShopDisplayCategory reserveShopDisplayCategory;

    private readonly List<UIShopWindowTab> categoryTabs = [];
    private ShopDisplayCategory shopCategory = ShopDisplayCategory.Gem;

    /// <summary>
    /// Does nothing if the category has no tab.
    /// </summary>
    public void ChangeTab(ShopDisplayCategory category) => categoryTabs.Find(tab => tab.shopCategory == category)?.toggle.IsOn = true;

    private void OnValueChangeCategoryTab(ShopDisplayCategory category, bool isOn)
    {
        // Ignores the tab that is switched off, so a change draws and logs only the new category.
        if (!isOn) return;
        shopCategory = category;
        ShowPage();
        AnalyticsManager.Instance.LogShopCategory(category);
    }

    private void CreateTabs()
    {
        foreach (var category in Enum.GetValues<ShopDisplayCategory>())
        {
            if (!category.IsShowTab() || UIHelper.CreateSlot(nameof(UIShopWindowTab), categoryTabs, categoryGrid) is not { } tab) continue;
            var isRecommendation = category == ShopDisplayCategory.Recommendation;
            (tab.shopCategory, tab.onValueChanged) = (category, OnValueChangeCategoryTab);
            tab.nameText.Text = GetText(isRecommendation ? "ShopTabRecommendation" : category.ToString());
            tab.recommendationImage.IsActive = isRecommendation;
            tab.toggle.Group = categoryToggleGroup;
        }

        // If a category is reserved, the choice is left to OpenReserved.
        if (reserveShopDisplayCategory == ShopDisplayCategory.None) ChangeTab(ShopDisplayCategory.Recommendation);
    }

    private void OpenReserved()
    {
        if (reserveShopDisplayCategory == ShopDisplayCategory.None) return;
        ChangeTab(reserveShopDisplayCategory);
        // Cleared after use, so that later refreshes keep the tab that the player has chosen.
        reserveShopDisplayCategory = ShopDisplayCategory.None;
        // Looks for the current category and not the reserved one, so the list scrolls to the
        // selected tab even if the reserved category has none.
        var place = categoryTabs.FindIndex(tab => tab.shopCategory == shopCategory);
        categoryScroll.Position = new Vector2(CodeHelper.GetScrollPosition(categoryTabs.Count, 1, place));
    }
}
