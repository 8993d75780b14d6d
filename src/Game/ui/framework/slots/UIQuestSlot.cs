/*
 * Shows a quest with its progress, state, type and reward, and reports a tap on the reward button.
 * OnCreate makes the reward icon, so it has to run before a reward can appear. The long SetSlot
 * then fills the whole row, using ShowProgress, ShowState and ShowType, while the short one
 * replaces only the reward. A tap passes questId to onClickReward, and the slot itself doesn't
 * change its state.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

public sealed class UIQuestSlot : Widget
{
    private const float PaleAlpha = 0.5f;

    public Label typeText = null!;
    public Label nameText = null!;
    public Label progressText = null!;
    public Image progressGauge = null!;
    public Button rewardBtn = null!;

    /// <summary>The text on the reward button.</summary>
    public Label stateText = null!;

    /// <summary>The image that replaces the reward button if nothing can be claimed.</summary>
    public Image progressImage = null!;
    public Label progressStateText = null!;

    /// <summary>The tick that marks a claimed reward.</summary>
    public SceneObject tick = null!;

    /// <summary>The highlight behind a quest whose reward can be claimed.</summary>
    public SceneObject readyObj = null!;

    /// <summary>The quest's content. Half transparent once the reward has been claimed.</summary>
    public CanvasGroup rowGroup = null!;

    /// <summary>The quest type, shown in lists that contain several types.</summary>
    public SceneObject typeObj = null!;
    public Image dailyImage = null!;
    public Image seasonImage = null!;
    public Image weeklyImage = null!;
    public Image achievementImage = null!;
    public Image eventImage = null!;
    public SceneObject rewardPivot = null!;

    [SetByCode]
    public int questId;

    [SetByCode]
    public Action<int>? onClickReward;

    private UIRewardInfoSlot? rewardSlot;

    protected override void OnCreate() => rewardSlot = UIHelper.CreateRewardIcon(rewardPivot);

    public void SetSlot(IUICommonDataStore dataStore, IUICommonEventHandler eventHandler, ClientQuestBase data, int progressCount,
        QuestState state, string questName, QuestType questType)
    {
        Object.IsActive = true;
        questId = data.Id;
        nameText.Text = questName;
        // The name of the enum value is the text key, so renaming a QuestType also requires a new
        // key.
        typeText.Text = GetText(questType.ToString());
        // Progress beyond the goal is cut off: 12 of 10 is shown as 10 / 10.
        ShowProgress(Math.Min(progressCount, data.GoalCount), data.GoalCount);
        ShowState(state);
        ShowType(questType);
        SetSlot(UIHelper.GetUIRewardInfo(data.ERewardType, data.RewardId, data.RewardCount, dataStore), eventHandler);
    }

    /// <summary>
    /// Without a reward icon this does nothing, and the rest of the row still works.
    /// </summary>
    public void SetSlot(UIRewardInfo rewardInfo, IUICommonEventHandler eventHandler) => rewardSlot?.SetSlot(rewardInfo, eventHandler);

    public void ShowProgress(int count, int goal)
    {
        progressText.Text = $"{CodeHelper.GetCommaDigit(count)} / {CodeHelper.GetCommaDigit(goal)}";
        // The cast avoids integer division, so 3 of 4 fills 0.75 of the gauge instead of none of
        // it. A goal of 0 counts as reached and fills it completely.
        progressGauge.FillAmount = goal > 0 ? count / (float)goal : 1;
    }

    public void OnClick_Reward() => onClickReward?.Invoke(questId);

    /// <summary>
    /// Completed means that the reward is waiting to be claimed, and Rewarded that it has been
    /// claimed. Only Completed shows the button and the highlight, and other states show
    /// progressImage in their place. InProgress adds its label, and Rewarded adds the tick and
    /// fades the row.
    /// </summary>
    private void ShowState(QuestState state)
    {
        var isCompleted = state == QuestState.Completed;
        rewardBtn.IsInteractable = rewardBtn.Object.IsActive = readyObj.IsActive = isCompleted;
        progressImage.Object.IsActive = !isCompleted;
        tick.IsActive = state == QuestState.Rewarded;
        progressStateText.Object.IsActive = state == QuestState.InProgress;
        rowGroup.Alpha = state == QuestState.Rewarded ? PaleAlpha : 1;
        // Both labels can share one text because progressStateText is visible only in progress and
        // the button only on completion. Except for Completed, the state's name is the text key.
        stateText.Text = progressStateText.Text = GetText(isCompleted ? "ReceiveReward" : state.ToString());
    }

    /// <summary>
    /// Enables at most one image. It leaves typeObj alone, so whether the type is visible at all is
    /// decided elsewhere.
    /// </summary>
    private void ShowType(QuestType type)
    {
        dailyImage.Enabled = type == QuestType.Daily;
        seasonImage.Enabled = type == QuestType.Season;
        weeklyImage.Enabled = type == QuestType.Weekly;
        achievementImage.Enabled = type == QuestType.Achievement;
        eventImage.Enabled = type == QuestType.Event;
    }
}
