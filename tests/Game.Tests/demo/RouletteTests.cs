/*
 * Plays the wheel of fortune through its user interface: StartGame goes from the title to the idle
 * game, Tap presses buttons, and RunUntil waits for a state of the Manager. The results are read
 * back from the wheel, the item box and the coin counters and compared with the player's data.
 * Some tests skip the game scene and check the wheel, the scene history or the prize file on their
 * own. BadLogic replaces the source of prizes to test failing spins.
 */
using Brenmoor.Roulette.Common;
using Brenmoor.Roulette.Game;
using Engine;
using Master = Brenmoor.Roulette.Model.Master;
using Place = Brenmoor.Roulette.Scene;
using Places = Brenmoor.Roulette.System.Global;
using User = Brenmoor.Roulette.Model.User;

namespace Karvex.Tests.Demo;

/// <summary>Plays the wheel of fortune demo, starting at its title screen.</summary>
public class RouletteTests : DemoFixture
{
    /// <summary>
    /// Looked up anew at each use, because the instance doesn't exist until the game scene has been
    /// entered.
    /// </summary>
    private static Manager Game => Manager.Instance!;

    private static User.Player Player => User.Manager.Instance!.player;

    /// <summary>
    /// Only faults in the demo's own files count, and those about a sprite that should be written
    /// as Atlas/sprite are tolerated.
    /// </summary>
    [Fact]
    public void The_templates_of_the_wheel_of_fortune_demo_contain_no_errors() => Assert.DoesNotContain(World.Service<Templates>().CheckAll(),
        fault => fault.File.Contains("/Demo/") && !fault.Text.Contains("sprite as Atlas/sprite"));

    [Fact]
    public void The_wheel_of_fortune_stops_at_the_prize_and_then_adds_its_coins_to_the_counter()
    {
        StartGame();
        Assert.Equal(["x5", "x3", "x1", "x10", "x6", "x2", "x20", "x12"], WedgeTexts());
        for (var round = 0; round < 3; round++)
        {
            var before = Counters();
            Tap("spin");
            RunUntil(() => Game.state == Manager.State.Reward);
            Run(0.6);
            // The expected prize is taken from the wedge that stands at the pointer, so the test
            // fails if the wheel and the item box disagree.
            var won = Array.Find(Manager.MasterWedges, wedge => wedge.id == WedgeAtPointer())!;
            Assert.Equal(won.count.ToString(), World.Scenes.FindComponent<ItemBox>()!.countLabel.Text);
            Assert.Equal(before, Shown());

            Tap("take");
            // The counters begin to change 1.1 s after the tap, and take 1 s.
            Run(0.9);
            Assert.Equal(before, Shown());
            Run(1.3);
            // Item ids start at 1 and the counters are listed in the order of these ids, so id 3
            // changes the element at index 2, the pink coins.
            before[(int)won.itemId - 1] += won.count;
            // 0.9 s + 1.3 s = 2.2 s lies just after the end of the counting at 2.1 s. The labels
            // and the player's data must now agree.
            Assert.Equal(before, Shown());
            Assert.Equal(before, Counters());
        }
    }

    [Fact]
    public void Tapping_while_the_wheel_of_fortune_spins_changes_nothing()
    {
        StartGame();
        Tap("spin");
        RunUntil(() => Game.state == Manager.State.Spin);
        var coins = Counters();
        Tap("spin");
        Assert.Equal(Manager.State.Spin, Game.state);
        Assert.Equal(coins, Counters());
    }

    /// <summary>
    /// The logic can return no result, throw before it returns a task, or return a failed or
    /// cancelled task. After each of these the game and the wheel must be idle, the item displays
    /// must not be held back, the axis must be at 0, and exactly one warning must be logged. The
    /// next spin, with a working logic, proves that no lock was left behind.
    /// </summary>
    [Theory]
    [InlineData(Outcome.Nothing)]
    [InlineData(Outcome.FailsAtOnce)]
    [InlineData(Outcome.FailsLater)]
    [InlineData(Outcome.IsCancelled)]
    public void The_player_can_spin_again_if_a_spin_fails_to_deliver_a_prize(Outcome outcome)
    {
        StartGame();
        Game.logic = new BadLogic(outcome);
        Tap("spin");
        Run(0.5);
        Assert.Equal((Manager.State.Idle, Wheel.State.Idle, false), (Game.state, Game.wheel.state, ItemDisplayBase.IsStop));
        Assert.Equal(0, Game.wheel.spinAxis.LocalRotation);
        Assert.Single(Entries, entry => entry.StartsWith("Warning: [Roulette]"));
        Game.logic = new LogicMoc();
        Tap("spin");
        RunUntil(() => Game.state == Manager.State.Spin);
    }

