/*
 * Checks CallLater and CancelCalls, which find a component's methods by name, private ones
 * included. The Caller component records a letter for each call that runs, so its Text shows both
 * order and number. Each frame adds 0.1 s of game time, and calls are run only within a frame,
 * never inside CallLater.
 */
namespace Engine.Tests;

public class DelayedCallTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly Caller caller = new SceneObject("caller").AddComponent<Caller>();

    [Fact]
    public void Delayed_calls_run_in_order_of_their_due_time_but_not_before_the_next_frame()
    {
        // 0.15 s is reached only in the second frame, at 0.2 s. B and C are due at the same time,
        // so they run in the order in which they were asked for.
        caller.CallLater("B", 0.15f);
        caller.CallLater("A", 0);
        caller.CallLater("C", 0.15f);
        caller.CallLater("A", 0);
        Assert.Empty(caller.Seen);
        Frames(1);
        Assert.Equal("AA", caller.Text);
        Frames(1);
        Assert.Equal("AABC", caller.Text);
    }

    [Fact]
    public void Delayed_calls_wait_while_game_time_is_stopped()
    {
        world.Clock.TimeScale = 0;
        caller.CallLater("A", 0);
        // The third argument is the interval at which the call repeats. Once time runs again, the
        // first frame gives A and B and the second the next B.
        caller.CallLater("B", 0, 0.1f);
        Frames(3);
        Assert.Empty(caller.Seen);
        world.Clock.TimeScale = 1;
        Frames(2);
        Assert.Equal("ABB", caller.Text);
    }

    [Fact]
    public void A_delayed_call_may_cancel_and_reschedule_itself()
    {
        caller.CallLater("Renew", 0, 0.1f);
        // Each run of Renew cancels its own repetition and asks for a new call without delay. That
        // call waits for the next frame, so five frames give five letters and not an endless loop.
        Frames(5);
        Assert.Equal("RRRRR", caller.Text);
        caller.CancelCalls("Renew");
        Frames(2);
        Assert.Equal("RRRRR", caller.Text);
    }

    [Fact]
    public void Cancelling_delayed_calls_affects_only_the_given_method_and_component()
    {
        var other = caller.Object.AddComponent<Caller>();
        foreach (var one in new[] { caller, other })
        {
            one.CallLater("A", 0);
            one.CallLater("A", 0.1f);
            one.CallLater("B", 0);
        }

        // Removes both waiting calls to A, whatever their delay, but not the caller's B. The other
        // component shares class and object, yet keeps its own calls: A and B in the first frame,
        // A in the second.
        caller.CancelCalls("A");
        Frames(2);
        Assert.Equal(("B", "ABA"), (caller.Text, other.Text));
    }

    [Fact]
    public void Delayed_calls_continue_while_their_object_is_hidden_and_end_when_it_is_destroyed()
    {
        caller.CallLater("A", 0, 0.1f);
        caller.Object.IsActive = false;
        Frames(2);
        caller.Object.Destroy();
        Frames(2);
        Assert.Equal("AA", caller.Text);
    }

    [Fact]
    public void A_delayed_call_to_an_unknown_method_is_reported()
    {
        using var errors = new LogEntries();
        caller.CallLater("Nothing", 0);
        // The error is logged by CallLater itself, before any frame, so the collector has to exist
        // beforehand.
        Assert.Contains("'Nothing'", Assert.Single(errors));
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++) world.Step(0);
    }

    private abstract class CallerBase : Component
    {
        public readonly List<char> Seen = [];
        public string Text => string.Concat(Seen);
        /// <summary>
        /// Private in the base class, so the search by name has to visit base types: reflection on
        /// Caller alone does not return inherited private methods.
        /// </summary>
        private void A() => Seen.Add('A');
    }

    private sealed class Caller : CallerBase
    {
        private void B() => Seen.Add('B');
        private void C() => Seen.Add('C');

        private void Renew()
        {
            Seen.Add('R');
            CancelCalls("Renew");
            // The cancelling comes first, as it would otherwise remove this new call as well.
            CallLater("Renew", 0);
        }
    }
}
