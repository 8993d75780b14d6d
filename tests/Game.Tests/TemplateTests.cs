/*
 * Instantiates the game's window and battle templates one after another under a shared canvas and
 * collects their faults, so that one run lists all broken templates. For each key, Try creates the
 * object, steps the world and returns the faults as text, or null if there were none. NoGraphics
 * takes the place of the graphics device and checks the vertices it is given.
 */
using Engine;
using Engine.UI;
using Karvex.Global;

namespace Karvex.Tests;

public class TemplateTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.02f, ThrowFaults = true, Seed = 1 });

    /// <summary>Creates every window and battle template, runs it for some frames and draws it, without a window.</summary>
    [Fact]
    public void Every_window_and_battle_template_can_be_instantiated_and_drawn()
    {
        GameTemplates.Connect(world);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<Canvas>(it => it.Camera = camera);
        world.Service<Renderer>().Painter = new(new NoGraphics());
        var faults = new List<string>();
        foreach (var key in world.Service<ContentSystem>().Index.Keys.Where(IsShown).Order(StringComparer.Ordinal))
            if (Try(key, canvas) is { } fault) faults.Add($"{key}: {fault}");
        faults.MustBeNone();
    }

    /// <summary>
    /// Whether the template is tested here. `BattleField.prefab` isn't, because it works only in a battle scene and has its own tests.
    /// </summary>
    private static bool IsShown(string key) =>
        !key.EndsWith("/BattleField.prefab", StringComparison.Ordinal)
        && (key.StartsWith("Assets/Prefabs/UI/", StringComparison.Ordinal) || key.StartsWith("Assets/Prefabs/Battle/", StringComparison.Ordinal))
            && key.EndsWith(ContentKeys.Template, StringComparison.Ordinal);

    private string? Try(string key, SceneObject canvas)
    {
        var faults = new List<string>();
        void Note(LogLevel level, string text)
        {
            if (level == LogLevel.Error) faults.Add(text);
        }

        // Log.Written outlives this call, so the handler is removed in the finally block;
        // otherwise later errors would also be added to this template's list.
        Log.Written += Note;
        try
        {
            var made = world.Service<Templates>().Create(key, canvas);
            if (made == null) return string.Join("; ", faults.DefaultIfEmpty("nothing was made"));
            // Activated explicitly, so that a template whose root starts inactive runs too.
            made.IsActive = true;
            for (var i = 0; i < 3; i++) world.Step(0);
            made.Destroy();
            // One more step while the log is still observed, so that errors during the destruction
            // count for this template.
            world.Step(0);
        }
        catch (Exception fault)
        {
            faults.Add(fault.Message);
        }
        finally
        {
            Log.Written -= Note;
        }

        return faults.Count == 0 ? null : string.Join("; ", faults);
    }

    private sealed class NoGraphics : IGraphics
    {
        public void Clear(Color color) { }

        /// <summary>
        /// The array can be longer than its used part of four vertices per quad. The squared length
        /// isn't finite if a coordinate is NaN or infinite.
        /// </summary>
        public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads) =>
            Assert.All(vertices.Take(quads * 4), vertex => Assert.True(float.IsFinite(vertex.Position.LengthSquared())));
    }
}
