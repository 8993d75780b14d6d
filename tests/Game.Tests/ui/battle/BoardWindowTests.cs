/*
 * Sets up the board window over a real run and lets derived tests use it as a player would. The
 * constructor builds the screen, camera and canvas, connects the data and a recorder of events,
 * and only then opens the window. Tests change the run or the list of synergies, refresh the
 * board, drag between objects found by name and read the recorded calls.
 */
using System.Numerics;
using System.Reflection;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Tests.Battle;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>The base class for tests of the board before a fight, which shows a real run and receives simulated clicks.</summary>
public abstract class BoardWindowTests : RunTests
{
    private readonly EventRecorder recorder;

    protected BoardWindowTests()
    {
        GameTemplates.Connect(World);
        World.Service<Screen>().Resize(1920, 1080);
        Run.SelectSaleCharacters(false);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<CanvasScaler>(scaler => (scaler.Mode, scaler.Match) = (ScaleMode.Expand, 0));
        canvas.AddComponent<Canvas>(it => it.Camera = camera);
        Board = World.Service<Templates>()
            .Create("Assets/Prefabs/UI/Window/UIBattleWaitingWindow.prefab", canvas)!.GetComponent<UIBattleWaitingWindow>()!;
        (var events, recorder) = EventRecorder.Create<IUIBattleEventHandler>();
        var store = new UIBattleDataStore();
        store.SetBattleData(Run);
        // The proxy keeps a reference to the list of synergies, so entries that a test adds later
        // appear at the next refresh.
        Board.SetDataStore(OwnSynergies.Over(store, Synergies), new UICommonDataStore(), events, camera, new(1920, 1080));
        Board.Init();
        Board.OpenWindow();
        Board.SetTweenEndPosition();
        Board.SetWaitingGroundPos(At(-800, 250));
        Board.SetBattleGroundPos(At(-400, -250));
        for (var i = 0; i < 60; i++) World.Step(0); // The board ignores presses until it has been visible for a moment.

        // Turns a point on the canvas into a world position, so the places don't depend on how the
        // canvas is scaled.
        Vector3 At(float x, float y) => new(Vector2.Transform(new(x, y), canvas.ToWorld), 0);
    }

    protected UIBattleWaitingWindow Board { get; }

    protected List<BattleSynergy> Synergies { get; } = [];

    /// <summary>Returns the calls recorded since the last time, as "Name 1 2", and removes them from the record.</summary>
    protected List<string> TakeReports()
    {
        // Only integer arguments are kept, so other arguments leave no trace in the text. The list
        // must be complete before the record is cleared, since a lazy query would read the emptied
        // record.
        var calls = recorder.Calls.Select(call => string.Join(' ', call.Arguments.Where(argument => argument is int).Prepend(call.Name))).ToList();
        recorder.Calls.Clear();
        return calls;
    }

    /// <summary>
    /// Hidden objects are found as well. If several share the name, the first one is returned, and
    /// an unknown name throws.
    /// </summary>
    protected SceneObject Find(string name) =>
        Board.Object.GetComponentsInChildren<RectNode>(includeHidden: true).First(rect => rect.Object.Name == name).Object;

    /// <summary>
    /// The steps afterwards give the board time to handle the drop before a test reads the reports.
    /// </summary>
    protected void Drag(string from, string to)
    {
        World.Service<Input>().Drag(PlaceOf(from), PlaceOf(to));
        for (var i = 0; i < 15; i++) World.Step(0);
    }

    /// <summary>
    /// Takes the middle of the rectangle from local to world and then to screen coordinates.
    /// Corners at (0, 0) and (100, 40) give the local point (50, 20).
    /// </summary>
    private Vector2 PlaceOf(string name)
    {
        var rect = Find(name).Rect!;
        var place = World.Scenes.FindComponent<Camera>()!.WorldToScreen(new(Vector2.Transform((rect.Min + rect.Max) / 2, rect.Object.ToWorld), 0));
        return new(place.X, place.Y);
    }

    /// <summary>Replaces the run's own synergies, which would need real units.</summary>
    public class OwnSynergies : DispatchProxy
    {
        /// <summary>
        /// Both fields are filled right after creation, because a dispatch proxy is created without
        /// constructor arguments.
        /// </summary>
        private IUIBattleDataStore store = null!;
        private List<BattleSynergy> synergies = null!;

        public static IUIBattleDataStore Over(IUIBattleDataStore store, List<BattleSynergy> synergies)
        {
            var proxy = Create<IUIBattleDataStore, OwnSynergies>();
            ((OwnSynergies)(object)proxy).store = store;
            ((OwnSynergies)(object)proxy).synergies = synergies;
            return proxy;
        }

        /// <summary>
        /// Calls other than the one for synergies go to the real store by reflection, so an
        /// exception from there arrives wrapped in a TargetInvocationException.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.Name == nameof(IUIBattleDataStore.GetBattleSynergies) ? synergies : method.Invoke(store, arguments);
    }
}
