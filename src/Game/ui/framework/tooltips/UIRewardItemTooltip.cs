/*
 * Fills a tooltip with the icon, name and description of one reward and places it at the tapped
 * icon. SetVariable is the entry point and chooses between ShowUnknownRune and ShowReward, which
 * both draw the icon through Show and set both texts. The note about first rewards and the
 * placement come afterwards, since they build on that content.
 */
using System.Numerics;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the description of a reward next to the icon that was tapped.</summary>
public sealed class UIRewardItemTooltip : UICommonWindowBase
{
    private const float SlotSize = 100;

    /// <summary>
    /// This class never assigns its nodes, images and labels, so they must be set before
    /// SetVariable runs.
    /// </summary>
    public RectNode pivot = null!;
    public RectNode frameRect = null!;
    public TooltipAnchorType anchorType = TooltipAnchorType.BottomLeft;
    public Image iconImage = null!;

    /// <summary>The background that shows an accessory's grade.</summary>
    public Image bgImage = null!;

    /// <summary>The portrait of the hero, if the reward is a hero card.</summary>
    public Image characterIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;

    /// <param name="position">The world position of the icon.</param>
    public void SetVariable(Vector3 position, RewardItemTooltipInfo tooltipInfo)
    {
        // A rune with id 0 has no table row to look up, so its icon and name come from the grade
        // alone.
        if (tooltipInfo is { rewardType: RewardType.ExclusiveWeaponRune, rewardId: 0, runeGrade: var grade }) ShowUnknownRune(grade);
        else ShowReward(tooltipInfo);
        // Has to follow the branches above, because both overwrite the description that this line
        // extends.
        if (tooltipInfo.isFirstReward) descText.Text = $"{GetText("DropFirstClearOnly")}\n{descText.Text}";
        CodeHelper.PlaceTooltip(pivot, frameRect, position, uiCamera, anchorType, SlotSize);
    }

    private void ShowUnknownRune(RuneGrade grade)
    {
        Show(new() { atlasName = "UI_Rune", iconName = grade.GetDropIconName() });
        (nameText.Text, descText.Text) = (grade.GetDropTextName(), GetText("Rune_Desc"));
    }

    private void ShowReward(RewardItemTooltipInfo info)
    {
        var icon = UIHelper.GetIconInfoReward(info.rewardType, info.rewardId, commonDataStore);
        Show(icon);
        nameText.Text = GetText(GetNameKey(info, icon.nameKey));
        descText.Text = GetDesc(info);
    }

    /// <summary>
    /// Switches both optional images on or off at every call, so that nothing remains from the
    /// reward shown before. Only an empty name hides an image; null would count as a name.
    /// </summary>
    private void Show(IconInfo icon)
    {
        iconImage.Sprite = CodeHelper.GetSprite(icon.atlasName, icon.iconName);
        bgImage.Object.IsActive = icon.bgName != "";
        if (bgImage.Object.IsActive) bgImage.Sprite = CodeHelper.GetSprite("UI_Accessory", icon.bgName);
        characterIcon.Object.IsActive = icon.characterThumbnail != "";
        if (characterIcon.Object.IsActive) characterIcon.Sprite = CodeHelper.GetSprite("UI_Thumbnail", icon.characterThumbnail);
    }

    /// <summary>
    /// Prefers the name in the rune's or accessory's own row. If that row is missing, the icon's
    /// key is used, and if that is empty, the general name of the reward type.
    /// </summary>
    private string GetNameKey(RewardItemTooltipInfo info, string nameOfIcon) => info.rewardType switch
    {
        RewardType.ExclusiveWeaponRune when commonDataStore.GetExclusiveWeaponRuneData(info.rewardId) is { } rune => rune.NameTextKey,
        RewardType.Accessory when commonDataStore.GetAccessoryData(info.rewardId) is { } accessory => accessory.NameTextKey,
        _ when nameOfIcon != "" => nameOfIcon,
        var type => type.GetNameKey(),
    };

    /// <summary>
    /// Returns the description of a reward. Runes and accessories that the player already owns are described by their stat bonuses.
    /// </summary>
    private string GetDesc(RewardItemTooltipInfo info) => info.rewardType switch
    {
        RewardType.Item when commonDataStore.GetItemData(info.rewardId) is { } item => GetText(item.DescKey),
        RewardType.ExclusiveWeaponRune when commonDataStore.GetExclusiveWeaponRuneData(info.rewardId) is { } row
            && commonDataStore.GetInventoryRune(info.uid) is { } own => UIHelper.GetRuneValueText(own, row),
        RewardType.Accessory when commonDataStore.GetAccessoryData(info.rewardId) is { } row
            && commonDataStore.GetInventoryAccessory(info.uid) is { } own => GetValues(own, row),
        var type => GetText(type.GetDescKey()),
    };

    /// <summary>
    /// The stat text comes first and the option text, found by the accessory's uid, on the next
    /// line.
    /// </summary>
    private string GetValues(ServerInventoryAccessory own, ClientAccessoryData row) =>
        UIHelper.GetAccessoryValueText(own, row) + "\n" + UIHelper.GetAccessoryOptionDescText(commonDataStore, own.uid, "<#FFFFFF>");
}
