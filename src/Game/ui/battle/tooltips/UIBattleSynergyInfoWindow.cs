/*
 * Describes the synergy in synergyType, with battleSynergies telling how far it has been reached.
 * Both must be set before Refresh. Refresh picks the tier row for the icon and name, appends the
 * lines from Bonuses to the description, and lists the members through ShowHeroes. Placement is
 * separate, in SetTooltipPosition.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The tooltip of a synergy. It lists the bonuses, and the heroes who belong to the synergy.</summary>
public sealed partial class UIBattleSynergyInfoWindow : UICommonWindowBase
{
    private const float SlotSize = 40;

    public Image synergyIcon = null!;
    public RectNode frame = null!;
    public RectNode tooltipPivot = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public SceneObject characterGrid = null!;
    public TooltipAnchorType anchorType = TooltipAnchorType.BottomLeft;

    [SetByCode]
    public SynergyType synergyType;

    [SetByCode]
    public List<BattleSynergy> battleSynergies = [];

    private readonly List<UIBattleSynergyInfoCharacter> characterSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        // A synergy that isn't in the list gets a fresh entry, so the code below can read it
        // without null checks.
        var synergy = battleSynergies.Find(one => one.type == synergyType) ?? new BattleSynergy { type = synergyType };
        var tiers = commonDataStore.GetBattleSynergyData().FindAll(row => row.GetSynergyType() == synergyType);
        if (tiers.Count == 0) return;
        // The row whose NeedCount equals ActivatedCount supplies the icon and name. If no row
        // matches, the first one does, which exists because of the return above.
        var header = tiers.Find(tier => tier.NeedCount == synergy.ActivatedCount) ?? tiers[0];
        synergyIcon.Sprite = CodeHelper.GetSprite("UI_Synergy", header.ResourceIcon);
        // Grey until the lowest tier is reached: with tiers at 2 and 4, a count of 1 is grey and a
        // count of 2 is in colour.
        synergyIcon.SetGrayScale(synergy.Count < tiers.Min(static tier => tier.NeedCount));
        nameText.Text = GetText(header.NameKey);
        // Each bonus line starts with its own line break, so the lines are joined without a
        // separator.
        descText.Text = GetText("Synergy_Desc_" + synergyType) + string.Concat(Bonuses(tiers, synergy.Count));
        ShowHeroes(synergy);
    }

    public override void SetTooltipPosition(Vector3 position) =>
        CodeHelper.PlaceTooltip(tooltipPivot, frame, position, uiCamera, anchorType, SlotSize);

    /// <summary>Returns a line for each tier: the number of heroes needed, and the bonus. Tiers not reached yet are grey.</summary>
    private IEnumerable<string> Bonuses(List<ClientBattleSynergy> tiers, int count)
    {
        // Comparing this number with the index works only if the tiers are in ascending order of
        // NeedCount. With tiers at 2, 4 and 6 and a count of 4, reached is 2, so indices 0 and 1
        // are normal and index 2 is grey.
        var reached = tiers.Count(tier => count >= tier.NeedCount);
        return tiers.Select((tier, index) =>
        {
            var bonus = UIHelper.AutoSetValuesSynergyDesc(GetText(tier.DescTextKey), tier, commonDataStore);
            var line = "\n" + string.Format(GetText("LabelWithValue"), tier.NeedCount, bonus);
            return index < reached ? line : $"<#797979>{line}</color>";
        });
    }

    private void ShowHeroes(BattleSynergy synergy)
    {
        // Searches all characters, not just the squad. The activated mark below singles out those
        // who count toward the synergy now.
        var heroes = commonDataStore.GetCharacterDataAll().FindAll(hero => hero.SynergyList.Contains(synergyType));
        UIHelper.CreateSlot(nameof(UIBattleSynergyInfoCharacter), characterSlots, characterGrid, 1, heroes.Count);
        UIHelper.ShowSlots(characterSlots, heroes, (slot, hero) =>
        {
            slot.icon.Sprite = CodeHelper.GetSprite("UI_Thumbnail", hero.Thumbnail);
            slot.nameText.Text = GetText(hero.NameKey);
            slot.activated.Enabled = synergy.CharacterIds.Contains(hero.Id);
        });
    }
}
