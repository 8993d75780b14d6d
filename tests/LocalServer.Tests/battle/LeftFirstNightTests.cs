/*
 * Leaves the first night's battle in several ways and checks that the account still gains
 * experience. Each way is a delegate that gets the test instance, because the static test data
 * exists without one.
 */
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class LeftFirstNightTests : InterruptedBattleTests
{
    private const int FirstNight = 500;

    public static TheoryData<string, Action<LeftFirstNightTests>> Ways => new()
    {
        { "retreat from the board", static it => it.Retreat() },
        {
            "retreat from a fight", static it =>
            {
                it.PressStart();
                it.Retreat();
            }
        },
        { "lose all lives", static it => it.LoseAllLives() },
    };

    /// <summary>It does not come again.</summary>
    [Theory]
    [MemberData(nameof(Ways))]
    public void Whoever_leaves_the_first_night_takes_its_presents_along(string way, Action<LeftFirstNightTests> leave)
    {
        Server.Change(1, static player => player.Progress.scenes = []);
        EnterStage(FirstNight);
        Wait(2);
        Battle.OnClick_SaleSlot(0, default);
        var before = Store.account.exp;
        leave(this);
        // Gives the result window at most 100 waits of 0.1 seconds. Running out of time is no
        // failure here, so the assertion below can name the way that gave nothing.
        for (var i = 0; i < 100 && !Client.World.Scenes.FindComponents<UIBattleStageResultWindow>().Exists(static window => window.IsOpened); i++) Wait(0.1f);
        Assert.True(Store.account.exp > before, way);
    }

    private void Retreat()
    {
        Battle.OnClick_BattleReturn(isRetreat: true);
        SayYes();
    }

    private void LoseAllLives()
    {
        // Removing the blue units loses one fight per pass, and the wait lets its end play out.
        // The loop stops when no lives are left and the run is gone.
        while (HasRun)
        {
            PressStart();
            Board.RemoveAllPlayers(TeamType.Blue);
            Wait(8);
        }
    }
}
