/*
 * Runs lobby actions whose responses are dropped and checks that client and server agree again
 * afterwards. Each test enters the lobby and passes one action to Lose, which drops responses only
 * until its waiting frames are over. Later actions go through Do, whose returned request paths
 * show how the client catches up. AssertTruth compares the client's store with a fresh one.
 */
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks requests that the server has carried out, but whose responses never reached the lobby.</summary>
public sealed class LostResponseTests : LobbyVisit
{
    private const int Hero = 1;
    private const int Gold = 304; // A product that costs 60 gems and has no purchase limit.

    [Fact]
    public void A_purchase_retried_after_a_lost_response_is_charged_only_once()
    {
        Enter();
        var gems = Store.account.gem;
        Lose(it => it.OnClick_ConfirmBuyProductId(Gold, 1));
        Assert.Equal(gems, Store.account.gem);
        // The retry also reloads the account, and both attempts together cost 60. Starting at 500
        // gems, the client shows 500 after the loss, 440 here and 380 after the next purchase.
        Assert.Equal(["/shop/buyProduct", "/account/getAccount"], Do(it => it.OnClick_ConfirmBuyProductId(Gold, 1)));
        AssertTruth(gems - 60);
        Assert.Equal(["/shop/buyProduct"], Do(it => it.OnClick_ConfirmBuyProductId(Gold, 1)));
        AssertTruth(gems - 120);
    }

    [Fact]
    public void Changes_missed_because_of_a_lost_response_are_loaded_with_the_next_response()
    {
        Enter();
        var gems = Store.account.gem;
        Lose(it => it.OnClick_ConfirmBuyProductId(Gold, 1));
        Do(it => it.OnClick_CharacterLevelUp(Hero));
        AssertTruth(gems - 60);
    }

    [Fact]
    public void A_battle_costs_no_entrance_points_if_the_response_to_its_start_request_is_lost()
    {
        Enter();
        var points = Store.account.entrancePoint;
        Lose(_ => CommonObject.FindOrCreate().serverConnector.StartStageBattle(1, false, false));
        Do(it => it.OnClick_ConfirmBuyProductId(Gold, 1));
        // The fresh store is checked too, because the client's own points would look unchanged
        // even if the server had deducted some.
        Assert.Equal((points, points), (Store.account.entrancePoint, Client.FreshStore().account.entrancePoint));
        Do(_ => CommonObject.FindOrCreate().serverConnector.StartStageBattle(1, false, false));
        Assert.True(Client.FreshStore().account.entrancePoint < points);
    }

    [Fact]
    public void Automatic_dice_rolls_stop_when_the_connection_is_lost()
    {
        Enter();
        Do(it => it.OnClick_CharacterDiceStatusBtn(Hero));
        Lose(it => it.OnClick_DiceAutoConfirmBtn(Hero, CharacterDiceGrade.Legendary, []));
        Assert.False(Find<UICharacterDiceStatusWindow>()!.isAutoDice);
    }

    private void Lose(Action<UI.IUILobbyEventHandler> action)
    {
        Server.SimulatedFailures.IsResponseDropped = true;
        Do(action);
        // The game needs some time to find out that the response is lost.
        for (var i = 0; i < 40; i++) World.Step(0);
        // Responses must arrive again before the caller's next action, or the retry would be lost
        // as well.
        Server.SimulatedFailures.IsResponseDropped = false;
        Find<UICommonMessageWindow>()?.BackWindow();
    }

    private void AssertTruth(int gems)
    {
        Assert.Equal(gems, Store.account.gem);
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
    }
}
