using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Tells what a reward is, beside the icon that was tapped.</summary>
public sealed class UIRewardItemTooltip : UICommonWindowBase
{
    private const float SlotSize = 100;

    public SceneObject pivot = null!;
    public RectNode frameRect = null!;
    public TooltipAnchorType anchorType = TooltipAnchorType.BottomLeft;
    public Image iconImage = null!;

    /// <summary>The frame of an accessory's grade.</summary>
    public Image bgImage = null!;
    public Label nameText = null!;
    public Label descText = null!;

    /// <param name="position">Of the icon, in the world.</param>
    public void SetVariable(Vector3 position, RewardItemTooltipInfo tooltipInfo)
    {
        pivot.Position = position;
        if (uiCamera != null) CodeHelper.SetTooltipAnchorType(frameRect, uiCamera, anchorType, SlotSize, isAutoChangeAnchorType: true);
        bgImage.Object.IsActive = false;
        switch (tooltipInfo)
        {
            case { rewardType: RewardType.Accessory }: ShowAccessory(tooltipInfo); break;
            case { rewardType: RewardType.ExclusiveWeaponRune, rewardId: 0, runeGrade: var grade }:
                Show("UI_Rune", grade.GetDropIconName(), grade.GetDropTextName(), GetText("Rune_Desc"));
                break;
            case { rewardType: RewardType.ExclusiveWeaponRune }: ShowRune(tooltipInfo); break;
            case { rewardType: RewardType.Item } when commonDataStore.GetItemData(tooltipInfo.rewardId) is { } item:
                Show("UI_Common", item.IconName, GetText(item.NameKey), GetText(item.DescKey));
                break;
            case { rewardType: var type }:
                Show("UI_Common", type.GetIconName(), GetText(type.GetNameKey()), GetText(type.GetDescKey()));
                break;
        }
    }

    /// <summary>One that the player has given away leaves the last text.</summary>
    private void ShowAccessory(RewardItemTooltipInfo info)
    {
        if (commonDataStore.GetAccessoryData(info.rewardId) is not { } row || commonDataStore.GetInventoryAccessory(info.uid) is not { } own) return;
        Show(row.AtlasName, row.IconName, GetText(row.NameTextKey), UIHelper.GetAccessoryValueText(own, row) + "\n"
            + UIHelper.GetAccessoryOptionDescText(commonDataStore, info.uid, "<#FFFFFF>"));
        bgImage.Object.IsActive = true;
        bgImage.Sprite = CodeHelper.GetSprite("UI_Accessory", row.EGrade.GetBgIconName());
    }

    private void ShowRune(RewardItemTooltipInfo info)
    {
        if (commonDataStore.GetExclusiveWeaponRuneData(info.rewardId) is { } row && commonDataStore.GetInventoryRune(info.uid) is { } own)
            Show("UI_Rune", row.IconName, GetText(row.NameTextKey), UIHelper.GetRuneValueText(own, row));
    }

    private void Show(string atlas, string icon, string name, string desc)
    {
        iconImage.Sprite = CodeHelper.GetSprite(atlas, icon);
        nameText.Text = name;
        descText.Text = desc;
    }
}
