/*
 * Drives the game through a list of parsed steps; GameRun calls Play after each frame. Play tries
 * the current step, and an attempt that returns false is repeated in a later frame until it
 * succeeds or its time runs out. ScreenFinder locates the targets, and clicks, drags and typing go
 * through the world's Input. Failed attempts leave their reason in a shared field, which ends up
 * in the final error.
 */
using Engine;
using Karvex.Desktop.Start;

namespace Karvex.Desktop.Script;

/// <summary>Plays a script step by step, by simulating a mouse and a keyboard.</summary>
internal sealed class ScriptPlayer(World world, IReadOnlyList<ScriptStep> steps, Action<string> saveScreenshot)
{
    private const double LongestStep = 10;

    private readonly ScreenFinder finder = new(world);
    private readonly Input input = world.Service<Input>();
    private int next;
    private double startedAt;
    private string problem = "";

    /// <summary>Runs the steps that are due. Must be called after every frame.</summary>
    public void Play()
    {
        while (next < steps.Count && input.IsIdle && TryDo(steps[next]))
        {
            next++;
            startedAt = world.Clock.UnscaledTime;
        }

        // A sleep may outlast the usual limit, so its own length plus a second applies: "sleep 30"
        // gets 31 s, but "sleep 2" keeps 10 s. Waiting for idle input counts too, because only a
        // finished step resets startedAt.
        if (next == steps.Count || world.Clock.UnscaledTime - startedAt <= Math.Max(LongestStep, steps[next].Seconds + 1)) return;
        throw new StartFailure($"{steps[next].Place}: '{steps[next].Line}' did not come true within {LongestStep} s: {problem}");
    }

    private bool TryDo(ScriptStep step)
    {
        switch (step.Verb)
        {
            case Verb.Wait:
                problem = $"'{step.What}' is not shown";
                return finder.Find(step.What).Count > 0;
            case Verb.Click: return TryClick(step.What);
            case Verb.Drag: return TryDrag(step.What, step.Then);
            case Verb.Expect: return TryExpect(step.What, step.Then);
            case Verb.Sleep: return world.Clock.UnscaledTime - startedAt >= step.Seconds;
            case Verb.Type: input.Type(step.What); break;
            case Verb.Key: input.Press(step.Key); break;
            case Verb.Shot: saveScreenshot(step.What); break;
            case Verb.Quit: world.Service<Application>().Quit(); break;
        }

        return true;
    }

    private bool TryClick(string name)
    {
        if (finder.FindOpen(name, out problem) is not { } place) return false;
        input.Tap(place);
        return true;
    }

    private bool TryDrag(string name, string target)
    {
        // Both ends must be open in the same frame. The first one that isn't stops the check, so
        // the problem describes that one.
        if (finder.FindOpen(name, out problem) is not { } from || finder.FindOpen(target, out problem) is not { } to) return false;
        input.Drag(from, to);
        return true;
    }

    private bool TryExpect(string name, string text)
    {
        var shown = finder.Find(name).Select(finder.TextOf).ToList();
        problem = shown.Count == 0 ? $"'{name}' is not shown" : $"it shows '{string.Join("', '", shown)}'";
        // One match is enough, and it may be partial: "Gold 12" is found in "Gold 120".
        return shown.Any(one => one.Contains(text, StringComparison.Ordinal));
    }
}
