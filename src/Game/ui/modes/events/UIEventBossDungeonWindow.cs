using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the dungeon of an event, which is open as long as the event lasts. Its difficulties are cleared in order.</summary>
public sealed class UIEventBossDungeonWindow : UISquadWindowBase
{
    private const float RewardScale = 0.7f;

    /// <summary>The kind of event. Set this and <see cref="subId"/> before the window opens.</summary>
    [SetByCode]
    public GameEventType eventType;

    /// <summary>The number that distinguishes the event from others of the same kind.</summary>
    [SetByCode]
    public int subId;

    public SceneObject grid = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public Scroll stepScroll = null!;
    public UIStageMonsterInfo monsterInfo = null!;

    private readonly List<UIEventBossDungeonSlot> slots = [];

    protected override PresetBattleMode SquadMode => PresetBattleMode.Stage;

    protected override string SquadChoice => eventType.ToString();

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.EventBossDungeon;

    private ClientEventData? Period => dataStore.GetProgressEventData(eventType, subId);

    public override void OpenWindow()
    {
        contentsHelpType = eventType switch
        {
            GameEventType.BossDungeon => ContentsHelpType.EventBossRush,
            GameEventType.HeroDungeon => ContentsHelpType.EventHeroRush,
            GameEventType.ScarecrowDungeon => ContentsHelpType.EventScarecrow,
            _ => contentsHelpType,
        };
        base.OpenWindow();
        if (FindSteps() is not [var first, ..] steps) return;
        monsterInfo.Refresh(first.SceneId, dataStore, eventHandler);
        var next = Math.Min(CountCleared(), steps.Count - 1);
        stepScroll.Position = new Vector2(CodeHelper.GetScrollPosition(steps.Count, 1, next));
    }

    public override void ReloadData() => eventHandler.OnClick_EventBossDungeon(eventType, subId);

    public override void Refresh()
    {
        base.Refresh();
        var steps = FindSteps();
        if (steps.Count == 0)
        {
            // Close the window with a delayed call, because it may still be opening.
            CallLater(nameof(BackWindow), 0);
            return;
        }

        nameText.Text = GetText(steps[0].NameKey);
        descText.Text = string.Format(GetText(steps[0].DescKey), steps.Max(step => step.Difficulty));
        UIHelper.CreateSlot(nameof(UIEventBossDungeonSlot), slots, grid, 1, steps.Count);
        var cleared = CountCleared();
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Object.IsActive = i < steps.Count;
            if (i < steps.Count) ShowStep(slots[i], steps[i], i + 1, cleared);
        }
    }

    /// <summary>Returns the difficulties of the dungeon, or an empty list while the event isn't running.</summary>
    private List<ClientEventBossDungeon> FindSteps() => Period == null ? [] : dataStore.GetEventBossDungeonData(Period.SubId);

    private int CountCleared() => Period == null ? 0 : dataStore.GetEventBossDungeon(Period.Id).clearDifficulty;

    private void ShowStep(UIEventBossDungeonSlot slot, ClientEventBossDungeon row, int step, int cleared)
    {
        (slot.difficulty, slot.sceneId) = (step, row.SceneId);
        slot.onChallengeBtn = eventHandler.OnClick_EventBossDungeonChallenge;
        slot.nameText.Text = string.Format(GetText("NumberStep"), step);
        slot.challengeBtn.Object.IsActive = step == cleared + 1;
        SetStart(slot.challengeBtn);
        slot.stateImage.Object.IsActive = step != cleared + 1;
        slot.stateImage.Sprite = CodeHelper.GetSprite("UI_Common", step > cleared ? "common_icon_lock2_lock" : "common_ui_check_on");
        slot.btnText.Text = GetText(step > cleared ? "Challenge" : "Clear");
        UIHelper.ShowRewards(UIHelper.GetUIRewardInfos(row, dataStore), slot.rewardInfoSlots, slot.grid, RewardScale, eventHandler);
    }
}
