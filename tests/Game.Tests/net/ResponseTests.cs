/*
 * Runs the server connector against canned answers and checks the effects that go beyond plain
 * callbacks: analytics events, stored tutorial progress and the fields of outgoing requests. A
 * test sets the bench's Answer, calls the connector, steps the bench so that the exchange happens,
 * and then reads the recorded requests, callbacks or events. The answer must be set before the
 * step. The bench belongs to one test and is disposed after it, but the data stores are reached
 * through static instances.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.Tests.Data;

namespace Karvex.Tests;

/// <summary>Checks what some responses do besides calling back the scene, such as sending analytics events.</summary>
public sealed class ResponseTests : IDisposable
{
    private readonly ConnectorBench bench = new();

    public void Dispose() => bench.Dispose();

    private IEnumerable<string> Events => bench.World.Service<Analytics>().Product.Events.Select(one => one.Name);

    [Fact]
    public void Only_squad_updates_and_dice_rolls_notify_the_scene_when_the_server_rejects_them()
    {
        bench.Answer = _ => """{"isSuccess":false,"errorCode":302}""";
        bench.Connector.DiceCharacterStatus(1);
        bench.Connector.UpdateSquadMember(1, 2, 3, FormationUpdateType.InventoryToFormation);
        // The rejected artifact draw is the counterexample: it must leave no callback in the list
        // below.
        bench.Connector.DrawArtifact();
        bench.Step(10);

        Assert.Equal(["OnFailDiceCharacterStatus", "OnUpdateSquadMemberFail"], bench.Scene.Callbacks);
        Assert.Empty(Events);
    }

    [Fact]
    public void The_sign_in_request_contains_the_sign_in_code_and_describes_the_device()
    {
        bench.World.Service<Application>().Version = "1.2.3";
        bench.Connector.SignIn(PlatformType.GUEST, "guest", "code");
        bench.Step();

        var sent = RecordJson.Read<SignInRequest>(bench.Requests.Single().Body);
        // The one code passed to SignIn must arrive in both authCode and idToken, and the guest
        // platform is sent as the number 1.
        Assert.Equal((1, "guest", "code", "code", "1.2.3"), (sent.platformType, sent.platformId, sent.authCode, sent.idToken, sent.clientVersion));
        Assert.Equal(bench.World.Service<Device>().Id, sent.deviceId);
        // Unlike the requests that carry the shared envelope, the sign-in body must not contain
        // its isSuccess field.
        Assert.DoesNotContain("isSuccess", bench.Requests.Single().Body);
    }

    [Fact]
    public void The_analytics_session_starts_only_for_an_existing_account()
    {
        bench.Answer = _ => """{"isSuccess":true,"isExistAccount":false}""";
        bench.Connector.GetAccount();
        bench.Step();
        Assert.Empty(Events);

        // This id is the largest unsigned 64-bit number. It overflows a signed long and loses
        // digits in a double, so it reaches analytics intact only if it stays unsigned all the
        // way.
        bench.Answer = _ => """{"isSuccess":true,"isExistAccount":true,"account":{"id":18446744073709551615}}""";
        bench.Connector.CreateAccount("", PlatformType.GUEST, "Ina");
        bench.Connector.GetAccount();
        bench.Step(10);

        // The recorder was not cleared, so the callback of the first, account-less answer is still
        // at the front.
        Assert.Equal(["OnNotExistAccount", "OnCreateAccount", "OnGetAccount"], bench.Scene.Callbacks);
        // The session events come first although the account is created before it is fetched, and
        // the earlier answer without an account has added nothing.
        Assert.Equal(["app_start", "first_open", "create_account", "sign_in"], Events);
        Assert.Equal("18446744073709551615", bench.World.Service<Analytics>().Product.UserId);
        Assert.False(ClientLocalDataStore.Instance.Created);
    }

    [Fact]
    public void Skipping_all_tutorials_updates_the_saved_progress_only_if_the_server_reports_a_change()
    {
        // The same list object is kept in a local variable, so the check below notices a
        // replacement even if the new list has equal content.
        var before = ServerDataStore.Instance.tutorialProgresses = [new() { tutorialId = 9 }];
        // The answer has an empty list but no change flag. Applying it anyway would wipe the saved
        // progress of tutorial 9.
        bench.Answer = _ => """{"isSuccess":true,"tutorialProgress":[]}""";
        bench.Connector.SkipAllTutorial(1);
        bench.Step();
        Assert.Same(before, ServerDataStore.Instance.tutorialProgresses);

        bench.Answer = _ => """{"isSuccess":true,"isChangeTutorialProgress":true,"tutorialProgress":[{"tutorialId":1}]}""";
        bench.Connector.SkipAllTutorial(1);
        bench.Step();
        Assert.Equal(1, ServerDataStore.Instance.tutorialProgresses.Single().tutorialId);
    }

    [Fact]
    public void Adding_a_hero_to_a_squad_preset_sends_all_members_of_the_preset_to_analytics()
    {
        // Of the four entries, the one of preset 1 is skipped and so is character 0, which stands
        // for an empty place. Characters 7 and 3 remain and are joined as "7@3".
        bench.Answer = _ => """
            {"isSuccess":true,"presetId":2,"characterId":7,"battleFormations":[
              {"presetId":2,"characterId":7},{"presetId":1,"characterId":5},{"presetId":2,"characterId":0},{"presetId":2,"characterId":3}]}
            """;
        bench.Connector.UpdateSquadMember(2, 1, 7, FormationUpdateType.InventoryToFormation);
        bench.Step();

        var report = bench.World.Service<Analytics>().Product.Events.Single();
        Assert.Equal(("add_member", "7@3"), (report.Name, report.Properties["members"]));
    }

    [Fact]
    public void Changes_in_battle_power_are_sent_again_until_the_server_confirms_them()
    {
        // With two presets in the configuration, a full report has exactly the two entries in the
        // constant below.
        TestTables.Load(("GameConfig.csv", "Key|Value\nMaxSquadPresetCount|2"));
        const string rest = "\"isSuccess\":false,\"errorCode\":0,\"changeHavingResults\":[],\"serverMaintenance\":null";
        const string both = "{\"presetId\":1,\"battlePower\":0},{\"presetId\":2,\"battlePower\":0}";
        // Each row pairs an answer with what the request before that answer must contain. A
        // rejection and an empty answer confirm nothing, so the third request still has both
        // entries. Its success confirms them, and the fourth request has an empty list.
        foreach (var (answer, expected) in new[] { ("""{"isSuccess":false}""", both), ("", both), (ConnectorBench.Success, both), (ConnectorBench.Success, "") })
        {
            bench.Answer = _ => answer;
            bench.Connector.GetContentsAlarm();
            bench.Step();
            // Removing the request from the queue makes the next round look at its own request and
            // not at this one.
            Assert.True(bench.Requests.TryDequeue(out var request));
            Assert.Contains(rest, request.Body);
            Assert.Contains($"\"battlePowerInfos\":[{expected}]", request.Body);
        }
    }

    [Fact]
    public void Starting_a_stage_sends_the_squad_preset_and_the_battle_power()
    {
        // StartStageBattle is given neither a preset nor a mode, so the request has to take both
        // from the local store.
        ClientLocalDataStore.Instance.LastSelectedPresetId = 3;
        ClientLocalDataStore.Instance.LastPresetBattleMode = PresetBattleMode.Stage;
        bench.Connector.StartStageBattle(1, isContinue: true, isRetry: false);
        bench.Step();

        var sent = RecordJson.Read<StartStageBattleRequest>(bench.Requests.Single().Body);
        Assert.Equal((1, 3, true, false, 0, 2), (sent.sceneId, sent.presetId, sent.isContinue, sent.isRetry, sent.battlePower, sent.battleMode));
        Assert.Equal(["OnStartStageBattle"], bench.Scene.Callbacks);
    }
}
