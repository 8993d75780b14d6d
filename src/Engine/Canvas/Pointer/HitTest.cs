/*
 * Searches the canvases for the object that a press would reach. Collect must run first, because
 * Find only looks through the list stored there. Find tries the cameras from last to first and
 * walks down the canvases that share a layer with each; the first hit ends the search.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Finds the topmost object that catches touches at a point, by searching in reverse draw order.</summary>
internal sealed class HitTest(World world)
{
    private readonly List<Canvas> canvases = [];
    /// <summary>
    /// The layers of the camera being searched, set before its canvases are walked and read by the
    /// recursion.
    /// </summary>
    private int mask;

    /// <summary>Collects the active canvases and sorts them from front to back.</summary>
    public void Collect()
    {
        canvases.Clear();
        foreach (var canvas in world.Service<CanvasSystem>().Canvases)
            if (canvas.IsRunning) canvases.Add(canvas);
        // Compare the layers as numbers, because comparing enum values would box them every frame.
        canvases.Sort(static (a, b) =>
            a.SortingLayer != b.SortingLayer ? (int)b.SortingLayer - (int)a.SortingLayer
            : a.SortingOrder != b.SortingOrder ? b.SortingOrder.CompareTo(a.SortingOrder)
            : b.Id.CompareTo(a.Id));
    }

    public (SceneObject? Object, Camera? Camera) Find(Vector2 screenPoint)
    {
        var cameras = world.Service<Renderer>().Cameras;
        for (var i = cameras.Count - 1; i >= 0; i--)
        {
            var camera = cameras[i];
            mask = camera.LayerMask;
            var point = camera.ScreenToWorld(new(screenPoint, 0));
            // Event handlers can stop a canvas after Collect, so check again.
            foreach (var canvas in canvases)
                if (canvas.IsRunning && (canvas.LayerMask & mask) != 0 && Find(canvas.Object, new(point.X, point.Y)) is { } found)
                    return (found, camera);
        }

        return default;
    }

    private SceneObject? Find(SceneObject node, Vector2 point)
    {
        if (!node.IsActive) return null;
        Graphic? target = null;
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                // Returning here also skips the children, so a group or clip can shut off its
                // whole subtree.
                case CanvasGroup { BlocksTouches: false }: return null;
                case Clip { Enabled: true } when !node.Rect!.Contains(point): return null;
                case Graphic { IsRunning: true, IsTouchTarget: true } graphic: target = graphic; break;
            }
        }

        // Ask the children before the node itself; the last sibling wins where two overlap.
        for (var i = node.Children.Count - 1; i >= 0; i--)
            if (Find(node.Children[i], point) is { } found) return found;
        // The layer only rules out this node, not its children. Layer 5 passes if the mask
        // contains 32.
        return target != null && (mask >> node.Layer & 1) != 0 && target.Catches(point) ? node : null;
    }
}
