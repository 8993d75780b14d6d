using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a mission of a stage, with its star and its reward.</summary>
public sealed class UIStageBattleMissionSlot : Widget
{
    private const float RewardScale = 0.6f;

    public Image activeStarImage = null!;
    public Image rewardCheckImage = null!;
    public Label nameText = null!;
    public SceneObject rewardPivot = null!;

    private UIRewardInfoSlot? rewardSlot;

    protected override void OnCreate() =>
        rewardSlot = UIHelper.CreateSlot<UIRewardInfoSlot>(nameof(UIRewardInfoSlot), null, rewardPivot, RewardScale);

    /// <param name="record">The player's record of the mission, or null if the player hasn't completed the mission yet.</param>
    public void SetSlot(
        ClientStageBattleMission row, ServerStageBattleMission? record, IUICommonDataStore dataStore, IUICommonEventHandler eventHandler)
    {
        nameText.Text = GetText(row.MissionType);
        activeStarImage.Object.IsActive = record is { succeed: true };
        rewardCheckImage.Object.IsActive = record is { rewarded: true };
        rewardSlot?.SetSlot(UIHelper.GetUIRewardInfo(row.ERewardType, row.RewardId, row.RewardCount, dataStore), eventHandler);
        rewardSlot?.SetRewardable(record is { succeed: true, rewarded: false });
    }
}
