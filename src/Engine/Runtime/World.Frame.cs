namespace Engine;

/// <summary>The phases of a frame in which services do their work, in this order.</summary>
public enum FramePhase
{
    /// <summary>Input is read, and results from other threads are delivered.</summary>
    Deliver,

    /// <summary>Press, click and drag events are sent to the canvas.</summary>
    CanvasEvents,

    // Start callbacks, steps and delayed calls run between these two phases.
    Contacts,

    // Routines and late steps run between these two phases.
    Layout,
    Draw,
}

public sealed partial class World
{
    private readonly List<Action>[] hooks = [[], [], [], [], []];

    /// <summary>Registers work for this phase of every frame. Work of the same phase runs in the order of registration.</summary>
    public void On(FramePhase phase, Action work) => hooks[(int)phase].Add(work);

    /// <summary>
    /// Runs the world until the next picture is drawn. This takes one frame, or several if <see cref="Engine.Clock.LongestStep"/>
    /// requires it.
    /// </summary>
    /// <param name="elapsed">Real seconds since the last call. Ignored with a fixed step.</param>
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

    /// <summary>Runs a component's callback. If it throws, the error is logged and the frame continues.</summary>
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
                // Exceptions from drawing aren't caught here, because they mean that the graphics device is lost, which ends the program.
                Log.Error($"{phase}: {fault}");
            }
        }
    }
}
