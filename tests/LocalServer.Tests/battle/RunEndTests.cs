using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.LocalServer.Storage;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>A won battle must show its result and give its reward exactly once, whatever happens to the connection, the server and the
/// game.</summary>
public sealed partial class RunEndTests : ModeTests
{
    private const string Nowhere = "http://127.0.0.1:1";

    /// <summary>Marks all tutorials as done, so that none opens before the lobby's question.</summary>
    public RunEndTests() : base("Window") => SkipTutorials();

    [Theory]
    [MemberData(nameof(Modes))]
    public void A_victory_is_rewarded_exactly_once_even_if_the_connection_is_lost_or_the_game_is_killed(SceneType mode)
    {
        Arrange(mode);
        Begin(mode);
        var before = Truth();

        // The server can't be reached. The player retries, and then leaves. The lobby sends the report when the server is back.
        var connector = CommonObject.FindOrCreate().serverConnector;
        connector.SetIpAddress(Nowhere);
        Win();
        Read();
        Question.OnClick_Confirm();
        Client.World.StepUntil(() => Question.IsOpened);
        Assert.Equal(before, Truth());
        Question.OnClick_Cancel();
        Client.World.StepUntil(() => CheckOrCloseWindow(() => Find<UICommonConfirmWindow>() is { IsOpened: true }));
        Find<UICommonConfirmWindow>()!.OnClick_Cancel();
        connector.SetIpAddress(Server.Address);
        // The next battle would make the server forget this one, so the report is sent instead of starting the duel.
        Find<LobbyMain>()!.OnClick_PvPBattleStartBtn(isUseAdditionalCount: false, PvPType.Normal);
        WaitForResult(mode);
        var after = Truth();
        Assert.NotEqual(before, after);

        // The server receives the report, but the response is lost, and then the program is killed.
        Begin(mode);
        Server.SimulatedFailures.IsResponseDropped = true;
        Win();
        Read();
        Server.SimulatedFailures.IsResponseDropped = false;
        after = Truth();
        ForgetBattle();
        Client.SignIn("fighter");
        Start();
        WaitForResult(mode);
        Assert.Equal(after, Truth());
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
        Assert.Empty(ClientLocalDataStore.Instance.GetBattleReport());
    }

    /// <summary>The player retries without leaving the battle.</summary>
    [Theory]
    [MemberData(nameof(Modes))]
    public void Sending_the_battle_report_again_shows_the_result_and_its_rewards(SceneType mode)
    {
        Arrange(mode);
        foreach (var isAnswerLost in new[] { false, true })
        {
            Begin(mode);
            var connector = CommonObject.FindOrCreate().serverConnector;
            Server.SimulatedFailures.IsResponseDropped = isAnswerLost;
            if (!isAnswerLost) connector.SetIpAddress(Nowhere);
            Win();
            Read();
            Server.SimulatedFailures.IsResponseDropped = false;
            connector.SetIpAddress(Server.Address);
            // The client reports the story as read only after it has sent the battle's report.
            Client.World.StepUntil(() => !connector.IsBusy);
            var before = Truth();
            Question.OnClick_Confirm();
            WaitForResult(mode);
            Assert.Equal(isAnswerLost, before == Truth());
            // The music of the battle loops, but the music of the result doesn't.
            Assert.False(Find<BattleMain>()!.uiAudioBGMSource!.Loop);
            Assert.Equal(Given(), Shown());
            Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
        }
    }

    [Fact]
    public void A_victory_is_still_rewarded_if_the_game_is_killed_while_the_victory_banner_is_shown()
    {
        Train();
        Arrange(SceneType.PvPBattleNormal);
        Begin(SceneType.PvPBattleNormal);
        Client.World.StepUntil(Board.IsStartBattle);
        Assert.Equal(BattleState.Clear, Fight());
        Assert.True(Find<UIBattleStateWindow>()!.IsOpened);
        var before = Truth();
        ForgetBattle();
        Client.SignIn("fighter");
        Start();
        WaitForResult(SceneType.PvPBattleNormal);
        Assert.NotEqual(before, Truth());
        Assert.False(Find<UIBattlePvPResultWindow>()!.cutShortObj.IsActive);
    }

    public static TheoryData<Action<LobbyMain>> Actions => new()
    {
        it => it.OnClick_LeaveGuild(), it => it.OnClick_ResetAlchemistDungeon(), it => it.OnClick_AlchemistDungeonResetAdsBtn(),
        it => it.OnClick_GuildRaidPracticeBtn(1),
    };

