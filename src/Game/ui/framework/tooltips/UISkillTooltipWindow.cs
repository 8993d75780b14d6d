/*
 * Fills a tooltip with the name, icon and description of the skill in skillId, which must be set
 * before Refresh. SetTooltipPosition places the window independently of its content.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the description of a skill next to the icon that was tapped.</summary>
public sealed class UISkillTooltipWindow : UICommonWindowBase
{
    private const float SlotSize = 100;

    public Image skillIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public RectNode tooltipPivot = null!;
    public RectNode frame = null!;
    public TooltipAnchorType anchorType = TooltipAnchorType.BottomLeft;

    [SetByCode]
    public int skillId;

    public override void SetTooltipPosition(Vector3 position) =>
        CodeHelper.PlaceTooltip(tooltipPivot, frame, position, uiCamera, anchorType, SlotSize);

    public override void Refresh()
    {
        base.Refresh();
        // For an unknown id, the window keeps its previous content.
        if (commonDataStore.GetSkillData(skillId) is not { } skill) return;
        nameText.Text = GetText(skill.NameKey);
        // The window knows only the skill, so it passes null for the hero.
        descText.Text = UIHelper.AutoSetValuesSkillDesc(null, GetText(skill.DescKey), skill, commonDataStore);
        skillIcon.Sprite = CodeHelper.GetSprite("UI_SkillIcon", skill.IconName);
    }
}
