/*
 * Clicks the lit buttons of battle windows one after another, presses Enter many times after each
 * click, and counts how often the player pays. NextButton picks a button that hasn't been clicked
 * yet, and the window is opened anew for each one, since a click may have closed or changed it. In
 * shops a payment is a drop in battle gold; on result windows it is a request recorded by a Till
 * between client and server. The tests collect double payments in faults and the names of paying
 * buttons in paid, and judge both only at the end.
 */
using System.Runtime.CompilerServices;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// The same as <see cref="ManyEntersTests"/>, but in battles: however often Enter is pressed after a click, the click pays only once and its result
/// stays visible.
/// </summary>
public sealed class ManyEntersInBattleTests : ModeTests
{
    private const int Stage = 1;

    /// <summary>The maximum number of buttons with the same name that are clicked, because all cells of a list work alike.</summary>
    private const int MostAlike = 2;

    /// <summary>The minimum number of frames for which the window with a round's reward must be open.</summary>
    private const int LongEnough = 10;

    private readonly List<string> faults = [];
    /// <summary>
    /// Guards against an empty success: if no button cost anything, the absence of double payments
    /// would prove nothing.
    /// </summary>
    private readonly SortedSet<string> paid = [];

    public ManyEntersInBattleTests() : base("Window")
    {
        // Many battles are started in a row here, and they must not fail for lack of entrance
        // points.
        Server.Change(1, static player => player.Account.entrancePoint = 1000);
        SkipTutorials();
    }

    private World World => Client.World;

    private BattleData Data => DataOf(Battle);

    [Fact]
    public void Pressing_Enter_repeatedly_after_a_click_in_a_battle_shop_charges_the_player_only_once()
    {
        HashSet<string> clicked = [];
        while (TryClick(OpenBoard, clicked)) { }
        while (TryClick(OpenEquipmentShop, clicked)) { }
        faults.MustBeNone();
        Assert.True(paid.Count >= 4, $"Only {string.Join(", ", paid)} cost something.");
    }

