/*
 * Checks that a retreat really ends the fighting, and that a retreat and a victory at nearly the
 * same time don't disturb each other's windows. The tests wait until a fight has started, and then
 * retreat through the battle's own click handlers or remove the enemy team to win at once. After
 * that, they step the world until the result appears and look at the units and windows.
 */
using System.Numerics;
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class RetreatTests : ModeTests
{
    public RetreatTests() : base("Window") { }

    [Theory]
    [InlineData(SceneType.PvPBattleNormal, false)]
    [InlineData(SceneType.PvPBattleTotalWar, false)]
    [InlineData(SceneType.PvPBattleTotalWar, true)]
    [InlineData(SceneType.GuildRaidBoss, false)]
    public void Units_behind_the_result_window_stop_fighting_after_a_retreat(SceneType mode, bool isBetweenSquads)
    {
        Arrange(mode);
        // Has to be set before the battle begins. The clock must be back at the default time scale
        // once the result is shown.
        ClientLocalDataStore.Instance.BattleSpeedUpStep = 3;
        Begin(mode);
        Client.World.StepUntil(Board.IsStartBattle);
        Wait(2);
        if (isBetweenSquads) Board.RemoveAllPlayers(TeamType.Red);
        Battle.OnClick_BattleReturn(isRetreat: true);
        SayYes();
        // Gives the result up to 200 waits of 0.05, which is 10 in total. The loop itself doesn't
        // fail if no result opens.
        for (var i = 0; i < 200 && !Client.World.Scenes.FindComponents<UIWindowBase>().Exists(static window =>
            window.IsOpened && window is (UIBattlePvPResultWindow or UIGuildRaidClearResultWindow)); i++) Wait(0.05f);
        Wait(1);
        Assert.Equal((false, GameFixedConfig.DEFAULT_BATTLE_TIME_SCALE), (Board.IsStartBattle(), Client.World.Clock.TimeScale));
        Assert.All(Board.GetAlivePlayers(), static unit => Assert.Equal(IdleState.Instance, unit.GetCurrentState()));
        // The text contains the id, health and position of the living units, so a hit, a death or
        // a step would change it.
        var before = Health();
        Wait(3);
        Assert.Equal(before, Health());
    }

    [Fact]
    public void The_confirmation_dialog_for_a_retreat_closes_when_the_battle_is_won()
    {
        Arrange(SceneType.PvPBattleNormal);
        Begin(SceneType.PvPBattleNormal);
        Client.World.StepUntil(Board.IsStartBattle);
        Battle.OnClick_BattleReturn(isRetreat: true);
        var question = Client.World.Scenes.FindComponent<UICommonConfirmWindow>()!;
        Assert.True(question.IsOpened);
        Board.RemoveAllPlayers(TeamType.Red);
        Client.World.StepUntil(() => Client.World.Scenes.FindComponent<UIBattlePvPResultWindow>() is { IsOpened: true });
        Assert.False(question.IsOpened);
    }

    /// <summary>The player clicks "Retreat" just after the last hit, and then clicks where the confirmation dialog usually is.</summary>
    [Theory]
    [InlineData(SceneType.PvPBattleNormal, 1)]
    [InlineData(SceneType.PvPBattleTotalWar, 2)]
    public void Confirming_a_retreat_after_the_last_hit_does_not_close_the_result(SceneType mode, int enemySquads)
    {
        Arrange(mode);
        Begin(mode);
        for (var squad = 0; squad < enemySquads; squad++)
        {
            Client.World.StepUntil(Board.IsStartBattle);
            Board.RemoveAllPlayers(TeamType.Red);
            // Without this wait, the next pass could take the fight that is just ending for the
            // fight against the next squad.
            Client.World.StepUntil(static () => !Board.IsStartBattle());
        }

        Battle.OnClick_OptionBtn();
        Wait(1);
        Client.World.Tap(Find<UIBattleOptionWindow>()!.leaveText);
        // Lets at least 100 milliseconds of real time pass, but only 1 of game time.
        for (var i = 0; i < 20; i++)
        {
            Thread.Sleep(5); // Responses from the server need real time.
            Wait(0.05f);
        }

        // A tap that reached a leftover confirmation here would leave the battle, and the result
        // would then not be open at the end.
        Client.World.Service<Input>().Tap(Client.World.Service<Screen>().Size * new Vector2(0.6f, 0.4f));
        Client.World.HammerEnter(static () => { });
        Client.World.StepUntil(IsResultOpen);
    }

    private bool IsResultOpen() => Client.World.Scenes.FindComponent<UIBattlePvPResultWindow>() is { IsOpened: true };

    private static string Health() => string.Join(' ', Board.GetAlivePlayers().Select(static unit => $"{unit.Id}:{unit.GetHpRate()}@{unit.Object.Position}"));
}
