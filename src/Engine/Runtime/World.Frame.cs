namespace Engine;

/// <summary>The moments of a frame at which services do their work, in this order.</summary>
public enum FramePhase
{
    /// <summary>Input is read; results from other threads are handed over.</summary>
    Deliver,

    /// <summary>Press, click and drag reach the canvas.</summary>
    CanvasEvents,

    // Here come start callbacks, steps and delayed calls.
    Contacts,

    // Here come routines and late steps.
    Layout,
    Draw,
}

public sealed partial class World
{
    private readonly List<Action>[] hooks = [[], [], [], [], []];

    /// <summary>Has a service called in every frame; within a phase in the order of registration.</summary>
    public void On(FramePhase phase, Action work) => hooks[(int)phase].Add(work);

    /// <summary>Up to the next picture: one frame, or several where <see cref="Engine.Clock.LongestStep"/> asks for that.
    /// <paramref name="elapsed"/> is in real seconds; a fixed-step run ignores it.</summary>
    public void Step(double elapsed)
    {
        for (var left = Clock.Divide(elapsed, out var part); left > 0; left--) Live(part, isDrawn: left == 1);
    }

    private void Live(double seconds, bool isDrawn)
    {
        Clock.Advance(seconds);
        Run(FramePhase.Deliver);
        MainThread.Run();
        Run(FramePhase.CanvasEvents);
        Steps.RunStarts();
        Steps.RunSteps();
        Calls.RunDue();
        Run(FramePhase.Contacts);
        Routines.Resume(endOfFrame: false);
        Steps.RunLateSteps();
        Run(FramePhase.Layout);
        if (isDrawn)
        {
            Run(FramePhase.Draw);
            Clock.NoteDrawn();
        }

        Routines.Resume(endOfFrame: true);
        Graveyard.Empty();
        Scenes.Advance();
    }

    /// <summary>Runs a component's callback; a fault is logged with its place, and the frame goes on.</summary>
    internal void Guard(Component component, Callback callback)
    {
        try
        {
            Call(component, callback);
        }
        catch (Exception fault) when (!Options.ThrowFaults)
        {
            Report(component, callback.ToString(), fault);
        }
    }

    internal static void Report(Component component, string callback, Exception fault) =>
        Log.Error($"{component.Object}: {component.GetType().Name}.{callback} failed: {fault}");

    private static void Call(Component component, Callback callback)
    {
        switch (callback)
        {
            case Callback.Create: component.OnCreate(); break;
            case Callback.Enabled: component.OnEnabled(); break;
            case Callback.Disabled: component.OnDisabled(); break;
            case Callback.Start: component.OnStart(); break;
            case Callback.Step: ((IStep)component).Step(); break;
            case Callback.LateStep: ((ILateStep)component).LateStep(); break;
            case Callback.Destroy: component.OnDestroy(); break;
        }
    }

    private void Run(FramePhase phase)
    {
        var works = hooks[(int)phase];
        for (var i = 0; i < works.Count; i++)
        {
            try
            {
                works[i]();
            }
            catch (Exception fault) when (!Options.ThrowFaults && phase != FramePhase.Draw)
            {
                // A device that cannot draw any more has lost the screen: that ends the program.
                Log.Error($"{phase}: {fault}");
            }
        }
    }
}
