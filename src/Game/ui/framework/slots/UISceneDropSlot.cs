using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Something that a stage or dungeon can give.</summary>
public sealed partial class UISceneDropSlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;

    /// <summary>The hero whose card it is.</summary>
    public Image characterIcon = null!;

    /// <summary>Below the slot, where there is room for it.</summary>
    public Label nameText = null!;

    /// <summary>Hidden until the reward is revealed.</summary>
    public SceneObject inner = null!;
    public SceneObject isFirstRewardObj = null!;
    public SceneObject isEventRewardObj = null!;
    public SceneObject rewardedObj = null!;
    public string effectName = "";

    /// <summary>Takes the slot's place in the world.</summary>
    [SetByCode]
    public Action<Vector3, RewardItemTooltipInfo>? onClickSlot;

    private RewardItemTooltipInfo tooltipInfo = new();
    private VisualEffect? visualEffect;

    protected override void OnCreate()
    {
        visualEffect = VisualEffectFactory.Instance.CreateEffect(effectName, Object, isPlay: false, isUIEffect: true);
        characterIcon.Object.IsActive = isFirstRewardObj.IsActive = isEventRewardObj.IsActive = rewardedObj.IsActive = false;
    }

    /// <summary>Only what the tooltip tells, and the hero on a card.</summary>
    public void SetReward(UIRewardInfo info)
    {
        characterIcon.Object.IsActive = info.rewardType == RewardType.CharacterCard;
        if (characterIcon.Object.IsActive) characterIcon.Sprite = CodeHelper.GetSprite("UI_Thumbnail", info.characterThumbnail);
        tooltipInfo = new() { rewardType = info.rewardType, rewardId = info.itemDid != 0 ? info.itemDid : info.rewardId, uid = info.uid };
    }

    public void PlayEffect() => visualEffect?.Play();

    public void OnClick_Slot() => onClickSlot?.Invoke(Object.Position, tooltipInfo);
}
