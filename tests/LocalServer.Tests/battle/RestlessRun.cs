/*
 * Plays one battle run frame by frame until a result window opens, and returns a diary that can be
 * compared with the diary of another run. Play begins the run, and then lets Fidget disturb it if
 * there is a seed, lets Act take the next step in every fourth frame, and steps the world. Act
 * takes its decisions without the seed, so only the disturbances differ between a calm and a
 * restless run. Restart replaces Battle while the run goes on, so Data reads the run from the
 * current battle at each use.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Engine;
using Karvex.Battle;
using Karvex.LocalServer.Storage;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>The moments in a round at which the program can end.</summary>
internal enum RoundMoment
{
    /// <summary>
    /// The order of the moments matters, because Fidget adds their numbers, from 0 for Banner to 5
    /// for Result, to the round when it chooses where the program ends.
    /// </summary>
    Banner,
    Preparation,
    Reward,
    Fight,
    LastBlow,
    Result,
}

/// <summary>
/// Plays a whole run with all windows, banners and rewards. Only the fights are short, because the test ends them itself. In modes with several
/// lives, one round is lost. The random numbers are the same in every frame, so that two runs can be compared.
/// </summary>
internal sealed class RestlessRun : ModeTests
{
    private const int LostRound = 3;
    private const int Scarecrow = 3;
    private const int LooksAtFight = 3;
    private const int MostFrames = 30_000;

    private readonly SceneType mode;
    private readonly Random? hands;
    private readonly int firstEnd;
    private readonly HashSet<(int Round, RoundMoment Moment)> ends = [];
    private readonly List<string> diary = [];
    private (int Round, int Lives) prepared;
    private int looks;
    /// <summary>
    /// The horizontal position of the touching finger as a share of the screen's width, or null
    /// while nothing is touched.
    /// </summary>
    private float? finger;
    private List<BattlePlayer>? hidden;

    /// <param name="seed">The seed of a restless player whose program ends again and again, or null for a calm player.</param>
    public RestlessRun(SceneType mode, int? seed) : base("Window")
    {
        (this.mode, firstEnd) = (mode, seed ?? 0);
        hands = seed is { } one ? new(one) : null;
        Server.Change(1, static player =>
        {
            player.Roster.artifacts.Add(new() { did = Scarecrow });
            foreach (var slot in player.Squads.artifacts.Where(static slot => slot.position == 0)) slot.did = Scarecrow;
        });
        SkipTutorials();
        Arrange(mode);
        // The state is set again in this phase of the frames, so the number of draws in earlier
        // frames can't influence later ones. Act also sets it, because its clicks happen between
        // two steps.
        World.On(FramePhase.Deliver, ThrowSameDice);
    }

    private World World => Client.World;
    private BattleData Data => DataOf(Battle);
    private List<UIWindowBase> OpenWindows => World.Scenes.FindComponents<UIWindowBase>().FindAll(static window => window.IsOpened);

    /// <summary>Plays the run, and returns the player's possessions before each fight that can be prepared, and at the end.</summary>
    public List<string> Play()
    {
        Begin(mode);
        for (var frame = 0; !OpenWindows.Exists(IsResult); frame++)
        {
            // A run that gets stuck fails here after 30,000 frames, with the open windows and the
            // last three diary entries as clues.
            Assert.True(frame < MostFrames, $"{mode} leads nowhere: {string.Join(' ', OpenWindows)}\n{string.Join('\n', diary.TakeLast(3))}");
            if (hands != null) Fidget(hands);
            if (frame % 4 == 0) Act();
            World.Step(0);
            if (hands == null) LookBehindCover();
        }

        // The last entry is the player's stored data from the server, so the comparison also
        // covers what the run has paid out.
        diary.Add(Encoding.UTF8.GetString(Json.Write(Server.Realm.Players.Find(1)!.Pack)));
        return diary;
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "battleData")]
    private static extern ref BattleData DataOf(BattleMain main);

    /// <summary>
    /// Returns a reference to the private field, so that ThrowSameDice can write to it. The name
    /// must match the field exactly, or the call fails at run time.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "state")]
    private static extern ref ulong StateOf(RandomSource dice);

    private bool IsPreparing => InterruptedRun.State != InterruptedRunState.Fought && Moment() == RoundMoment.Preparation
        && Data.PendingRewards.rewardRound == 0 && Find<UIBattleWaitingWindow>()!.startWaitingBattleBtn.IsInteractable;

    private static bool IsResult(UIWindowBase window) =>
        window is UIBattleClearResultBaseWindow or UIGuildRaidClearResultWindow or UIBattlePvPResultWindow or UIBattleGroundClearWindow;

    private T? Open<T>() where T : UIWindowBase => World.Scenes.FindComponent<T>() is { IsOpened: true } window ? window : null;

    private void ThrowSameDice() => StateOf(World.GameRandom) = 7;

    /// <summary>Checks that the board never fades out and in again without a change.</summary>
    private void LookBehindCover()
    {
        var isDark = Open<UIBattleStateWindow>() is { blockerImage.Alpha: 1 };
        var units = Board.GetAlivePlayers();
        // Compares the units of the last dark frame with those of the first frame that isn't dark.
        // The same units in the same order mean that the cover has hidden no change.
        Assert.False(!isDark && hidden != null && hidden.SequenceEqual(units), "The same board has faded out and in.");
        hidden = isDark ? [.. units] : null;
    }

    private void Act()
    {
        ThrowSameDice();
        if (Board.IsStartBattle())
        {
            // The fight goes on during the first three looks and is ended at the fourth, so a
            // restless player has at least 12 frames in which to disturb it.
            if (++looks > LooksAtFight) Strike();
            return;
        }

        looks = 0;
        // Rewards come first. TryTakeReward also returns true if its window is open but can't be
        // used yet, so nothing else is pressed in the meantime.
        if (TryTakeReward()) return;
        if (Open<UIStoryDialogWindow>() is { } story) story.OnBackKey();
        else if (Open<UIBattleOptionWindow>() is { } options) options.OnBackKey();
        else if (Open<UICommonConfirmWindow>() is { } question) question.OnClick_Confirm();
        else if (Open<UICommonMessageWindow>() is { } message) message.OnBackKey();
        else if (IsPreparing) StartFight();
    }

    private void StartFight()
    {
        var run = Data;
        // Prepares and writes only once for each pair of round and lives. A lost round that is
        // repeated with fewer lives gets a new entry, but a restart in the same round doesn't, so
        // both diaries keep the same length.
        if (prepared != (run.GetCurrentRound(), run.GameLifeCount))
        {
            prepared = (run.GetCurrentRound(), run.GameLifeCount);
            Prepare();
            for (var slot = 0; !HasRun && slot < 8; slot++) Battle.OnDragged_BattleGroundSlot(slot, slot);
            // In every other round, the player locks the heroes on sale to see them again.
            if (run.GetCurrentRound() % 2 == 0) Find<UIBattleWaitingWindow>()!.SetSaleLock(true);
            Write(run);
        }

        Battle.OnClick_BattleStart();
    }

    private void Write(BattleData run) =>
        diary.Add($"round {run.GetCurrentRound()}, {run.BattleGold} gold, {run.GameLifeCount} lives, {run.SquadCapacity} places, "
            + $"heroes {Join(run.BattleCharacters.Select(static hero => $"{hero.characterData.characterId}*{hero.Grade}"))}, "
            + $"items {Join(run.Items.Select(static item => $"{item.itemData!.Id}"))}");

    /// <summary>
    /// Sorts the parts, so that a different order of heroes or items after a restart doesn't count
    /// as a difference.
    /// </summary>
    private static string Join(IEnumerable<string> parts) => string.Join(' ', parts.Order());

    private void Strike()
    {
        // Round 3 is lost only with more than one life left, because the run has to go on
        // afterwards. With a single life, or once Failed is set, the enemies are removed instead.
        var isLost = Data.GetCurrentRound() == LostRound && Data is { GameLifeCount: > 1, Failed: false };
        Board.RemoveAllPlayers(isLost ? TeamType.Blue : TeamType.Red);
    }

    private bool TryTakeReward()
    {
        if (Open<UIBattleItemGetResultWindow>() is { } found) found.BackWindow();
        else if (Open<UIBattleItemSelectWindow>() is { } choice) Battle.OnClick_BattleItemSelectSlot(choice.selectedItems.Min(static item => item.Id));
        else if (Open<UIBattleStageShopWindow>() is { } shop) Shop(shop);
        else if (Open<UIBattleRouletteWindow>() is { } wheel) Spin(wheel);
        else return false;
        return true;
    }

    private void Shop(UIBattleStageShopWindow shop)
    {
        if (!shop.inner.IsActive) return;
        // Buys the first unsold offer that the gold covers, one per call, and closes the shop when
        // none is left. The choice depends only on the offers and the gold, so equal runs buy the
        // same things.
        if (shop.productInfos.Find(offer => !offer.isSold && PriceOf(offer) <= Data.BattleGold) is { } offer) Battle.OnClick_BuyStageShopProduct(offer.id);
        else shop.BackWindow();
    }

    /// <summary>
    /// The price of a larger squad depends on the state of the run, so it is calculated here and
    /// rounded down: a cost of 15 gives 7.
    /// </summary>
    private int PriceOf(StageShopProductInfo offer) =>
        offer.product.EProductType == StageShopProductType.ExpandSquadCapacity ? Data.GetExpandSquadCost() / 2 : offer.product.Gold;

    private static void Spin(UIBattleRouletteWindow wheel)
    {
        if (wheel.rouletteBtn is { Object.IsActive: true, IsInteractable: true }) wheel.OnClick_WheelStart();
        else if (wheel.exitBtn.IsInteractable) wheel.BackWindow();
    }

    /// <summary>
    /// The order of the checks decides when several apply. A banner hides everything else, and
    /// reward windows count only when no fight is running and the board is ready.
    /// </summary>
    private RoundMoment Moment() =>
        Open<UIBattleStateWindow>() is { } banner ? banner.state is BattleUIState.Victory or BattleUIState.Fail ? RoundMoment.Result : RoundMoment.Banner
        : Board.IsStartBattle() ? RoundMoment.Fight
        : !Board.IsReady() ? RoundMoment.LastBlow
        : OpenWindows.Exists(static window => window is UIBattleItemGetResultWindow or UIBattleItemSelectWindow or UIBattleStageShopWindow or UIBattleRouletteWindow)
            ? RoundMoment.Reward
        : RoundMoment.Preparation;

    /// <summary>Ends the program at every third moment. In between, the player moves the view and opens the settings.</summary>
    private void Fidget(Random hands)
    {
        var (round, moment) = (Data.GetCurrentRound(), Moment());
        // With seed 1, round 1 ends at Preparation (1 + 1 + 1 = 3) and at LastBlow (1 + 4 + 1 =
        // 6). Seeds 1 to 3 shift the sum so that each moment is hit by one of them. The set is
        // asked last and refuses known pairs, so the same moment doesn't restart the program
        // forever.
        if (mode.IsSaveBattleType() && (round + (int)moment + firstEnd) % 3 == 0 && ends.Add((round, moment)))
        {
            Restart();
            return;
        }

        switch (hands.Next(8))
        {
            case 0: Battle.OnClick_ToggleWaitingBtn(); break;
            // If the condition fails, the default case applies and the player swipes instead.
            case 1 when moment != RoundMoment.Reward && Data.PendingRewards.rewardRound == 0: PressBackKey(); break;
            default: Swipe(hands); break;
        }
    }

    private void PressBackKey()
    {
        World.Service<Input>().KeyDown(Key.Escape);
        World.Service<Input>().KeyUp(Key.Escape);
    }

    /// <summary>Swipes over the upper edge of the board, where the player has no heroes.</summary>
    private void Swipe(Random hands)
    {
        var (input, size) = (World.Service<Input>(), World.Service<Screen>().Size);
        Vector2 At(float x) => size * new Vector2(x, 0.8f);
        // A swipe spreads over several frames: it starts in the middle, moves by up to a sixth of
        // the width per call between 0.1 and 0.9, and ends with a chance of one in six.
        if (finger is not { } x) input.TouchDown(At((finger = 0.5f).Value));
        else if (hands.Next(6) == 0)
        {
            input.TouchUp(At(x));
            finger = null;
        }
        else input.TouchMove(At((finger = Math.Clamp(x + (hands.NextSingle() - 0.5f) / 3, 0.1f, 0.9f)).Value));
    }

    private void Restart()
    {
        World.Service<Input>().LoseFocus();
        finger = null;
        // Both values must be read before the battle is forgotten. The old battle shows below when
        // a new one has taken its place.
        var (ended, scene) = (Battle, World.Scenes.Active.Name);
        ForgetBattle();
        InterruptedRun.IsWanted = InterruptedRun.State == InterruptedRunState.UnderWay;
        CommonObject.FindOrCreate().LoadScene(scene, hideLoadingWindow: false);
        // Waits for a new battle and its preparation window. Until a battle is found, the old one
        // stays in Battle, so that the loop continues.
        while (Battle == ended || Find<UIBattleWaitingWindow>() == null)
        {
            World.Step(0);
            Battle = Find<BattleMain>() ?? ended;
        }

        Wait(0.5f);
    }
}