    /// <summary>Each of these clicks starts another battle, or can make the server forget an open one.</summary>
    [Theory]
    [MemberData(nameof(Actions))]
    public void The_report_of_a_guild_raid_is_sent_before_any_action_that_ends_the_raid(Action<LobbyMain> action)
    {
        Arrange(SceneType.GuildRaidBoss);
        PutOff(SceneType.GuildRaidBoss);
        var before = Truth();
        action(Find<LobbyMain>()!);
        if (Find<UICommonConfirmWindow>() is { IsOpened: true } question) question.OnClick_Confirm();
        WaitForResult(SceneType.GuildRaidBoss);
        Assert.NotEqual(before, Truth());
        Assert.True(Store.HasGuild());
    }

    /// <summary>Sweeping a daily dungeon uses up an attempt, and so does winning it.</summary>
    [Fact]
    public void A_dungeon_victory_not_yet_reported_to_the_server_still_counts_after_the_player_sweeps_the_dungeon()
    {
        var scene = SceneOf(SceneType.DailyDungeon);
        Server.Change(1, player =>
        {
            player.Progress.scenes.RemoveAll(one => one.sceneId == scene);
            player.Progress.scenes.Add(new() { sceneId = scene, worldDifficulty = 1, mode = 1, clearDifficulty = 1 });
            player.Modes.dailyDungeons.ForEach(static one => one.entranceCount = 1);
        });
        Client.SignIn("fighter");
        Arrange(SceneType.DailyDungeon);
        PutOff(SceneType.DailyDungeon);
        for (var press = 0; press < 2; press++) Find<LobbyMain>()!.OnClick_SweepDailyDungeon(scene, 1);
        WaitForResult(SceneType.DailyDungeon);
        Assert.Equal(2, Store.battleScenes.Find(one => one.sceneId == scene)!.clearDifficulty);
    }

