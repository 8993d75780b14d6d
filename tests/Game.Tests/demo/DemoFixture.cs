/*
 * Gives each demo test its own world and the means to play it: run frames, wait for a condition,
 * tap a button, read a label. Log messages are collected in Entries from construction until
 * Dispose. Dispose also resets the static state of the demo, which would otherwise carry over into
 * the next test.
 */
using System.Numerics;
using Brenmoor.Roulette.Common;
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Scenes;
using User = Brenmoor.Roulette.Model.User;

namespace Karvex.Tests.Demo;

/// <summary>A world with frames of 0.05 s. Destroys the objects of the demo at the end of a test.</summary>
public abstract class DemoFixture : IDisposable
{
    protected const float Frame = 0.05f;

    protected DemoFixture()
    {
        GameTemplates.Connect(World);
        BuiltInScenes.Register(World);
        Log.Written += Note;
    }

    protected World World { get; } = new(new WorldOptions { FixedStep = Frame, ThrowFaults = true, Seed = 5 });

    protected List<string> Entries { get; } = [];

    protected void Run(double seconds)
    {
        // Rounding matters because 0.05f is slightly more than 0.05: 0.3 / Frame is just below 6,
        // and a plain cast would run 5 frames instead of 6.
        for (var left = (int)Math.Round(seconds / Frame); left > 0; left--) World.Step(0);
    }

    protected void RunUntil(Func<bool> happened)
    {
        for (var frames = 0; !happened(); frames++)
        {
            Assert.True(frames < 1000, "It has not happened in 50 s.");
            World.Step(0);
        }
    }

    /// <summary>
    /// Converts the middle of the button from local to world to screen coordinates, then runs
    /// frames until the input has played the whole tap, so game time passes during this call.
    /// </summary>
    protected void Tap(string name)
    {
        var button = World.Scenes.FindObject(name)!;
        var middle = Vector2.Transform((button.Rect!.Min + button.Rect.Max) / 2, button.ToWorld);
        var place = Camera.FindMain(World)!.WorldToScreen(new(middle, 0));
        var input = World.Service<Input>();
        input.Tap(new(place.X, place.Y));
        while (!input.IsIdle) World.Step(0);
        World.Step(0);
    }

    protected string TextOf(string name) => World.Scenes.FindObject(name)!.GetComponentInChildren<Label>()!.Text;

    public virtual void Dispose()
    {
        // ToArray takes a snapshot of the roots before the first one is destroyed, so changes to
        // the scenes can't disturb the loop.
        foreach (var root in World.Scenes.Active.Roots.Concat(World.Scenes.Kept.Roots).ToArray()) root.Destroy();
        World.Step(0);
        ItemDisplayBase.Resume();
        User.Manager.Instance = null;
        // Log.Written is static, so without this step the messages of later tests would still
        // reach this fixture.
        Log.Written -= Note;
    }

    private void Note(LogLevel level, string text) => Entries.Add($"{level}: {text}");
}
