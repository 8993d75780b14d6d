namespace Engine;

/// <summary>The phases of a frame in which services do their work, in the order in which they run.</summary>
public enum FramePhase
{
    /// <summary>Reads input and delivers results from other threads.</summary>
    Deliver,

    /// <summary>Sends press, click and drag events to the canvases.</summary>
    CanvasEvents,

    // Detects contacts between colliders. Start callbacks, steps and delayed calls run before this phase.
    Contacts,

    // Arranges the canvases. Routines and late steps run before this phase.
    Layout,

    /// <summary>Draws the frame. If a call to <see cref="World.Step"/> runs several frames, only the last one has this phase.</summary>
    Draw,
}

public sealed partial class World
{
    private readonly List<Action>[] hooks = [[], [], [], [], []];

    /// <summary>Registers work that runs in this phase of every frame. Work for the same phase runs in the order of registration.</summary>
    public void On(FramePhase phase, Action work) => hooks[(int)phase].Add(work);

    /// <summary>
    /// Advances the game and draws it once. A long time is split into several frames (see <see cref="Engine.Clock.LongestStep"/>), of which
    /// only the last is drawn.
    /// </summary>
    /// <param name="elapsed">The real time since the last call, in seconds. Ignored with a fixed time step.</param>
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
        DestructionQueue.Empty();
        Scenes.Advance();
    }

    /// <summary>Calls a callback of a component. If the callback throws, the exception is logged and the frame continues.</summary>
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
                // Don't catch exceptions from drawing, because the graphics device may be lost. This must end the program.
                Log.Error($"{phase}: {fault}");
            }
        }
    }
}
