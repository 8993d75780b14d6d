using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a reward and its probability. The window sets the text of the probability.</summary>
public sealed class UIRewardRateSlot : Widget
{
    private const float RewardScale = 0.5f;

    public SceneObject rewardInfoPivot = null!;
    public Label rateText = null!;

    [SetByCode]
    public UIRewardInfoSlot rewardInfoSlot = null!;

    protected override void OnCreate() =>
        rewardInfoSlot = UIHelper.CreateSlot<UIRewardInfoSlot>(nameof(UIRewardInfoSlot), null, rewardInfoPivot, RewardScale)!;

    public void SetSlot(UIRewardInfo info, IUICommonEventHandler eventHandler) => rewardInfoSlot.SetSlot(info, eventHandler);
}
