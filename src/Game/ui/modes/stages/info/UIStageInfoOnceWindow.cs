/*
 * Shows a stage's name, price, rounds, monsters and reward, and starts the battle. Refresh takes
 * the selected scene and difficulty from the data store and passes them to ShowReward and
 * ShowScene. Derived classes supply the mode, which decides the records and rewards that are read,
 * and the squad settings. A change in the drop-down goes through StageDifficultyChoice, which
 * calls Refresh again if the new difficulty is open.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The base class of windows that open before a stage, for modes whose stages can be won only once per difficulty.</summary>
public abstract class UIStageInfoOnceWindow : UISquadWindowBase
{
    private const float RewardScale = 0.7f;

    public Label nameText = null!;
    public Image bgImage = null!;
    public Label entrancePointText = null!;
    public Label totalRoundText = null!;
    public SceneObject rewardGrid = null!;
    public UIStageMonsterInfo monsterInfo = null!;
    public Button startBtn = null!;
    public DropDown dropDown = null!;

    private readonly List<UIRewardInfoSlot> rewardInfoSlots = [];
    private int selectedSceneId;

    /// <summary>
    /// Used for the server record, the reward row and the check of the difficulty, so all three
    /// refer to the same mode.
    /// </summary>
    protected abstract StageBattleMode Mode { get; }

    public override void Refresh()
    {
        base.Refresh();
        // Kept in a field so that the start button and the drop-down act on the scene that was
        // last shown.
        selectedSceneId = dataStore.GetSelectedSceneId();
        var difficulty = dataStore.GetSelectedWorldDifficulty();
        // A stage without a server record counts as not yet rewarded.
        var isRewarded = dataStore.GetServerBattleScene(Mode, selectedSceneId, difficulty) is { rewarded: true };
        ShowReward(dataStore.GetStageTwoXReward(Mode, selectedSceneId, difficulty), isRewarded);
        // An id without scene data skips only the scene's own texts and the start button. The
        // monsters and the drop-down are still refreshed.
        if (dataStore.GetBattleScene(selectedSceneId) is { } scene) ShowScene(scene, difficulty, isRewarded);
        monsterInfo.Refresh(selectedSceneId, dataStore, eventHandler);
        ShowGoodsDisplay([new() { goodsType = GoodsType.EntrancePoint }]);
        UIHelper.SetStageDifficultyDropDown(dropDown, dataStore, Mode, SceneType.Stage, selectedSceneId);
    }

    public void OnClick_Start() => eventHandler.OnClick_StartBattle(selectedSceneId);

    /// <summary>
    /// Virtual because a mode with its own squad needs to open a different editor.
    /// </summary>
    public virtual void OnClick_Character() => eventHandler.OnClick_CharacterBtn();

    public void OnChange_DropDown(int index) =>
        StageDifficultyChoice.Change(dropDown, index, Mode, selectedSceneId, dataStore, eventHandler, Refresh);

    private void ShowScene(ClientBattleScene scene, int difficulty, bool isRewarded)
    {
        nameText.Text = GetText(scene.NameKey);
        bgImage.Sprite = CodeHelper.GetSprite("BG_Lobby", scene.IconName);
        entrancePointText.Text = CodeHelper.GetPriceText(scene.EntrancePoint, dataStore.GetAccount().entrancePoint);
        // A reward already taken comes before missing entrance points, as more points wouldn't
        // help then. With 5 points and a price of 6, the reason is the lack of points. An empty
        // string means that there is no reason to refuse.
        SetStart(startBtn, isRewarded ? "OnceRewardTaken"
            : dataStore.GetAccount().entrancePoint < scene.EntrancePoint ? nameof(ServerErrorCode.NOT_ENOUGH_ENTRANCE_POINT) : "");
        totalRoundText.Text = string.Format(GetText("TotalRoundDesc"), dataStore.GetSceneMaxRoundCount(scene.ESceneType, difficulty, scene.Id));
    }

    private void ShowReward(ClientStageTwoXReward? row, bool isRewarded)
    {
        if (row == null) return;
        var rewards = UIHelper.GetUIRewardInfos(row.RewardTypes, row.RewardIds, row.RewardCounts, dataStore);
        UIHelper.CreateSlot(nameof(UIRewardInfoSlot), rewardInfoSlots, rewardGrid, RewardScale, rewards.Count);
        UIHelper.ShowSlots(rewardInfoSlots, rewards, (slot, reward) =>
        {
            slot.SetSlot(reward, eventHandler);
            // The mark goes on every reward at once, since the stage is rewarded as a whole.
            slot.rewardedImage.Object.IsActive = isRewarded;
        });
    }
}
