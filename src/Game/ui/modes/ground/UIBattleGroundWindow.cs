/*
 * Lets the player enter the battleground scene and compare scores. OpenWindow picks the scene,
 * opens the window, draws the best score and the ranking, and may request the reward of the
 * previous ranking. Refresh doesn't redraw the ranking; it updates only the season text, the
 * entrance count and the start button, besides what the base class does.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the battleground, where players compete for the week's highest score in a single battle.</summary>
public sealed class UIBattleGroundWindow : UISquadWindowBase
{
    public Button enterBtn = null!;
    public Label entranceCountText = null!;
    public Label scoreText = null!;
    public Label seasonText = null!;
    public UIBattleGroundScroller scroller = null!;
    public UIBattleGroundRankerCellView myRankInfoSlot = null!;

    private int selectedSceneId = 1;

    protected override PresetBattleMode SquadMode => PresetBattleMode.BattleGround;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.BattleGround;

    public override void OpenWindow()
    {
        // If no scene has this type, the earlier id stays, which is 1 at first.
        selectedSceneId = dataStore.GetBattleScene().Find(scene => scene.ESceneType == SceneType.BattleGround)?.Id ?? selectedSceneId;
        base.OpenWindow();
        ShowRanking();
        // Requests the reward only if it hasn't been given and the score is above 0. A missing
        // ranking doesn't match the pattern either.
        if (dataStore.GetPrevBattleGroundRanking() is { reward: false, score: > 0 }) eventHandler.OnReward_PrevBattleGroundRanking();
    }

    public override void ReloadData() => eventHandler.OnClick_BattleModeBtn(BattleMode.BattleGround);

    public override void Refresh()
    {
        base.Refresh();
        seasonText.Text = string.Format(GetText("BattleFieldSeasonDesc"), dataStore.GetGameConfigInt("BattleFieldSeason"));
        ShowEntrance();
    }

    public void OnClick_Enter() => eventHandler.OnClick_StartBattle(selectedSceneId);

    public void OnClick_RankingReward() => eventHandler.OnClick_BattleGroundRankingReward();

    public void OnClick_Character() => eventHandler.OnClick_CharacterBtn();

    private void ShowRanking()
    {
        if (dataStore.GetBattleGround() is { } record) scoreText.Text = GetLabelled("BestScore", CodeHelper.GetCommaDigit(record.bestScore));
        // The best score is already set here, so it shows even without ranking data. The rows then
        // keep what they had.
        if (dataStore.GetBattleGroundRankingInfo() is not { } info) return;
        scroller.SetData(info.topRankers, dataStore);
        if (info.myRankInfo is not { } mine) return;
        // The player's own row takes its portrait from the account, whatever the ranking entry
        // holds.
        mine.profilePortraitId = dataStore.GetAccount().profilePortraitId;
        myRankInfoSlot.SetData(mine, dataStore);
    }

    private void ShowEntrance()
    {
        if (dataStore.GetDailyDungeon(DailyDungeonType.BattleGround) is not { } entrance) return;
        entranceCountText.Text = $"{entrance.entranceCount}/{entrance.entranceCountMax}";
        // At 0 entrances the button gets the name of the server's error code as its refusal; above
        // 0, RefusalOfContest decides.
        SetStart(enterBtn, entrance.entranceCount > 0 ? RefusalOfContest : nameof(ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT));
    }
}
