/*
 * Checks the relays that pass events from windows to the observers of a scene. Each test creates a
 * relay, adds observers made by EventRecorder and raises events on the relay, then reads from the
 * recorders what came through, in which order and with which arguments.
 */
using System.Numerics;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Tests.UI;

public class EventRelayTests
{
    [Fact]
    public void All_observers_receive_an_event_in_order_and_the_last_one_decides_the_result()
    {
        // A relay without observers answers false.
        var relay = new UIBattleEventHandler();
        Assert.False(relay.OnClick_BattleStart());

        var order = new List<int>();
        foreach (var (number, answer) in new[] { (1, true), (2, false), (3, true) })
        {
            var (observer, recorder) = EventRecorder.Create<IUIBattleEventHandlerObserver>();
            recorder.Result = answer;
            recorder.On = (_, _) => order.Add(number);
            relay.AddObserver(observer);
        }

        // The second observer answers false, so true shows that the observers need not agree. The
        // order also shows that no answer stops the event on its way.
        Assert.True(relay.OnClick_BattleStart());
        Assert.Equal([1, 2, 3], order);
    }

    [Fact]
    public void The_arguments_of_an_event_arrive_unchanged()
    {
        var relay = new UILobbyEventHandler();
        var (observer, recorder) = EventRecorder.Create<IUILobbyEventHandlerObserver>();
        relay.AddObserver(observer);
        relay.OnClick_SkillIcon(7, new Vector3(1, 2, 3));
        relay.OnClick_ShopBtn(ShopDisplayCategory.Daily);
        Assert.Equal([7, new Vector3(1, 2, 3)], recorder.Calls[0].Arguments);
        Assert.Equal([ShopDisplayCategory.Daily], recorder.Calls[1].Arguments);
    }

    [Fact]
    public void Events_that_do_not_concern_the_current_scene_are_ignored()
    {
        var login = new UILoginEventHandler();
        var (loginObserver, heardAtLogin) = EventRecorder.Create<IUILoginEventHandlerObserver>();
        login.AddObserver(loginObserver);
        login.PlaySound(UISoundEffectType.Button_Normal);
        login.OnClick_ConfirmBuyProductId(1, 1);
        login.OnSetNickNameSummit("Quill");
        // The sound and the purchase were raised first but end in the relay, so the nickname event
        // is the sole entry.
        Assert.Equal([nameof(login.OnSetNickNameSummit)], heardAtLogin.Names);

        var battle = new UIBattleEventHandler();
        var (battleObserver, heardInBattle) = EventRecorder.Create<IUIBattleEventHandlerObserver>();
        battle.AddObserver(battleObserver);
        battle.OnReward_CharacterStory(1, 1);
        Assert.Empty(heardInBattle.Names);
    }
}
