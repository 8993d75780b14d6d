using System.Runtime.CompilerServices;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Presses every usable button in the result of a battle while the connection or the server fails twice. After a lost response or an internal error,
/// the button must do what it promises, and a battle that it starts can be fought to its own result. After any other failure, the game must end or
/// return to the login scene.
/// </summary>
public sealed class ResultTroubleTests : ModeTests
{
    private readonly TroubledLine line;
    private readonly ScriptedPlayer player;
    private SceneType mode;
    private bool isWon;
    private Trouble trouble;

    public ResultTroubleTests() : base("Window")
    {
        Server.Change(1, static player => player.Modes.dailyDungeons.ForEach(static one => one.entranceCount = 100));
        SkipTutorials();
        line = new(Server);
        player = new(Client.World);
        ServerAddresses.NetworkProbes = [Server.Address + "/info/version.gvs"];
        ChooseServer(line);
    }

    public static TheoryData<SceneType, bool, Trouble> EndsAndTroubles
    {
        get
        {
            var data = new TheoryData<SceneType, bool, Trouble>();
            foreach (SceneType mode in Modes)
                foreach (var isWon in new[] { true, false })
                    foreach (var trouble in Enum.GetValues<Trouble>().Except([Trouble.None])) data.Add(mode, isWon, trouble);
            return data;
        }
    }

    private static HttpServerConnector Connector => CommonObject.FindOrCreate().serverConnector;

    private bool IsPassing => trouble is Trouble.Lost or Trouble.Refused;

    [Theory]
    [MemberData(nameof(EndsAndTroubles))]
    internal void Every_button_in_a_battle_result_works_after_connection_or_server_failures(SceneType mode, bool isWon, Trouble trouble)
    {
        (this.mode, this.isWon, this.trouble) = (mode, isWon, trouble);
        Arrange(mode);
        ReachResult();
        HashSet<string> seen = [.. Names()];
        var ways = new Queue<string[]>(seen.Select(static name => new[] { name }));
        while (ways.TryDequeue(out var way))
        {
            if (!Names().Contains(way[0])) ReachResult();
            foreach (var step in way[..^1]) Press(step);
            if (TryMeet(way[^1])) continue;
            // The result's buttons open the same windows in all modes, so it is enough to test these windows in one mode.
            if (mode == SceneType.Stage)
                foreach (var behind in Names().Where(seen.Add)) ways.Enqueue([.. way, behind]);
            player.PressBackKey();
            Wait(1);
        }
    }

    /// <summary>Presses the button while requests fail. Returns whether the button has sent a request.</summary>
    private bool TryMeet(string way)
    {
        var button = Find(way);
        for (var time = 0; time < 2; time++)
        {
            (line.Trouble, line.Requests) = (trouble, 0);
            if (Battle.Exists()) button.Submit();
            else Connector.GetContentsAlarm();
            Wait(2);
            if (line.Requests == 0) return false;
            Assert.Equal(1, line.Requests);
            Assert.Single(player.Answers());
            if (IsPassing) player.Answers()[0].Submit();
        }

        if (IsPassing) GoOn(way);
        else Leave();
        return true;
    }

    /// <summary>Checks that the button starts exactly one battle once the connection works again, and another battle the next time.</summary>
    private void GoOn(string way)
    {
        line.Trouble = Trouble.None;
        if (!Battle.Exists())
        {
            Connector.GetContentsAlarm();
            Wait(1);
            Assert.Empty(player.Answers());
            return;
        }

        HashSet<string> battles = [];
        for (var time = 0; time < 2 && Names().Contains(way); time++)
        {
            line.Requests = 0;
            Press(way);
            Wait(3);
            Assert.Equal(1, line.Requests);
            Assert.False(Battle.Exists());
            Assert.True(battles.Add(Store.stageBattle.token), "The same battle is fought again.");
            Battle = Find<BattleMain>()!;
            WinOrLose();
        }
    }

    private void Leave()
    {
        player.Answers()[0].Submit();
        if (trouble == Trouble.LostSession) Client.World.StepUntil(() => Find<LoginMain>() != null);
        else Assert.True(Client.World.Service<Application>().IsQuitRequested);
        // Prepare the next case, because returning to the game isn't tested here.
        Find<LoginMain>()?.Object.Destroy();
        Wait(1);
        Client.World.Provide(new Application(Client.World));
        line.Trouble = Trouble.None;
        ForgetBattle();
        Client.SignIn("fighter");
    }

    private void ReachResult()
    {
        line.Trouble = Trouble.None;
        Begin(mode);
        WinOrLose();
    }

    /// <summary>
    /// Ends the battle and waits until the result shows all its buttons. If the server didn't know the battle, a refusal would cover the result.
    /// </summary>
    private void WinOrLose()
    {
        End(Battle, isWon);
        Client.World.StepUntil(() =>
        {
            if (Find<UIStoryDialogWindow>() is { IsOpened: true } story) story.OnBackKey();
            return Names().Exists(static name => name.EndsWith("returnBtn"));
        });
        Wait(2);
        Assert.Empty(player.Answers());
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "EndRun")]
    private static extern void End(BattleMain main, bool isWon);

    private void Press(string way)
    {
        Find(way).Submit();
        Wait(0.2f);
    }

    private Button Find(string way) => player.Buttons().First(button => NameOf(button) == way);

    private List<string> Names() => [.. player.Buttons().Select(NameOf).Distinct()];

    private static string NameOf(Button button) => $"{button.Object.GetComponentInParents<UIWindowBase>()!.GetType().Name}/{button.Object.Name}";
}