    /// <summary>The server has received the report, so it repeats its old response, which contains the number of gems at that time.</summary>
    [Fact]
    public void Resending_a_battle_report_does_not_restore_gems_spent_after_the_first_report()
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Server.SimulatedFailures.IsResponseDropped = true;
        Win();
        Read();
        Server.SimulatedFailures.IsResponseDropped = false;
        GiveUpWaiting();
        var before = Store.account.gem;
        var lobby = Find<LobbyMain>()!;
        lobby.OnClick_ConfirmBuyProductId(304, 1);
        Wait(1);
        Assert.True(Store.account.gem < before);
        lobby.OnClick_PvPBattleStartBtn(isUseAdditionalCount: false, PvPType.Normal);
        WaitForResult(SceneType.Stage);
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
    }

    [Fact]
    public void An_unsent_victory_is_reported_after_signing_out_and_in_again()
    {
        Arrange(SceneType.PvPBattleNormal);
        PutOff(SceneType.PvPBattleNormal);
        var before = Truth();
        ClientLocalDataStore.Instance.Reset();
        Client.Begin("marion", "Marion");
        InterruptedRun.Forget(); // Marion has a report of her own, which each of her battles would discard.
        Client.SignIn("fighter");
        Start();
        WaitForResult(SceneType.PvPBattleNormal);
        Assert.NotEqual(before, Truth());
        Assert.Equal(1, Store.GetPvPStatus(PvPType.Normal)!.winCount);
    }

    [Fact]
    public void Closing_the_game_during_a_duel_counts_as_a_defeat_and_the_result_explains_why()
    {
        Arrange(SceneType.PvPBattleNormal);
        Begin(SceneType.PvPBattleNormal);
        Client.World.StepUntil(Board.IsStartBattle);
        ForgetBattle();
        Client.SignIn("fighter");
        Start();
        WaitForResult(SceneType.PvPBattleNormal);
        var status = Store.GetPvPStatus(PvPType.Normal)!;
        Assert.Equal((0, 1), (status.winCount, status.loseCount));
        Assert.True(Find<UIBattlePvPResultWindow>()!.cutShortObj.IsActive);
    }

    [Fact]
    public void Damage_dealt_in_a_guild_raid_counts_even_if_the_game_is_closed_during_the_raid()
    {
        Arrange(SceneType.GuildRaidBoss);
        Begin(SceneType.GuildRaidBoss);
        Client.World.StepUntil(() => InterruptedRun.FindReport() is { guildRaidDamage: > 0 });
        ForgetBattle();
        Client.SignIn("fighter");
        Start();
        WaitForResult(SceneType.GuildRaidBoss);
        Assert.True(Store.guildMemberRaids.Exists(static raid => raid.damage > 0));
        Assert.Equal(TextManagerExtension.GetText("RaidCutShortDesc"), Find<UIGuildRaidClearResultWindow>()!.roundText.Text);
    }

    [Fact]
    public void A_battle_report_saved_by_an_earlier_version_is_still_sent()
    {
        Arrange(SceneType.InfiniteTower);
        PutOff(SceneType.InfiniteTower);
        var device = ClientLocalDataStore.Instance;
        // Earlier versions kept one report for all accounts, and stored the player's choices directly in the report.
        var report = JsonNode.Parse(device.GetBattleReport())!.AsObject();
        var choices = report["choices"]!.AsObject();
        report.Remove("choices");
        foreach (var choice in choices) report.Add(choice.Key, choice.Value!.DeepClone());
        device.FormerBattleReport = report.ToJsonString();
        device.SaveBattleReport("");
        Start();
        Find<LobbyMain>()!.OnClick_PvPBattleStartBtn(isUseAdditionalCount: false, PvPType.Normal);
        WaitForResult(SceneType.InfiniteTower);
        Assert.Equal((1, ""), (Store.infiniteTower.floor, device.FormerBattleReport));
    }

    /// <summary>Wins a battle whose report doesn't reach the server, and returns to the lobby.</summary>
    private void PutOff(SceneType mode)
    {
        Begin(mode);
        var connector = CommonObject.FindOrCreate().serverConnector;
        connector.SetIpAddress(Nowhere);
        Win();
        Read();
        GiveUpWaiting();
        connector.SetIpAddress(Server.Address);
    }

    /// <summary>Returns to the lobby, which asks whether to send the report now, and declines.</summary>
    private void GiveUpWaiting()
    {
        Question.OnClick_Cancel();
        Client.World.StepUntil(() => CheckOrCloseWindow(() => Find<UICommonConfirmWindow>() is { IsOpened: true }));
        Find<UICommonConfirmWindow>()!.OnClick_Cancel();
    }

    private void Win()
    {
        ScoreOf(Battle) = 1000; // Otherwise the battleground would have nothing to report.
        Battle.SendCheat("ClearStage", []);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "score")]
    private static extern ref int ScoreOf(BattleMain main);

    private string Given() =>
        RecordJson.Write(Json.Read<HttpResponse>(Server.Realm.Players.Find(1)!.Reported.answer).changeHavingResults);

    private string Shown() => RecordJson.Write(StoreOf(Find<BattleMain>()!).GetChangeHavingResult());

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "commonDataStore")]
    private static extern ref UICommonDataStore StoreOf(BattleMain main);

    /// <summary>Returns whether the condition is met. If not, closes one of the windows that the lobby shows first.</summary>
    private bool CheckOrCloseWindow(Func<bool> isThere)
    {
        if (isThere()) return true;
        if (Find<LobbyMain>() != null)
            Client.World.Scenes.FindComponents<UILobbyWindowBase>().Find(window => window.IsOpened && !window.isBaseWindow)?.OnBackKey();
        return false;
    }

    private UIOptionalConfirmWindow Question => Find<UIOptionalConfirmWindow>()!;

    /// <summary>Returns the server's data that shows whether a battle was rewarded, as text to compare.</summary>
    private string Truth()
    {
        var player = Server.Realm.Players.Find(1)!;
        return string.Join('\n', new[]
        {
            Json.Write(player.Profile), Json.Write(player.Pack), Json.Write(player.Gear), Json.Write(player.Roster), Json.Write(player.Progress),
            Json.Write(player.Modes), Json.Write(player.Tasks), Json.Write(Server.Realm.Guilds.Cards.ToList()),
        }.Select(System.Text.Encoding.UTF8.GetString));
    }

    /// <summary>Skips the story that may come first, and waits for the question about the lost report.</summary>
    private void Read()
    {
        ReadStory();
        Client.World.StepUntil(() => Question.IsOpened);
    }

    private void ReadStory()
    {
        for (var i = 0; i < 50 && Find<UIStoryDialogWindow>() is { IsOpened: true } story; i++) story.OnBackKey();
    }

    private void WaitForResult(SceneType mode)
    {
        Client.World.StepUntil(() => CheckOrCloseWindow(() => mode switch
        {
            SceneType.PvPBattleNormal or SceneType.PvPBattleTotalWar => Find<UIBattlePvPResultWindow>(),
            SceneType.BattleGround => Find<UIBattleGroundClearWindow>(),
            SceneType.GuildRaidBoss => Find<UIGuildRaidClearResultWindow>(),
            _ => (UIWindowBase?)Find<UIBattleStageClearResultWindow>(),
        } is { IsOpened: true }));
        // Wait until the client has requested the account once more.
        Wait(2);
    }
}
