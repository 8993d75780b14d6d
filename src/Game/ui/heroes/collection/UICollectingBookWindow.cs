/*
 * Switches the collection book between a hero page and a pet page. Refresh creates the tabs on
 * first use, updates the alarm mark of each tab, and then calls OnClick_MainTab with the
 * remembered category. A click on a tab ends in the same method, so both ways show one page, hide
 * the other and fill only the visible one.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The collection book, which shows all heroes and pets, with the rewards for owning them and for reaching certain grades.</summary>
public sealed partial class UICollectingBookWindow : UILobbyWindowBase
{
    private const CollectionType Type = CollectionType.Promotion;

    public SceneObject tabGrid = null!;
    public ToggleGroup tabToggleGroup = null!;
    public SceneObject characterContent = null!;
    public SceneObject petContent = null!;

    private readonly List<UICollectingBookTab> tabs = [];
    /// <summary>
    /// Remembers the open page, so that a Refresh redraws it instead of jumping back to the heroes.
    /// </summary>
    private CollectionCategory collectionCategory = CollectionCategory.Character;

    public override void Refresh()
    {
        base.Refresh();
        if (tabs.Count == 0) CreateTabs();
        foreach (var tab in tabs)
            tab.contentsAlarm.Enabled = dataStore.CheckContentsAlarm(
                tab.category == CollectionCategory.Pet ? ContentsAlarmType.CollectBookPet : ContentsAlarmType.CollectBookCharacter);
        OnClick_MainTab(collectionCategory);
    }

    public void OnClick_MainTab(CollectionCategory category)
    {
        collectionCategory = category;
        characterContent.IsActive = category == CollectionCategory.Character;
        petContent.IsActive = category == CollectionCategory.Pet;
        if (category == CollectionCategory.Pet) UpdatePets();
        else UpdateCharacters();
    }

    private void CreateTabs()
    {
        foreach (var category in Enum.GetValues<CollectionCategory>())
        {
            // The enum value 0 gets no tab, and a category whose slot can't be created is left
            // out.
            if (category == 0 || UIHelper.CreateSlot(nameof(UICollectingBookTab), tabs, tabGrid) is not { } tab) continue;
            tab.category = category;
            tab.nameText.Text = GetText(category.ToString());
            tab.toggle.Group = tabToggleGroup;
            // This must match the initial value of collectionCategory. Otherwise the highlighted
            // tab and the first page would differ.
            tab.toggle.IsOn = category == CollectionCategory.Character;
            tab.onClick = OnClick_MainTab;
        }
    }
}
