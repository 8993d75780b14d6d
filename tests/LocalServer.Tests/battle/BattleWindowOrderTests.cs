/*
 * Opens windows over a battle on stage 1 and checks their order, their reaction to early clicks
 * and the messages above them. WindowWays and RestlessHand do the clicking and collect faults, so
 * a test reports them together at the end. Each test starts with BeginAnew, and the first one
 * repeats it whenever a click has left the battle.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Opens every window above a prepared battle, except tutorials and messages, and checks where its controls lead.</summary>
public sealed class BattleWindowOrderTests : ModeTests
{
    public BattleWindowOrderTests() : base("Window") { }

    [Fact]
    public void A_battle_window_opened_from_another_one_appears_on_top_and_closes_first()
    {
        var ways = new WindowWays(Client.World, () => Wait(1));
        // For each window, the loop below tries one way after another until TryUse finds no more.
        // Battle is passed anew each time, because entering the stage again replaces it.
        BeginAnew();
        // Only players without an account are asked for a name.
        foreach (var name in SceneWindows.BattleBoard.Concat(SceneWindows.Battle).Concat(SceneWindows.Common).Except([nameof(UISetNicknameWindow)]))
            for (var i = 0; ways.TryUse(Battle, name, i); i++)
                if (Find<BattleMain>() == null) BeginAnew();
        ways.Faults.MustBeNone();
        // Without a lower limit the test would also pass if no ways were found at all.
        Assert.True(ways.Found.Count >= 10, $"Only {ways.Found.Count} ways between windows were found.");
    }

    [Fact]
    public void Battle_windows_that_open_by_themselves_ignore_clicks_for_a_moment()
    {
        BeginAnew();
        // The pause is only two steps of the world, so clicks can fall into the short time after a
        // window opens.
        var hand = new RestlessHand(Client.World, SceneParts.WindowsOf(Battle), () => Wait(0.1f));
        hand.MeetAll(SceneWindows.Battle);
        hand.Faults.MustBeNone();
        Assert.True(hand.Windows > 10, $"Only {hand.Windows} windows had something to press.");
    }

    [Fact]
    public void Clicking_the_board_while_the_stage_shop_is_collapsed_shows_a_reminder_of_its_offers()
    {
        BeginAnew();
        var offer = SceneParts.WindowsOf(Battle).OpenWindowType<UIBattleStageShopWindow>()!;
        var screen = Client.World.Service<Screen>().Size;
        // While the shop is still expanded, a tap near the left edge must bring no reminder. This
        // shows that the later one comes from collapsing it.
        Assert.False(IsTold(screen * new Vector2(0.03f, 0.5f)));
        Client.World.Tap(offer.onOffBtn);
        Assert.True(IsTold(screen / 2));
        // A collapsed shop still counts as open, so the tap on the board must not have closed it.
        Assert.True(offer.IsOpened);

        bool IsTold(Vector2 place)
        {
            Wait(1);
            Client.World.Service<Input>().Tap(place);
            Wait(0.3f);
            return Find<UIToastMessageWindow>()!.IsOpened;
        }
    }

    [Fact]
    public void No_toast_message_stays_open_above_the_battle_settings()
    {
        BeginAnew();
        // Asking for new offers now raises a toast, which the next line confirms. Otherwise its
        // absence at the end would prove nothing.
        Battle.OnClick_RefreshSaleCharacters();
        Assert.True(Find<UIToastMessageWindow>()!.IsOpened);
        Battle.OnClick_OptionBtn();
        Wait(3);
        Assert.Equal((true, false), (Find<UIBattleOptionWindow>()!.IsOpened, Find<UIToastMessageWindow>()!.IsOpened));
    }

    private void BeginAnew()
    {
        // The old battle's managers are shared by the whole program, so they must be destroyed
        // before the stage is entered again.
        ForgetBattle();
        EnterStage(1);
    }
}
