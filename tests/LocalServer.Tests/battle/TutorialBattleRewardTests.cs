/*
 * Checks that a player who doesn't finish the tutorial battle still gets its rewards, and gets
 * them only once. One test leaves the battle in several ways and compares the account's
 * experience, while the others start further battles and read the mails in the server's data. Each
 * test first empties the stored scenes of player 1, and the mails too where it counts them, so
 * that earlier progress can't affect the result.
 */
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class TutorialBattleRewardTests : InterruptedBattleTests
{
    private const int TutorialBattle = 500;

    /// <summary>
    /// The rows are made without a test instance, so each action takes the instance as its
    /// parameter.
    /// </summary>
    public static TheoryData<string, Action<TutorialBattleRewardTests>> Ways => new()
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

    /// <summary>The tutorial battle isn't offered again.</summary>
    [Theory]
    [MemberData(nameof(Ways))]
    public void Players_who_leave_the_tutorial_battle_early_still_get_its_rewards(string way, Action<TutorialBattleRewardTests> leave)
    {
        Server.Change(1, static player => player.Progress.scenes = []);
        EnterStage(TutorialBattle);
        Wait(2);
        Battle.OnClick_SaleSlot(0, default);
        var before = Store.account.exp;
        leave(this);
        // Polls for the result window for up to 100 times 0.1 seconds. Running out of time isn't
        // reported here, but shows in the assertion if the experience hasn't risen.
        for (var i = 0; i < 100 && !Client.World.Scenes.FindComponents<UIBattleStageResultWindow>().Exists(static window => window.IsOpened); i++) Wait(0.1f);
        Assert.True(Store.account.exp > before, way);
    }

    /// <summary>
    /// The client sends no report if the player doesn't continue an interrupted tutorial battle, so the server notices it only when the next battle
    /// starts. New players can also start event battles, so one of the cases is an event.
    /// </summary>
    [Theory]
    [InlineData(SceneType.Stage)]
    [InlineData(SceneType.EventScarecrowDungeon)]
    public void The_rewards_of_an_abandoned_tutorial_battle_are_mailed_exactly_once(SceneType next)
    {
        Server.Change(1, static player => (player.Progress.scenes, player.Trade.mails) = ([], []));
        EnterStage(TutorialBattle);
        Wait(2);
        Battle.OnClick_SaleSlot(0, default);
        Restart();
        AwaitQuestion().OnClick_Cancel();
        // Declining to continue sends no mail yet; the mails come with the start of the next
        // battle.
        Assert.Empty(Presents());
        Start(BattleWays.To(next));
        Assert.Equal([(RewardType.Item, 3), (RewardType.Gold, 2000), (RewardType.AccountExp, 60)], Presents());

        // Starting two more battles must leave the three mails as they are, without a second set.
        BeginStages(TutorialBattle, 1);
        Assert.Equal(3, Presents().Count());
    }

    [Fact]
    public void The_rewards_of_the_tutorial_battle_are_not_mailed_if_the_player_has_to_play_it_again()
    {
        // Unlike the test above, this one also empties the tutorials, and then the start of the
        // next stage must send nothing.
        Server.Change(1, static player => (player.Progress.scenes, player.Progress.tutorials, player.Trade.mails) = ([], [], []));
        BeginStages(TutorialBattle, 1);
        Assert.Empty(Presents());
    }

    private void BeginStages(params int[] stages)
    {
        // Sends the requests directly, without going through the client's screens.
        foreach (var stage in stages) Client.Get<StartStageBattleResponse>(it => it.StartStageBattle(stage, false, false));
    }

    private IEnumerable<(RewardType, int)> Presents() =>
        Server.Realm.Players.Find(1)!.Trade.mails.Select(static mail => ((RewardType)mail.rewardType, mail.rewardCount));

    private void Retreat()
    {
        Battle.OnClick_BattleReturn(isRetreat: true);
        SayYes();
    }

    private void LoseAllLives()
    {
        // Each pass starts a fight, removes the player's units to lose it, and waits 8 seconds
        // before the next one. The loop ends when the run is gone.
        while (HasRun)
        {
            PressStart();
            Board.RemoveAllPlayers(TeamType.Blue);
            Wait(8);
        }
    }
}
