/*
 * Shows one message with its rewards, and reports a click together with the message's id, so that
 * one handler can serve all slots.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIMailSlot : Widget
{
    private const float IconScale = 0.7f;

    public Label nameText = null!;
    public Label expireText = null!;
    public SceneObject iconGrid = null!;

    [SetByCode]
    public int mailId;

    [SetByCode]
    public Action<int>? onClickReward;

    private readonly List<UIRewardInfoSlot> slots = [];

    public void SetReward(List<UIRewardInfo> rewardInfos, IUICommonEventHandler eventHandler) =>
        UIHelper.ShowRewards(rewardInfos, slots, iconGrid, IconScale, eventHandler);

    /// <summary>
    /// Does nothing until the window has set onClickReward.
    /// </summary>
    public void OnClick_Reward() => onClickReward?.Invoke(mailId);
}