    [Theory]
    [InlineData(StageRoundType.RandomItem, 2, 0)]
    [InlineData(StageRoundType.NormalShop, 3, 1)]
    [InlineData(StageRoundType.SelectItem, 4, 0)]
    [InlineData(StageRoundType.Roulette, 11, 1)]
    public void Pressing_Enter_repeatedly_neither_hides_round_rewards_nor_charges_the_player_twice(StageRoundType type, int round, int sells)
    {
        var row = ClientDataStore.Instance.GetStageRound(SceneType.Stage, round, false)!;
        // Makes sure that the game data still has the expected kind of reward in this round, or
        // the test would check another window.
        Assert.Equal(type, row.ERoundType);
        OpenBoard();
        var reward = OpenReward(row);
        var seen = 0;
        // Counts the frames in which the reward is open while Enter is pressed. A window that the
        // first press closes would fall short of LongEnough.
        World.HammerEnter(() => seen += reward.IsOpened ? 1 : 0);
        Assert.True(seen >= LongEnough, $"It was seen for {seen} frames.");

        HashSet<string> clicked = [];
        while (TryClick(OpenAnew, clicked)) { }
        faults.MustBeNone();
        Assert.True(paid.Count >= sells, "Nothing cost anything.");

        UIWindowBase OpenAnew()
        {
            OpenBoard();
            var opened = OpenReward(row);
            Wait(1);
            return opened;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pressing_Enter_repeatedly_on_a_battle_result_charges_the_player_for_only_one_new_battle(bool isWon)
    {
        using var till = new Till(Server);
        var connector = CommonObject.FindOrCreate().serverConnector;
        HashSet<string> clicked = [];
        while (TryLeave()) { }
        faults.MustBeNone();
        Assert.NotEmpty(paid);

        bool TryLeave()
        {
            ForgetBattle();
            EnterStage(Stage);
            // The client is redirected only after the stage has been entered, so the Till stands
            // in the way of what follows the result.
            connector.SetIpAddress(till.Address);
            if (isWon) Battle.SendCheat("ClearStage", []);
            else EndRunOf(Battle, isWon: false);
            var result = WaitForResult();
            if (NextButton(result, clicked) is not { Button: { } button } next) return false;
            // Drops what was recorded before the click, so that the count belongs to this button
            // alone.
            till.Payments.Clear();
            World.Tap(button);
            World.HammerEnter(static () => { });
            // A payment may still be on its way when the presses end, so the count has to wait for
            // the connector.
            World.StepUntil(() => !connector.IsBusy);
            if (till.Payments.Count > 0) paid.Add(next.Name);
            if (till.Payments.Count > 1) faults.Add($"{next.Name} pays for {string.Join(", ", till.Payments)}");
            return true;
        }
    }

    [Fact]
    public void The_roulette_prize_stays_visible_while_Enter_is_pressed_repeatedly()
    {
        OpenBoard();
        Battle.OnClick_OpenRouletteBtn();
        Wait(1);
        var wheel = Find<UIBattleRouletteWindow>()!;
        World.Tap(wheel.rouletteBtn);
        // Presses Enter until the prize shows, in at most five rounds. If it still isn't there,
        // the check below fails, as it does when a later press hides the prize.
        for (var i = 0; i < 5 && !wheel.resultObj.IsActive; i++) World.HammerEnter(static () => { });
        World.HammerEnter(() => Assert.True(wheel.IsOpened && wheel.resultObj.IsActive));
    }

    /// <summary>
    /// Reaches a private field by its name. If the field is renamed, this still compiles but throws
    /// when it is called, and the same goes for the two methods below.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "battleData")]
    private static extern ref BattleData DataOf(BattleMain main);

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "OpenReward")]
    private static extern void OpenRewardOf(BattleMain main, ClientStageRound round);

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "EndRun")]
    private static extern void EndRunOf(BattleMain main, bool isWon);

    private UIBattleStageResultWindow WaitForResult()
    {
        World.StepUntil(() =>
        {
            // A story may open before the result and would hold it back, so it is closed whenever
            // it appears.
            if (Find<UIStoryDialogWindow>() is { IsOpened: true } story) story.OnBackKey();
            return World.Scenes.FindComponents<UIBattleStageResultWindow>().Exists(static result => result.returnBtn.Object.IsActive);
        });
        Wait(1);
        // A level-up window may lie over the result, whose buttons are to be clicked next.
        SceneParts.WindowsOf(Battle).CloseWindow<UIAccountLevelUpWindow>(isCheckOnlyBaseWindow: false);
        return World.Scenes.FindComponents<UIBattleStageResultWindow>()[0];
    }

    private UIWindowBase OpenReward(ClientStageRound round)
    {
        // The item has to be set before the call below, which opens the reward window.
        Data.PendingRewards.droppedItemId = ClientDataStore.Instance.GetBattleEquipmentGrade(1)[0].Id;
        OpenRewardOf(Battle, round);
        return SceneParts.WindowsOf(Battle).Top!;
    }

    /// <summary>Opens the board and skips to the second round, because only heroes are for sale in the first round.</summary>
    private UIWindowBase OpenBoard()
    {
        ForgetBattle();
        EnterStage(Stage);
        // Close the story that opens first.
        Assert.True(new ScriptedPlayer(World).ReachesBoard(backKeys: 0));
        // Round and gold are changed directly in the data, so the windows must be refreshed to
        // offer what fits them.
        Data.ForceSetStageRound(2);
        Data.ChangeBattleGold(500);
        SceneParts.WindowsOf(Battle).RefreshWindow();
        Wait(1);
        return Find<UIBattleWaitingWindow>()!;
    }

    private UIWindowBase OpenEquipmentShop()
    {
        OpenBoard();
        Battle.OnClick_OpenEquipmentShop();
        Wait(1);
        return Find<UIBattleItemShopWindow>()!;
    }

    /// <summary>
    /// Names a button by window type, object name and position among its namesakes. Of three lit
    /// buttons with one name, only numbers 0 and 1 are taken. Add returns false for a name already
    /// clicked, and the search stops at the first new one, so a call marks just one button. When
    /// none is left, the default pair with a null button ends the callers' loops.
    /// </summary>
    private static (string Name, Button? Button) NextButton(UIWindowBase window, HashSet<string> clicked) =>
        window.Object.GetComponentsInChildren<Button>().Where(static button => button.IsLit())
            .GroupBy(static button => button.Object.Name)
            .SelectMany(same => same.Take(MostAlike).Select((button, at) => (Name: $"{window.GetType().Name}/{same.Key} {at}", Button: (Button?)button)))
            .FirstOrDefault(one => clicked.Add(one.Name));

    private bool TryClick(Func<UIWindowBase> open, HashSet<string> clicked)
    {
        if (NextButton(open(), clicked) is not { Button: { } button } next) return false;
        var (gold, payments) = (Data.BattleGold, 0);
        World.Tap(button);
        World.HammerEnter(Look);
        if (payments > 0) paid.Add(next.Name);
        if (payments > 1) faults.Add($"{next.Name} pays {payments} times");
        return true;

        void Look()
        {
            // The click may have left the battle, and then there is no gold left to read.
            if (!Battle.Exists()) return;
            // Compares with the frame before and not with the start: 500, 450, 400 counts as two
            // payments. Updating gold after a rise as well keeps income from hiding a later
            // payment.
            if (Data.BattleGold < gold) payments++;
            gold = Data.BattleGold;
        }
    }
}
