using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a reward in a list. A tap opens the reward's tooltip.</summary>
public sealed class UIRewardInfoSlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;

    /// <summary>The portrait of the hero, if the reward is a hero card.</summary>
    public Image characterIcon = null!;

    /// <summary>The background that shows an accessory's grade.</summary>
    public Image bgImg = null!;
    public Image rewardedImage = null!;

    /// <summary>The whole content of the slot. Lists that reveal one reward after another hide it at first.</summary>
    public SceneObject inner = null!;

    /// <summary>The card with the reward and its name. Shown only in the window that presents new rewards.</summary>
    public SceneObject cardObj = null!;
    public Label nameText = null!;
    public string effectName = "";

    /// <summary>The effect that plays while the reward can be claimed.</summary>
    public string rewardEffectName = "";

    private VisualEffect? visualEffect;
    private VisualEffect? rewardEffect;
    private IUICommonEventHandler? eventHandler;
    private UIRewardInfo? rewardInfo;

    protected override void OnCreate()
    {
        visualEffect = VisualEffectFactory.Instance.CreateEffect(effectName, Object, isPlay: false, isUIEffect: true);
        rewardEffect = VisualEffectFactory.Instance.CreateEffect(rewardEffectName, Object, isPlay: false, isUIEffect: true);
        if (rewardEffect != null)
        {
            // Draw the effect first, so that it shines around the reward without covering it.
            rewardEffect.Object.SiblingIndex = 0;
            rewardEffect.Stop();
        }

        characterIcon.Object.IsActive = rewardedImage.Object.IsActive = false;
    }

    public void SetSlot(UIRewardInfo info, IUICommonEventHandler? eventHandler)
    {
        (rewardInfo, this.eventHandler) = (info, eventHandler);
        Object.IsActive = true;
        countText.Text = CodeHelper.GetShortDigit(info.count);
        icon.Sprite = CodeHelper.GetSprite(info.iconAtlas, info.iconName);
        bgImg.Object.IsActive = info.rewardType == RewardType.Accessory;
        if (bgImg.Object.IsActive) bgImg.Sprite = CodeHelper.GetSprite("UI_Accessory", info.bgName);
        characterIcon.Object.IsActive = info.rewardType == RewardType.CharacterCard;
        if (characterIcon.Object.IsActive) characterIcon.Sprite = CodeHelper.GetSprite("UI_Thumbnail", info.characterThumbnail);
    }

    public void ShowCard(string name)
    {
        cardObj.IsActive = true;
        nameText.Text = name;
    }

    public void PlayEffect() => visualEffect?.Play();

    public void SetRewardable(bool isEnabled)
    {
        if (isEnabled) rewardEffect?.Play();
        else rewardEffect?.Stop();
    }

    public void OnClick_Icon()
    {
        if (rewardInfo == null) return;
        eventHandler?.OnClick_SceneDropSlot(Object.Position,
            new() { rewardType = rewardInfo.rewardType, rewardId = rewardInfo.rewardId, uid = rewardInfo.uid });
    }
}
