/*
 * Lets a scripted player press the back key again and again while battles are played, formations
 * are set up and windows are open. The tests then check that the battle ends in the lobby, or that
 * the board can still be reached. The last test opens each window through the battle's own window
 * controller and collects those that can't be left.
 */
using System.Reflection;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks that the back key can be pressed at any time, and never closes anything that a battle waits for.</summary>
public sealed class BackKeyTests : ModeTests
{
    private const int Presses = 10;

    public BackKeyTests() : base("Window") { }

    [Theory]
    [MemberData(nameof(Modes))]
    public void Every_battle_can_be_finished_even_if_the_back_key_is_pressed_repeatedly(SceneType mode)
    {
        Arrange(mode);
        Train();
        Begin(mode);
        new ScriptedPlayer(Client.World).PlayToEnd(Presses);
        Assert.NotNull(Find<LobbyMain>());
        // Reaching the lobby isn't enough: a battle that ended properly must leave no battle
        // report on the device.
        Assert.Empty(ClientLocalDataStore.Instance.GetBattleReport());
    }

    [Theory]
    [MemberData(nameof(Formations))]
    public void The_board_for_setting_up_a_formation_opens_even_if_the_back_key_is_pressed_repeatedly(
        SavedFormationBattleMode mode, Action<LobbyMain> begin)
    {
        if (mode == SavedFormationBattleMode.GuildRaid1) FoundGuild();
        Start(begin);
        Assert.NotNull(Find<BattleMain>());
        Assert.True(new ScriptedPlayer(Client.World).ReachesBoard(Presses));
    }

    [Fact]
    public void Pressing_the_back_key_repeatedly_does_not_stop_players_from_saving_both_total_war_squads()
    {
        ArrangeTotalWar();
        var player = new ScriptedPlayer(Client.World);
        // Both methods are bound to the current battle here, before the first save, so saving the
        // first squad must not leave the scene.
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

    /// <summary>This includes windows that the battle doesn't expect at this point.</summary>
    [Fact]
    public void Every_window_that_can_open_over_a_battle_can_be_closed()
    {
        // Collects the names instead of stopping at the first, so that one run reports all windows
        // that can't be closed.
        var deadEnds = new List<string>();
        // Only players without an account are asked for a name, and they can't start a battle.
        foreach (var name in SceneWindows.Battle.Concat(SceneWindows.Common).Except([nameof(UISetNicknameWindow)]))
        {
            // Closing the previous window may have led out of the battle, so it is entered again
            // only when needed.
            if (Find<BattleMain>() == null) EnterStage(1);
            Wait(6);
            // The field is looked up on GameMain because reflection doesn't find private fields of
            // a base class through a derived one.
            var windows = (UIWindowController)typeof(GameMain)
                .GetField("windowController", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Find<BattleMain>())!;
            var window = Client.World.Scenes.FindComponents<UIWindowBase>(includeHidden: true).Find(one => one.Object.Name == name);
            Assert.True(window != null, name);
            windows.OpenWindow(window);
            if (new ScriptedPlayer(Client.World).ReachesBoard(Presses)) continue;
            // The stuck window would still cover the board for the next name, so the battle is
            // discarded and started afresh.
            deadEnds.Add(name);
            ForgetBattle();
            EnterStage(1);
        }

        deadEnds.MustBeNone();
    }
}
