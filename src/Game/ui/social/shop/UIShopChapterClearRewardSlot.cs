using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows the reward that the owner of a chapter pass gets for clearing one stage.</summary>
public sealed class UIShopChapterClearRewardSlot : Widget
{
    public Label nameText = null!;

    /// <summary>The button's text, which says that the reward can be claimed, or why it can't.</summary>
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