    /// <summary>
    /// The target is 2 * 360 + 22.5 = 742.5 degrees, where 22.5 is the middle of the first wedge of
    /// 45 degrees. On the way the wheel passes 16 wedge borders (742.5 / 45 = 16.5), hence 16
    /// ticks. The call Spin(3) comes while the wheel already turns and must not change the target.
    /// </summary>
    [Fact]
    public void The_wheel_of_fortune_turns_twice_and_stops_in_the_middle_of_the_prize()
    {
        var axis = new SceneObject("axis");
        var wheel = axis.AddComponent<Wheel>(w => (w.spinAxis, w.center) = (axis, axis));
        var (ticks, finished) = (0, 0);
        wheel.onSpinTick += () => ticks++;
        wheel.onSpinFinished += () => finished++;
        wheel.Spin(0);
        wheel.Spin(3);
        Assert.Equal(742.5f, wheel.RotationMax);
        RunUntil(() => finished > 0);
        Assert.Equal((22.5f, 16, 1), (axis.LocalRotation, ticks, finished));
    }

    [Fact]
    public void The_last_five_visited_scenes_are_remembered()
    {
        // Six scenes are pushed, so the oldest, Result, is dropped. Five pops return the rest from
        // newest to oldest, and a sixth returns Demo once more.
        foreach (var scene in new[] { Place.Result, Place.Demo, Place.Game, Place.Result, Place.Game, Place.Global }) Places.PushScene(scene);
        // Select is lazy: the scenes are popped while Assert.Equal walks through the sequence, and
        // a second walk would pop again.
        var popped = Enumerable.Range(0, 6).Select(_ => Places.PopScene());
        Assert.Equal([Place.Global, Place.Game, Place.Result, Place.Game, Place.Demo, Place.Demo], popped);
    }

    [Fact]
    public void Every_invalid_line_in_the_prize_file_is_reported_with_its_line_number()
    {
        var path = Path.GetTempFileName();
        // The first line is valid. The second jumps from id 1 to 3, the third names the item None,
        // and the fourth has a count of 200. The last expected fault carries no line number, as it
        // concerns the file as a whole.
        File.WriteAllText(path, "1 BlueCoin 5\n3 PinkCoin 1\n3 None 1\n4 BlueCoin 200\n");
        var fault = Assert.Throws<InvalidDataException>(() => Master.Wedges.Read(new ContentFile("", path), null!));
        // Cuts each message at the first colon followed by a space, which keeps the path and line
        // number and isn't misled by the colon of a Windows drive.
        Assert.Equal([$"{path}:2", $"{path}:3", $"{path}:4", path], fault.Message.Split('\n').Select(line => line[..line.IndexOf(": ")]));
        File.Delete(path);
    }

    /// <summary>
    /// Expects the title music to play after 1 s, then taps through to the game. The Manager is
    /// null until its scene has loaded, hence the null check while waiting.
    /// </summary>
    private void StartGame()
    {
        World.Scenes.Load("Demo");
        Run(1);
        Assert.Contains(World.Scenes.FindComponents<AudioSource>(), source => source is { IsPlaying: true, Clip.Name: "Title" });
        Tap("tap");
        RunUntil(() => Manager.Instance?.state == Manager.State.Idle);
    }

    private static IEnumerable<string> WedgeTexts() => Game.wheel.center.GetComponentsInChildren<Wedge>().Select(wedge => wedge.count.Text);

    private static int[] Counters() => [Player.BlueCoins, Player.GreenCoins, Player.PinkCoins];

    /// <summary>
    /// Sorts by item id to match the order of Counters, and drops the first character of each
    /// label, which isn't part of the number.
    /// </summary>
    private int[] Shown() =>
        [.. World.Scenes.FindComponents<ItemDisplay>().OrderBy(display => display.itemId).Select(display => int.Parse(display.count.Text[1..]))];

    /// <summary>Returns the id of the wedge whose picture stands upright.</summary>
    private static int WedgeAtPointer() => 1 + Game.wheel.center.GetComponentsInChildren<Wedge>()
        .FindIndex(wedge => MathF.Abs(MathF.IEEERemainder(wedge.center.Rotation, 360)) < 1);

    public enum Outcome { Nothing, FailsAtOnce, FailsLater, IsCancelled }

    private sealed class BadLogic(Outcome outcome) : Logic
    {
        /// <summary>
        /// FailsAtOnce throws in the call itself, while FailsLater hands back a task that fails
        /// when awaited, so the caller has to handle both. Task.FromCanceled accepts only a token
        /// that is already cancelled.
        /// </summary>
        public override Task<Result?> Request() => outcome switch
        {
            Outcome.Nothing => Task.FromResult<Result?>(null),
            Outcome.FailsAtOnce => throw new IOException("no server"),
            Outcome.FailsLater => Task.FromException<Result?>(new IOException("no server")),
            _ => Task.FromCanceled<Result?>(new CancellationToken(true)),
        };
    }
}
