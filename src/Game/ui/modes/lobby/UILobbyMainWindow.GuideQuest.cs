/*
 * Picks one guide quest on each refresh and shows its reward, name and progress. RefreshGuideQuest
 * stores the quest's id and ShowGuideQuest stores whether its goal is reached; OnClick_GuideQuest
 * reads both later, so a click acts on the quest last shown. CreateGuideQuestEffect is called from
 * OnCreate, and ShowGuideQuest then plays or stops the effect.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the guide quest, which tells new players what to do next. A shortcut opens the screen where they can do it.</summary>
public sealed partial class UILobbyMainWindow
{
    /// <summary>
    /// Both colors are opening tags. ShowGuideQuest adds the closing tag after the count.
    /// </summary>
    private const string DoneColor = "<#ECB217FF>";
    private const string OpenColor = "<#F19797FF>";

    public SceneObject guideQuestObj = null!;
    public CanvasGroup guideRewardPivot = null!;
    public Label guideQuestTitleText = null!;
    public Label guideQuestNameText = null!;
    public Label guideQuestCountText = null!;
    public Button guideRewardBtn = null!;

    /// <summary>The arrow that marks the quest's panel as a shortcut. Visible until the goal is reached.</summary>
    public SceneObject guideShortcutObj = null!;
    public string guideQuestEffectName = "";

    private UIRewardInfoSlot? guideRewardInfoSlot;
    private VisualEffect? guideQuestEffect;
    /// <summary>
    /// Keeps its old value when no guide quest is left and the panel is hidden.
    /// </summary>
    private int progressGuideQuestId;
    private bool guideQuestCompleted;

    public void OnClick_GuideQuest()
    {
        // Looks the quest up again by its id, because only the id is stored. Does nothing if the
        // progress or the quest's data is missing.
        if (dataStore.GetServerQuest(progressGuideQuestId) == null || dataStore.GetQuestData(progressGuideQuestId) is not { } row) return;
        if (!guideQuestCompleted)
        {
            eventHandler.OnClick_GuideQuestShortcutBtn(row.EEventType);
            return;
        }

        // Logged when the reward is requested, before the result is known.
        AnalyticsManager.Instance.LogGetGuideQuestReward(row.Id);
        eventHandler.OnClick_QuestReward(row.Id);
    }

    /// <summary>
    /// Starts stopped, because the effect should play only once the goal is reached.
    /// </summary>
    private void CreateGuideQuestEffect() => guideQuestEffect = CreateVisualEffect(guideQuestEffectName, guideRewardBtn.Object, isPlay: false);

    private void RefreshGuideQuest()
    {
        // The lowest id wins, so quests are shown one after another as their rewards are claimed.
        // Quests without client data fail the pattern and are skipped, which is why the lookup
        // below can't be null. With no match, MinBy returns null and the panel is hidden.
        var quest = dataStore.GetServerQuests()
            .Where(quest => !quest.IsRewarded && dataStore.GetQuestData(quest.id) is { EQuestType: QuestType.Guide })
            .MinBy(quest => quest.id);
        guideQuestObj.IsActive = quest != null;
        if (quest == null) return;
        progressGuideQuestId = quest.id;
        ShowGuideQuest(dataStore.GetQuestData(quest.id)!, quest);
    }

    private void ShowGuideQuest(ClientQuestData row, ServerQuestData quest)
    {
        // Created on the first call and reused afterwards.
        guideRewardInfoSlot ??= UIHelper.CreateSlot<UIRewardInfoSlot>(nameof(UIRewardInfoSlot), null, guideRewardPivot.Object, 0.6f);
        guideRewardInfoSlot?.SetSlot(UIHelper.GetUIRewardInfo(row.ERewardType, row.RewardId, row.RewardCount, dataStore), eventHandler);
        guideQuestTitleText.Text = string.Format(GetText("GuideQuestTitle"), row.Order);
        guideQuestNameText.Text = UIHelper.GetQuestName(row, dataStore);
        var progress = CodeHelper.GetQuestProgressCount(row, quest);
        guideQuestCompleted = progress >= row.GoalCount;
        // The shown progress is capped at the goal: 7 of 5 appears as (5/5) in DoneColor, 3 of 5
        // as (3/5) in OpenColor.
        guideQuestCountText.Text = $"{(guideQuestCompleted ? DoneColor : OpenColor)}({Math.Min(progress, row.GoalCount)}/{row.GoalCount})</color>";
        // Let clicks through to the claim button when the quest is done. Until then, a click opens the reward's tooltip.
        guideRewardPivot.BlocksTouches = !guideQuestCompleted;
        guideShortcutObj.IsActive = !guideQuestCompleted;
        if (guideQuestCompleted) guideQuestEffect?.Play();
        else guideQuestEffect?.Stop();
    }
}
