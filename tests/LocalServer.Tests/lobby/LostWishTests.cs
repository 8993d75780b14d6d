/*
 * Plays through lost answers in the lobby and checks what the player has paid once the connection
 * works again. Lose carries out a wish while answers are dropped, and the next wish sent through
 * Do lets the client catch up. AssertTruth then holds the client's store against a freshly loaded
 * one, so a test fails if the two still differ.
 */
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>What the server has done, and the lobby has not heard of.</summary>
public sealed class LostWishTests : LobbyVisit
{
    private const int Hero = 1;
    private const int Gold = 304; // For 60 gems, as often as one likes.

    [Fact]
    public void A_purchase_repeated_after_its_answer_was_lost_is_paid_once()
    {
        Enter();
        var gems = Store.account.gem;
        Lose(it => it.OnClick_ConfirmBuyProductId(Gold, 1));
        Assert.Equal(gems, Store.account.gem);
        Assert.Equal(["/shop/buyProduct", "/account/getAccount"], Do(it => it.OnClick_ConfirmBuyProductId(Gold, 1)));
        AssertTruth(gems - 60);
        // No account reload follows this time, which shows that the client has already caught up.
        Assert.Equal(["/shop/buyProduct"], Do(it => it.OnClick_ConfirmBuyProductId(Gold, 1)));
        AssertTruth(gems - 120);
    }

    [Fact]
    public void Whatever_was_missed_is_read_with_the_next_answer()
    {
        Enter();
        var gems = Store.account.gem;
        Lose(it => it.OnClick_ConfirmBuyProductId(Gold, 1));
        Do(it => it.OnClick_CharacterLevelUp(Hero));
        // Only the lost purchase lowers the gems, so the level-up must not cost any.
        AssertTruth(gems - 60);
    }

    [Fact]
    public void A_battle_that_was_never_seen_costs_nothing()
    {
        Enter();
        var points = Store.account.entrancePoint;
        Lose(_ => CommonObject.FindOrCreate().serverConnector.StartStageBattle(1, false, false));
        Do(it => it.OnClick_ConfirmBuyProductId(Gold, 1));
        Assert.Equal((points, points), (Store.account.entrancePoint, Client.FreshStore().account.entrancePoint));
        Do(_ => CommonObject.FindOrCreate().serverConnector.StartStageBattle(1, false, false));
        Assert.True(Client.FreshStore().account.entrancePoint < points);
    }

    [Fact]
    public void Automatic_dice_end_with_the_connection()
    {
        Enter();
        // The dice window has to be open first, because its flag is read at the end.
        Do(it => it.OnClick_CharacterDiceStatusBtn(Hero));
        Lose(it => it.OnClick_DiceAutoConfirmBtn(Hero, CharacterDiceGrade.Legendary, []));
        Assert.False(Find<UICharacterDiceStatusWindow>()!.isAutoDice);
    }

    private void Lose(Action<UI.IUILobbyEventHandler> wish)
    {
        Server.Trials.IsAnswerDropped = true;
        Do(wish);
        // The verdict needs its time.
        for (var i = 0; i < 40; i++) World.Step(0);
        // Switched off only after the waiting frames, so that an answer to a repeated request
        // within them is dropped too.
        Server.Trials.IsAnswerDropped = false;
        Find<UICommonMessageWindow>()?.BackWindow();
    }

    private void AssertTruth(int gems)
    {
        Assert.Equal(gems, Store.account.gem);
        // Comparing the whole store as text also catches missed changes other than gems.
        Assert.Equal(StoreText.Of(Client.FreshStore()), StoreText.Of(Store));
    }
}
