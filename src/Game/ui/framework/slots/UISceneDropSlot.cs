using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a reward, for example one that a stage can give or that the player has just received.</summary>
public sealed partial class UISceneDropSlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;

    /// <summary>The portrait of the hero, if the reward is a hero card.</summary>
    public Image characterIcon = null!;

    /// <summary>The name below the slot, shown where there is room for it.</summary>
    public Label nameText = null!;

    /// <summary>The content of the slot. Windows that reveal rewards one by one hide it at first.</summary>
    public SceneObject inner = null!;
    public SceneObject isFirstRewardObj = null!;
    public SceneObject isEventRewardObj = null!;
    public SceneObject rewardedObj = null!;
    public string effectName = "";

    /// <summary>Raised when the slot is tapped. Arguments: the slot's world position, and its reward.</summary>
    [SetByCode]
    public Action<Vector3, RewardItemTooltipInfo>? onClickSlot;

    private RewardItemTooltipInfo tooltipInfo = new();
    private VisualEffect? visualEffect;

    protected override void OnCreate()
    {
        visualEffect = VisualEffectFactory.Instance.CreateEffect(effectName, Object, isPlay: false, isUIEffect: true);
        characterIcon.Object.IsActive = isFirstRewardObj.IsActive = isEventRewardObj.IsActive = rewardedObj.IsActive = false;
    }

    /// <summary>Sets the reward that the tooltip describes, and shows the portrait if it is a hero card. The caller sets everything else.</summary>
    public void SetReward(UIRewardInfo info)
    {
        characterIcon.Object.IsActive = info.rewardType == RewardType.CharacterCard;
        if (characterIcon.Object.IsActive) characterIcon.Sprite = CodeHelper.GetSprite("UI_Thumbnail", info.characterThumbnail);
        tooltipInfo = new() { rewardType = info.rewardType, rewardId = info.itemDid != 0 ? info.itemDid : info.rewardId, uid = info.uid };
    }

    public void PlayEffect() => visualEffect?.Play();

    public void OnClick_Slot() => onClickSlot?.Invoke(Object.Position, tooltipInfo);
}
