/*
 * Checks how routines wait, nest, fail and stop. Each test starts iterators on an Owner component,
 * advances the world with Frames in steps of 0.1 s and compares the list of recorded names. The
 * small iterators at the end of the class record a name only after their wait is over, so a
 * missing name means that the routine was stopped or is still waiting.
 */
namespace Engine.Tests;

public class RoutineTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f });
    private readonly List<string> seen = [];
    /// <summary>
    /// Field initializers run from top to bottom, so the world already exists when this object is
    /// created. Keep the two in this order.
    /// </summary>
    private readonly Owner owner = new SceneObject("owner").AddComponent<Owner>();

    /// <summary>
    /// The flag tells whether the wait ends while the time scale is 0. Even a wait of zero game
    /// seconds stays pending then.
    /// </summary>
    public static TheoryData<string, Wait, bool> Waits => new()
    {
        { "frame", Wait.Frame, true },
        { "end of frame", Wait.EndOfFrame, true },
        { "unscaled time", Wait.RealSeconds(0.2f), true },
        { "condition", Wait.Until(static () => true), true },
        { "game time", Wait.Seconds(0), false },
    };

    [Theory, MemberData(nameof(Waits))]
    public void Only_routines_that_wait_for_game_time_are_paused_when_game_time_is_stopped(string what, Wait wait, bool goesOn)
    {
        world.Clock.TimeScale = 0;
        owner.StartRoutine(Await(what, wait));
        Frames(3);
        Assert.Equal(goesOn ? [what] : [], seen);
    }

    [Fact]
    public void A_routine_ends_when_its_object_is_hidden_or_its_scene_ends()
    {
        world.Scenes.Register("next", _ => { });
        var kept = new SceneObject("kept").AddComponent<Owner>();
        kept.Object.KeepAcrossScenes();
        var hidden = new SceneObject("hidden", new SceneObject("parent")).AddComponent<Owner>();
        foreach (var one in new[] { owner, kept, hidden }) one.StartRoutine(Await(one.Object.Name, Wait.Seconds(0.5f)));

        // Hiding the parent for a moment is enough to end the routine, and showing it again
        // doesn't resume it.
        hidden.Object.Parent!.IsActive = false;
        hidden.Object.Parent.IsActive = true;
        world.Scenes.Load("next");
        // Eight steps make 0.8 s, longer than the wait of 0.5 s, so a routine that had survived
        // would have recorded its name.
        Frames(8);
        Assert.Equal(["kept"], seen);
        hidden.Object.IsActive = false;
        Assert.True(hidden.StartRoutine(Await("on a hidden object", Wait.Frame)).IsDone);
    }

    [Fact]
    public void An_exception_in_a_routine_ends_only_that_routine()
    {
        using var errors = new LogEntries();
        // This fault comes from the wait condition, the one in Fail from the routine body. Both
        // are logged under the same name, and the third routine still finishes.
        owner.StartRoutine(Await("condition", Wait.Until(static () => throw new InvalidOperationException("no"))));
        owner.StartRoutine(Fail());
        owner.StartRoutine(Await("next", Wait.Frame));
        Frames(3);
        Assert.Equal(["next"], seen);
        Assert.Equal(2, errors.Count);
        Assert.All(errors, error => Assert.StartsWith("owner: Owner.routine failed", error));
    }

    [Fact]
    public void A_routine_can_wait_for_other_routines_and_for_tasks()
    {
        owner.StartRoutine(Chain());
        Frames(2);
        Assert.Equal(["inner"], seen);
        Frames(4);
        Assert.Equal(["inner", "task", "outer"], seen);
    }

    [Fact]
    public void Other_threads_cannot_run_code_on_the_main_thread_synchronously()
    {
        Exception? refusal = null;
        // The exception is caught inside the thread, because an unhandled one there would end the
        // process. Join makes sure that the result is set before it is checked.
        var other = new Thread(() => refusal = Record.Exception(() => world.MainThread.Send(_ => seen.Add("sent"), null)));
        other.Start();
        other.Join();
        Assert.IsType<NotSupportedException>(refusal);
        Assert.Empty(seen);
    }

    [Fact]
    public void A_nested_routine_starts_without_delay_and_stops_with_the_outer_routine()
    {
        var (isOver, routine) = (false, owner.StartRoutine(Outer("a", () => false)));
        owner.StartRoutine(Outer("b", () => isOver));
        Frames(1);
        // The first count of each routine is recorded during StartRoutine, through two levels of
        // nesting, and the second in the one frame.
        Assert.Equal(["a1", "b1", "a2", "b2"], seen);
        isOver = true;
        Frames(1);
        // Once its condition holds, "b" is cut off before a third count. Its finally block runs
        // and the outer routine continues in the same frame.
        Assert.Equal(["a3", "b ends", "b goes on"], seen[4..]);
        routine.Stop();
        Frames(3);
        // Stopping the outer routine reaches the innermost iterator and runs its finally block,
        // but "a goes on" is never recorded.
        Assert.Equal(["a ends"], seen[7..]);

        IEnumerator<Wait> Outer(string name, Func<bool> isOver)
        {
            yield return Wait.For(Middle(name), isOver);
            seen.Add($"{name} goes on");
        }

        IEnumerator<Wait> Middle(string name)
        {
            yield return Wait.For(Count(name));
        }

        IEnumerator<Wait> Count(string name)
        {
            try
            {
                for (var i = 1; i < 5; i++)
                {
                    seen.Add(name + i);
                    yield return Wait.Frame;
                }
            }
            finally
            {
                seen.Add($"{name} ends");
            }
        }
    }

    [Fact]
    public void A_routine_stopped_by_its_nested_routine_does_not_continue()
    {
        Routine? routine = null;
        routine = owner.StartRoutine(Outer());
        Frames(3);
        Assert.Equal(["inner"], seen);

        IEnumerator<Wait> Outer()
        {
            yield return Wait.For(Inner());
            seen.Add("outer");
        }

        IEnumerator<Wait> Inner()
        {
            // The routine variable is assigned only when StartRoutine returns. Waiting one frame
            // first ensures that it is set before Stop is called on it.
            yield return Wait.Frame;
            seen.Add("inner");
            routine!.Stop();
        }
    }

    private IEnumerator<Wait> Chain()
    {
        yield return Wait.For(owner.StartRoutine(Await("inner", Wait.Frame)));
        yield return Wait.For(Delayed());
        seen.Add("outer");
    }

    private async Task Delayed()
    {
        var thread = Environment.CurrentManagedThreadId;
        await world.Clock.Delay(0.2);
        // The name is recorded only if the code after the await is back on the thread that started
        // the task, so a resumption elsewhere shows up as a missing "task".
        if (thread == Environment.CurrentManagedThreadId) seen.Add("task");
    }

    private IEnumerator<Wait> Await(string what, Wait wait)
    {
        yield return wait;
        seen.Add(what);
    }

    private static IEnumerator<Wait> Fail()
    {
        yield return Wait.Frame;
        throw new InvalidOperationException("no");
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++) world.Step(0);
    }

    private sealed class Owner : Component;
}
