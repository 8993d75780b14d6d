using System.Reflection;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>The back key can be pressed at any moment, and never takes away what a battle waits for.</summary>
public sealed class BackKeyTests : ModeTests
{
    private const int Presses = 10;

    public BackKeyTests() : base("Window") { }

    [Theory]
    [MemberData(nameof(Modes))]
    public void A_battle_leads_to_its_end_with_an_elbow_on_the_back_key(SceneType mode)
    {
        Arrange(mode);
        Train();
        Begin(mode);
        new ScriptedPlayer(Client.World).PlayToEnd(Presses);
        Assert.NotNull(Find<LobbyMain>());
        Assert.Empty(ClientLocalDataStore.Instance.GetBattleReport());
    }

    [Theory]
    [MemberData(nameof(Formations))]
    public void A_formation_is_set_up_with_an_elbow_on_the_back_key(SavedFormationBattleMode mode, Action<LobbyMain> begin)
    {
        if (mode == SavedFormationBattleMode.GuildRaid1) FoundGuild();
        Start(begin);
        Assert.NotNull(Find<BattleMain>());
        Assert.True(new ScriptedPlayer(Client.World).ReachesBoard(Presses));
    }

    [Fact]
    public void Both_squads_of_a_total_war_are_set_up_with_an_elbow_on_the_back_key()
    {
        ArrangeTotalWar();
        var player = new ScriptedPlayer(Client.World);
        foreach (var save in new[] { Battle.OnClick_TotalWarPvPAFormationBtn, Battle.OnClick_TotalWarPvPBFormationBtn })
        {
            Assert.True(player.ReachesBoard(Presses));
            Battle.OnClick_BuyAllCharacter();
            save();
            SayYes();
        }

        Assert.NotNull(Find<LobbyMain>());
        Assert.Equal(6, Store.savedFormation.savedFormation.Count);
    }

    /// <summary>Also over a battle that does not expect the window just now.</summary>
    [Fact]
    public void No_window_of_a_battle_leaves_it_stuck()
    {
        var deadEnds = new List<string>();
        // Only who has no account yet is asked for a name, and no battle begins without one.
        foreach (var name in SceneWindows.Battle.Concat(SceneWindows.Common).Except([nameof(UISetNicknameWindow)]))
        {
            if (Find<BattleMain>() == null) EnterStage(1);
            Wait(6);
            var windows = (UIWindowController)typeof(GameMain)
                .GetField("windowController", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Find<BattleMain>())!;
            var window = Client.World.Scenes.FindComponents<UIWindowBase>(includeHidden: true).Find(one => one.Object.Name == name);
            Assert.True(window != null, name);
            windows.OpenWindow(window);
            if (new ScriptedPlayer(Client.World).ReachesBoard(Presses)) continue;
            deadEnds.Add(name);
            ForgetBattle();
            EnterStage(1);
        }

        deadEnds.MustBeNone();
    }
}
