using Karvex.LocalServer.Storage;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Whatever becomes of the line, the server and the program: a won run brings its result, and its reward once.</summary>
public sealed class RunEndTests : ModeTests
{
    private const string Nowhere = "http://127.0.0.1:1";
    private const int Raider = 1;

    public RunEndTests() : base("Window") { }

    public static TheoryData<SceneType> Modes =>
    [
        SceneType.Stage, SceneType.DailyDungeon, SceneType.PvPBattleNormal, SceneType.InfiniteTower, SceneType.BattleGround, SceneType.GuildRaidBoss,
        SceneType.EventBossDungeon, SceneType.AlchemistDungeon, SceneType.TrialDungeon,
    ];

    [Theory]
    [MemberData(nameof(Modes))]
    public void A_victory_outlives_the_line_and_the_program(SceneType mode)
    {
        Prepare(mode);
        Begin(mode);
        var before = Truth();

        // The server is gone. The player tries again, then leaves, and lets the lobby send the report when it is back.
        var connector = CommonObject.FindOrCreate().serverConnector;
        connector.SetIpAddress(Nowhere);
        Battle.SendCheat("ClearStage", []);
        Read();
        Question.OnClick_Confirm();
        Wait(3);
        Assert.Equal(before, Truth());
        Question.OnClick_Cancel();
        Wait(2);
        Assert.True(Find<LobbyMain>() != null, "no way out");
        connector.SetIpAddress(Server.Address);
        Find<UICommonConfirmWindow>()!.OnClick_Confirm();
        Wait(3);
        AssertResult(mode);
        var after = Truth();
        Assert.NotEqual(before, after);

        // The server has heard all, but its answer is lost, and then the program is killed.
        Begin(mode);
        Server.Trials.IsAnswerDropped = true;
        Battle.SendCheat("ClearStage", []);
        Read();
        Assert.True(Question.IsOpened);
        Server.Trials.IsAnswerDropped = false;
        after = Truth();
        ForgetBattle();
        Client.SignIn("fighter");
        Start();
        Wait(3);
        AssertResult(mode);
        Assert.Equal(after, Truth());
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
        Assert.Empty(ClientLocalDataStore.Instance.GetBattleReport());
    }

    private UIOptionalConfirmWindow Question => Find<UIOptionalConfirmWindow>()!;

    /// <summary>What a run can bring, as the server has it.</summary>
    private string Truth()
    {
        var player = Server.Realm.Players.Find(1)!;
        return string.Join('\n', new[]
        {
            Json.Write(player.Profile), Json.Write(player.Pack), Json.Write(player.Gear), Json.Write(player.Roster), Json.Write(player.Progress),
            Json.Write(player.Modes), Json.Write(player.Tasks), Json.Write(Server.Realm.Guilds.Cards.ToList()),
        }.Select(System.Text.Encoding.UTF8.GetString));
    }

    /// <summary>A story may come before the report.</summary>
    private void Read()
    {
        for (var i = 0; i < 50 && Find<UIStoryDialogWindow>() is { IsOpened: true } story; i++) story.OnBackKey();
        Wait(3);
    }

    private void AssertResult(SceneType mode)
    {
        UIWindowBase? window = mode switch
        {
            SceneType.PvPBattleNormal => Find<UIBattlePvPResultWindow>(),
            SceneType.BattleGround => Find<UIBattleGroundClearWindow>(),
            SceneType.GuildRaidBoss => Find<UIGuildRaidClearResultWindow>(),
            _ => Find<UIBattleStageClearResultWindow>(),
        };
        Assert.True(window is { IsOpened: true }, "no result");
    }

    private void Prepare(SceneType mode)
    {
        const int First = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
        switch (mode)
        {
            case SceneType.Stage:
                Server.Change(1, player => player.Progress.scenes.RemoveAll(scene => scene.sceneId > 2));
                Client.SignIn("fighter");
                break;
            case SceneType.DailyDungeon: Save(SavedFormationBattleMode.GoldDungeon); break;
            case SceneType.InfiniteTower: Save(SavedFormationBattleMode.InfiniteTower); break;
            case SceneType.PvPBattleNormal:
                Store.SetSavedFormation(Client.Get<SetPvPFormationResponse>(
                    it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Squad(1), 1)).formation);
                break;
            case SceneType.GuildRaidBoss:
                FoundGuild();
                Save(SavedFormationBattleMode.GuildRaid1);
                break;
            case SceneType.AlchemistDungeon:
                for (var place = 0; place < 24; place++) Place(First + place / 8, place);
                Client.Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
                break;
        }
    }

    private void Begin(SceneType mode)
    {
        const int First = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
        switch (mode)
        {
            case SceneType.Stage: Start(it => it.OnClick_StartBattle(3)); break;
            case SceneType.DailyDungeon: Start(it => it.OnClick_StartDailyDungeon(DailyDungeonType.GoldDungeon, 1)); break;
            case SceneType.PvPBattleNormal:
                Start(it => it.OnClick_PvPModeBtn(PvPType.Normal), it => it.OnClick_PvPBattleStartBtn(isUseAdditionalCount: false, PvPType.Normal));
                break;
            case SceneType.InfiniteTower or SceneType.BattleGround: Start(it => it.OnClick_StartBattle(SceneOf(mode))); break;
            case SceneType.GuildRaidBoss: Start(it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(Raider), it => it.OnClick_StartGuildRaid(Raider)); break;
            case SceneType.EventBossDungeon:
                var step = (Store.eventBossDungeon?.clearDifficulty ?? 0) + 1;
                Start(it => it.OnClick_EventBossDungeonChallenge(SceneOf(mode), step));
                break;
            case SceneType.AlchemistDungeon:
                Start(
                    it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon), it => it.OnClick_SkipAlchemistBuffSelect(),
                    it => it.OnClick_AlchemistNode(Store.alchemistDungeon!.clearNodeId + 1),
                    it => it.OnClick_SquadPresetNum(PresetBattleMode.AlchemistDungeon, First), it => it.OnClick_StartAlchemistBattle());
                break;
            case SceneType.TrialDungeon:
                BorrowSquad();
                Start(
                    it => it.OnClick_BattleModeBtn(BattleMode.Trial), it => it.OnClick_SquadPresetNum(PresetBattleMode.Trial, Trial),
                    it => it.OnClick_StartTrialBattle(Store.trialDungeon.clearedStageId + 1));
                break;
        }

        Assert.True(Battle != null, $"{mode} has not begun");
        Wait(2);
    }
}
