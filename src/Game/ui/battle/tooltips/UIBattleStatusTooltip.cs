/*
 * Fills the tooltip for one unit and places it at the given position. SetStatusInfo is the entry
 * point: it shows the skills, which also set the frame's height, then the name, grade, spine,
 * stats, synergies and growth. The unit and the synergies aren't stored, so showing newer values
 * takes another call. The slot lists are kept between calls, so their widgets can serve the next
 * unit.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The tooltip with a unit's level, stats, skills and synergies, as they were when the player clicked the unit.</summary>
public sealed partial class UIBattleStatusTooltip : UIBattleWindowBase
{
    private const float SlotSize = 40;

    public RectNode pivot = null!;
    public RectNode frameRect = null!;
    public TooltipAnchorType anchorType = TooltipAnchorType.BottomLeft;
    public Image gradeImage = null!;
    public Label nameText = null!;
    public Label levelText = null!;
    public UISpineLoader spineLoader = null!;
    public SceneObject starGrid = null!;
    public SceneObject synergyGrid = null!;

    private readonly List<UICharacterStarSlot> starSlots = [];
    private readonly List<UIBattleSynergySlot> synergySlots = [];

    public void SetStatusInfo(BattlePlayer player, List<BattleSynergy> synergies, Vector3 position)
    {
        ShowSkills(player);
        nameText.Text = GetText(commonDataStore.GetCharacterData(player.GetCharacterId())?.NameKey);
        gradeImage.Sprite = CodeHelper.GetBattleGradeImageName(player.BattleGrade);
        spineLoader.LoadCharacterSpine(player.GetCharacterId());
        spineLoader.EnableSpine(true);
        ShowStats(player);
        ShowSynergies(player, synergies);
        ShowGrowth(player);
        // Place the tooltip last, because its position depends on the height of the frame.
        CodeHelper.PlaceTooltip(pivot, frameRect, position, uiCamera, anchorType, SlotSize);
    }

    public void OnClick_Blocker() => BackWindow();

    private void ShowSynergies(BattlePlayer player, List<BattleSynergy> synergies)
    {
        // Keeps only the synergies that this unit belongs to. FindAll returns a new list, so the
        // sort below doesn't reorder the caller's list.
        var own = synergies.FindAll(synergy => player.GetSynergies().Contains(synergy.type));
        own.Sort(static (one, other) => one.type.CompareTo(other.type));
        // The slot count is the fixed maximum and not own.Count, so the same set of slots fits
        // units with few or many synergies.
        UIHelper.CreateSlot(nameof(UIBattleSynergySlot), synergySlots, synergyGrid, 0.8f, GameFixedConfig.MAX_SYNERGY_SLOT_COUNT);
        UIHelper.ShowSlots(synergySlots, own, (slot, synergy) =>
        {
            // The slot needs all tier rows of its synergy, not just the active one, so the rows
            // are filtered by type only.
            slot.SetSynergy(synergy, commonDataStore.GetBattleSynergyData().FindAll(row => row.GetSynergyType() == synergy.type));
            slot.EnableCountMark(false);
            slot.activatedCount.IsActive = false;
        });
    }

    /// <summary>Shows the unit's level. Stars and abilities are shown only for heroes, because other units have none.</summary>
    private void ShowGrowth(BattlePlayer player)
    {
        var hero = player.GetServerCharacter();
        // Only heroes have a server character; for other units, the level comes from the data they
        // were created with.
        var level = hero?.level ?? player.CreateInfo.level;
        levelText.Text = string.Format(GetText("LevelPrefix"), level);
        levelText.Object.IsActive = level > 0; // Scarecrows have no level.
        // Must come before the return below. Otherwise the stars and abilities of a hero shown
        // earlier would stay visible for a unit that isn't a hero.
        starGrid.IsActive = gradeAbilityNormalGrid.IsActive = hero != null;
        if (hero == null) return;
        UIHelper.UpdateCharacterStarSlot(starSlots, hero.grade, starGrid, 0.5f);
        ShowGradeAbilities(hero);
    }
}
