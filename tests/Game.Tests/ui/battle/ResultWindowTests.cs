using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class ResultWindowTests : BattleWindowTests
{
    private const string End = "OnEnd_ClearResultDirection()";

    public ResultWindowTests()
    {
        ClientLocalDataStore.Instance.StageBattleMode = StageBattleMode.NormalMode;
        Run["GetBattleSceneId"] = 1;
        ClientLocalDataStore.Instance.SelectedTrialStageId = ClientLocalDataStore.Instance.SelectedAlchemistNodeId = 3;
    }

    [Fact]
    public void Rewards_appear_one_by_one_before_the_return_button()
    {
        ((UICommonDataStore)DataStore).FinishedBattleResults =
            [new() { reason = (int)ChangeHavingReasonType.Normal, gold = [5], gem = [7], accountExp = 9 }];
        var window = Open<UIBattleStageClearResultWindow>();
        // Changes that the server sends in the meantime don't belong to the battle.
        Store.UpdateHavingChange([]);
        Wait(window.textEffectDelayTime + 0.1f);
        Assert.Equal((1, false), (Revealed(window), window.returnBtn.Object.IsActive));
        Assert.Empty(Reports);
        Wait(0.2f);
        Assert.Equal(2, Revealed(window));
        Wait(0.2f);
        Assert.Equal((3, true), (Revealed(window), window.returnBtn.Object.IsActive));
        Assert.Equal([End], Reports);
        window.Refresh();
        Assert.Equal(3, Revealed(window));
    }

    [Fact]
    public void A_touch_reveals_all_rewards_and_the_next_one_presses_the_only_button()
    {
        ((UICommonDataStore)DataStore).FinishedBattleResults =
            [new() { reason = (int)ChangeHavingReasonType.Normal, gold = [5], gem = [7], accountExp = 9 }];
        var window = Open<UIBattleGroundClearWindow>();
        window.goOnBtn.Submit();
        Assert.Equal(0, Revealed(window));
        Assert.Empty(Reports);
        Wait(window.textEffectDelayTime + 0.1f);
        window.goOnBtn.Submit();
        Assert.Equal((3, true), (Revealed(window), window.returnBtn.Object.IsActive));
        window.goOnBtn.Submit();
        Wait(1);
        Assert.Equal([End, "OnClick_BattleReturn(False)"], Reports);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void The_tower_offers_the_next_floor_until_the_last_one(int floorsLeft, bool leadsOn)
    {
        Run["GetBattleSceneId"] = ClientDataStore.Instance.GetBattleSceneType(SceneType.InfiniteTower)!.Id;
        Store.SetInfiniteTower(new() { floor = ClientDataStore.Instance.GetInfiniteTowerData().Max(row => row.Floor) - floorsLeft });
        Store.SetSavedFormation(new() { savedFormationPreset = [new() { characterId = 1, battleMode = (int)SavedFormationBattleMode.InfiniteTower }] });
        var window = Open<UIBattleStageClearResultWindow>();
        Wait(window.textEffectDelayTime + 1);
        Assert.Equal(leadsOn, window.nextFloorBtn.Object.IsActive);
    }

    [Fact]
    public void Without_rewards_the_return_button_appears_at_once()
    {
        var window = Open<UIBattleStageFailResultWindow>();
        Wait(window.textEffectDelayTime + 0.1f);
        Assert.Equal([true, true, true],
            new[] { window.noReward, window.returnBtn.Object, window.enhanceGuideBtn.Object }.Select(it => it.IsActive));
        Assert.Equal([End], Reports);
    }

    [Fact]
    public void Tapping_a_defeat_away_leads_to_the_hints()
    {
        Store.SetAccount(new() { entrancePoint = 5 });
        var window = Open<UIBattleStageFailResultWindow>();
        for (var tap = 0; tap < 8; tap++)
        {
            World.Service<Input>().Tap(new(910, 114));
            Wait(0.5f);
        }

        Assert.True(window.replayBtn.Object.IsActive);
        Assert.Contains("OnClick_BattleHelpWindow()", Reports);
    }

    [Theory]
    [InlineData(false, "NoRewardDesc")]
    [InlineData(true, "PracticeEndDesc")]
    public void A_raid_result_says_whether_it_was_a_practice(bool isPractice, string expected)
    {
        var window = Open<UIGuildRaidClearResultWindow>(it => it.isPractice = isPractice);
        Assert.Equal(TextManagerExtension.GetText(expected), window.noReward.GetComponent<Label>()!.Text);
    }

    [Fact]
    public void A_lost_trial_does_not_suggest_enhancing_heroes_that_did_not_fight()
    {
        Run["GetBattleSceneId"] = ClientDataStore.Instance.GetBattleSceneType(SceneType.TrialDungeon)!.Id;
        var window = Open<UIBattleStageFailResultWindow>();
        Wait(window.textEffectDelayTime + 0.1f);
        Assert.Equal((true, false), (window.returnBtn.Object.IsActive, window.enhanceGuideBtn.Object.IsActive));
        Assert.Equal("Room 3", window.roundText.Text);
    }

    [Fact]
    public void The_result_of_the_alchemist_dungeon_names_its_difficulty()
    {
        Run["GetBattleSceneId"] = ClientDataStore.Instance.GetBattleSceneType(SceneType.AlchemistDungeon)!.Id;
        ClientLocalDataStore.Instance.SelectedAlchemistDifficultyType = AlchemistDifficultyType.Hard;
        Assert.EndsWith(" (Hard)", Open<UIBattleStageClearResultWindow>().chapterText.Text);
    }

    [Theory]
    [InlineData(SceneType.TrialDungeon, 3, false)]
    [InlineData(SceneType.TrialDungeon, 0, true)]
    [InlineData(SceneType.AlchemistDungeon, 3, false)]
    [InlineData(SceneType.AlchemistDungeon, 0, true)]
    public void A_victory_outdated_by_a_new_week_says_so(SceneType type, int cleared, bool isOvertaken)
    {
        Run["GetBattleSceneId"] = ClientDataStore.Instance.GetBattleSceneType(type)!.Id;
        Store.SetTrialDungeon(new() { clearedStageId = cleared });
        Store.SetAlchemistDungeon(new() { clearNodeId = cleared });
        var text = Open<UIBattleStageClearResultWindow>().roundText.Text;
        Assert.Equal(isOvertaken ? $"Room 3 – {TextManagerExtension.GetText("RunIsOver")}" : "Room 3", text);
    }

    [Theory]
    [InlineData(1, 5, StageBattleMode.NormalMode, true, true)]
    [InlineData(1, 4, StageBattleMode.NormalMode, false, false)]
    [InlineData(1, 5, StageBattleMode.TwoXMode, false, false)]
    [InlineData(10, 99, StageBattleMode.NormalMode, true, false)]
    [InlineData(500, 99, StageBattleMode.NormalMode, false, false)]
    public void Replay_and_next_stage_are_offered_only_if_the_player_can_pay_for_them(int scene, int owned, StageBattleMode mode, bool again, bool next)
    {
        Run["GetBattleSceneId"] = scene;
        ClientLocalDataStore.Instance.StageBattleMode = mode;
        Store.SetAccount(new() { entrancePoint = owned });
        var rounds = CodeHelper.GetMaxRoundCount(ClientDataStore.Instance.GetBattleScene(scene), 1);
        Store.ChangeBattleScene(new ServerBattleScene { sceneId = scene, worldDifficulty = 1, mode = 1, clearedRound = rounds });
        var window = Open<UIBattleStageClearResultWindow>();
        Wait(1);
        Assert.Equal((again, next), (window.replayBtn.Object.IsActive, window.nextBtn.Object.IsActive));
    }

    [Fact]
    public void New_stars_appear_after_the_existing_ones()
    {
        Store.ChangeStageBattleMissions([Mission(1)]);
        Store.ChangeStageBattleMissions([Mission(2), Mission(3)]);
        var window = Open<UIBattleStageClearResultWindow>();
        Assert.Equal(1, Stars(window));
        Wait(0.6f);
        Assert.Equal(2, Stars(window));
        Wait(0.5f);
        Assert.Equal(3, Stars(window));
    }

    [Theory]
    [InlineData(12, PvPResult.Win, "1,000 <#87FF77>(+12)")]
    [InlineData(0, PvPResult.Draw, "1,000 <#FF9177>(0)")]
    [InlineData(-7, PvPResult.Lose, "1,000 <#FF9177>(-7)")]
    public void A_duel_result_shows_the_change_of_the_score(int change, PvPResult result, string expected)
    {
        ClientLocalDataStore.Instance.SelectedPvPType = PvPType.Normal;
        Store.SetPvPStatus([new() { pvpType = 1, score = 1000 }]);
        Store.SetPvPResult(result, change);
        var window = Open<UIBattlePvPResultWindow>();
        Assert.Equal((expected, result == PvPResult.Win, result == PvPResult.Lose),
            (window.scoreText.Text, window.victoryObj.IsActive, window.loseObj.IsActive));
    }

    private static int Revealed(UIBattleClearResultBaseWindow window) => CellsOf<UISceneDropSlot>(window).Count(slot => slot.inner.IsActive);

    private static int Stars(UIWindowBase window) => CellsOf<UICharacterStarSlot>(window).Count(star => star.grade > 0);

    private static ServerStageBattleMission Mission(int order) => new() { sceneId = 1, worldDifficulty = 1, order = order, succeed = true };
}
