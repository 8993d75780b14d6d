using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>What the pass gives for one stage.</summary>
public sealed class UIShopChapterClearRewardSlot : Widget
{
    public Label nameText = null!;

    /// <summary>Says what is missing, or that the reward is ready.</summary>
    public Label btnText = null!;
    public Button rewardBtn = null!;
    public SceneObject rewardInfoSlotPivot = null!;

    [SetByCode]
    public int sceneId;

    [SetByCode]
    public Action<int>? onClickReward;

    private UIRewardInfoSlot? rewardInfoSlot;

    protected override void OnCreate() => rewardInfoSlot = UIHelper.CreateRewardIcon(rewardInfoSlotPivot);

    public void SetSlot(UIRewardInfo info, IUICommonEventHandler eventHandler) => rewardInfoSlot?.SetSlot(info, eventHandler);

    public void OnClick_Reward() => onClickReward?.Invoke(sceneId);
}
