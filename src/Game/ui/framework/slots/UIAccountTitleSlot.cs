using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a title. Players can earn titles and display one next to their name.</summary>
public sealed class UIAccountTitleSlot : Widget
{
    /// <summary>The label that says how to earn the title.</summary>
    public Label nameText = null!;
    public Label titleNameText = null!;
    public Label progressText = null!;
    public Image progressGauge = null!;
    public Button rewardBtn = null!;
    public Button settingBtn = null!;
    public SceneObject rewardPivot = null!;

    [SetByCode]
    public int id;

    [SetByCode]
    public Action<int>? onRewardBtn;

    [SetByCode]
    public Action<int>? onSettingBtn;

    private UIRewardInfoSlot? rewardSlot;

    protected override void OnCreate() => rewardSlot = UIHelper.CreateRewardIcon(rewardPivot);

    public void SetSlot(UIRewardInfo rewardInfo, IUICommonEventHandler eventHandler) => rewardSlot?.SetSlot(rewardInfo, eventHandler);

    public void OnClick_Reward() => onRewardBtn?.Invoke(id);

    public void OnClick_Setting() => onSettingBtn?.Invoke(id);
}
