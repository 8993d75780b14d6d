/*
 * Counts how many heroes share each synergy and draws the result twice: a paged strip for the
 * visible heroes and a panel for the whole squad. RefreshSynergySlots does the drawing from
 * formationCharacterSlots and allCharacterIds, so RefreshMembers must have filled them first.
 * Turning the synergy page only changes currentSynergyPage and then counts and draws everything
 * again.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows the synergies of the heroes on the page, four at a time, and a panel with the synergies of the whole squad.</summary>
public sealed partial class UIEditSquadPage
{
    private const int MAX_SYNERGY_SHOW_COUNT = 4;

    public SceneObject synergyGrid = null!;
    public Button synergyPageBtn = null!;
    public Label synergyPageCountText = null!;
    public Button allSynergyBtn = null!;
    public SceneObject allSynergyObject = null!;
    public SceneObject allSynergyGrid = null!;

    [SetByCode]
    public List<UIBattleSynergySlot> synergySlots = [];

    [SetByCode]
    public List<UIBattleSynergySlot> allSynergySlots = [];

    private List<BattleSynergy> battleSynergies = [];
    private int currentSynergyPage = 1;
    private int maxSynergyPage = 1;

    public void OnClick_SynergyPage()
    {
        // Wraps around after the last page: with 3 pages, 1 becomes 2, 2 becomes 3, and 3 % 3 + 1
        // gives 1. maxSynergyPage is at least 1, so the remainder never divides by zero.
        currentSynergyPage = currentSynergyPage % maxSynergyPage + 1;
        RefreshSynergySlots();
    }

    public void OnClick_AllSynergies() => allSynergyObject.IsActive = !allSynergyObject.IsActive;

    private void RefreshSynergySlots()
    {
        var heroes = formationCharacterSlots.ConvertAll(slot => slot.characterId).FindAll(Fights);
        battleSynergies = CountSynergies(heroes);
        // Rounds up, so that a partly filled page counts: 5 synergies give (5 + 3) / 4 = 2 pages.
        // No synergies still give one page.
        maxSynergyPage = Math.Max(1, (battleSynergies.Count + MAX_SYNERGY_SHOW_COUNT - 1) / MAX_SYNERGY_SHOW_COUNT);
        // A change of heroes can leave fewer pages than before. Without this limit, the strip
        // could stay on a page that no longer exists and show nothing.
        currentSynergyPage = Math.Min(currentSynergyPage, maxSynergyPage);
        var shown = battleSynergies.Skip((currentSynergyPage - 1) * MAX_SYNERGY_SHOW_COUNT).Take(MAX_SYNERGY_SHOW_COUNT).ToList();
        ShowSynergies(shown, synergySlots, synergyGrid, 0.7f);
        var all = CountSynergies([.. heroes, .. allCharacterIds.FindAll(Fights)]);
        ShowSynergies(all, allSynergySlots, allSynergyGrid, 1);
        allSynergyBtn.SetRefusal(eventHandler, all.Count > 0 ? "" : "SquadIsEmpty");
        // Closes the panel when no synergies remain, but never opens it, because a refresh must
        // not undo the player's choice.
        allSynergyObject.IsActive &= all.Count > 0;

        // The button shows how many synergies the next page has. The last page is followed by the first one.
        var before = currentSynergyPage == maxSynergyPage ? 0 : currentSynergyPage * MAX_SYNERGY_SHOW_COUNT;
        synergyPageBtn.Object.IsActive = maxSynergyPage > 1;
        // With 6 synergies, page 1 shows +2 (6 - 4), and page 2 shows +4 for the return to page 1.
        synergyPageCountText.Text = $"+{Math.Min(battleSynergies.Count - before, MAX_SYNERGY_SHOW_COUNT)}";
    }

    /// <summary>Whether the hero counts towards synergies. In a saved formation, only heroes on the board count.</summary>
    private bool Fights(int characterId) =>
        !IsSavedFormation || dataStore.IsOnSavedBoard(UIHelper.SavedModeOf(pvpType, battleMode), characterId, IsOtherInfo);

    private void ShowSynergies(List<BattleSynergy> synergies, List<UIBattleSynergySlot> slots, SceneObject grid, float scale)
    {
        UIHelper.CreateSlot(nameof(UIBattleSynergySlot), slots, grid, scale, synergies.Count);
        UIHelper.ShowSlots(slots, synergies, (slot, synergy) =>
        {
            slot.SetSynergy(synergy, dataStore.GetBattleSynergyData().FindAll(row => row.GetSynergyType() == synergy.type));
            slot.onClickIcon ??= OnClick_Synergy;
        });
    }

    /// <summary>Returns the synergies of the heroes. Synergies with the most heroes come first.</summary>
    private List<BattleSynergy> CountSynergies(List<int> characterIds)
    {
        Dictionary<SynergyType, BattleSynergy> found = [];
        foreach (var characterId in characterIds)
        {
            // An id without character data, such as an empty slot, adds no synergies.
            foreach (var type in dataStore.GetCharacterData(characterId)?.SynergyList ?? [])
            {
                if (!found.TryGetValue(type, out var synergy))
                    found[type] = synergy = new() { type = type, teamType = TeamType.Blue, imageName = IconOf(type) };
                synergy.IncreaseCount(characterId);
            }
        }

        // Equal counts are ordered by type, so the order doesn't depend on which hero was counted
        // first.
        return [.. found.Values.OrderByDescending(synergy => synergy.Count).ThenByDescending(synergy => synergy.type)];
    }

    private string IconOf(SynergyType type) => dataStore.GetBattleSynergyData().Find(row => row.GetSynergyType() == type)?.ResourceIcon ?? "";

    private void OnClick_Synergy(SynergyType type, Vector3 position) => eventHandler.OnClick_SynergyIcon(type, position, battleSynergies);
}
