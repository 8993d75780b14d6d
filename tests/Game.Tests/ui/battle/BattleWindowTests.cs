using System.Collections;
using System.Reflection;
using Engine;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>The base class for tests of battle windows, which show the state of a run that the test defines.</summary>
public abstract class BattleWindowTests : ScreenTests
{
    private readonly IUIBattleDataStore run;

    protected BattleWindowTests()
    {
        run = DispatchProxy.Create<IUIBattleDataStore, MadeUpRun>();
        Run = ((MadeUpRun)(object)run).Answers;
        (Events, Calls) = CallRecorder.Of<IUIBattleEventHandler>();
    }

    /// <summary>The results of the run's methods, by method name. All other methods return 0, an empty collection or null.</summary>
    protected Dictionary<string, object> Run { get; }

    protected IUIBattleEventHandler Events { get; }

    protected List<string> Calls { get; }

    protected T Open<T>(Action<T>? prepare = null, string? template = null) where T : UIBattleWindowBase
    {
        var window = Make<T>("Window/" + (template ?? typeof(T).Name));
        window.SetDataStore(run, DataStore, Events, null, new(1920, 1080));
        window.Init();
        prepare?.Invoke(window);
        window.OpenWindow();
        return window;
    }

    protected void Wait(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds * 10); i++) World.Step(0);
    }

    /// <summary>The recorded calls, without button sounds and tutorial targets.</summary>
    protected IEnumerable<string> Reports => Calls.Where(call => !call.StartsWith("PlaySound") && !call.StartsWith("AddTutorialFocus"));

    protected static List<T> CellsOf<T>(UIWindowBase window) where T : Component =>
        window.Object.GetComponentsInChildren<T>();

    public class MadeUpRun : DispatchProxy
    {
        public Dictionary<string, object> Answers { get; } = [];

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            var type = method!.ReturnType;
            if (Answers.TryGetValue(method.Name, out var answer)) return answer;
            return type.IsValueType && type != typeof(void) || type.IsAssignableTo(typeof(ICollection)) ? Activator.CreateInstance(type) : null;
        }
    }
}
