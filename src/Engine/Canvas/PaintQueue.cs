/*
 * Collects the mesh runs of a canvas and paints them later, grouped by texture, shading and clip
 * area. Pictures must be added from back to front, and Paint then draws and empties the queue. For
 * each visible run, Add asks FindBatch for a batch that can take it without changing what covers
 * what. Batches refer to meshes instead of copying vertices, so a mesh must not change between Add
 * and Paint.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.UI;

/// <summary>
/// Draws a canvas in fewer calls by combining quads with the same texture, unless an overlapping quad must be drawn in between.
/// </summary>
internal sealed class PaintQueue
{
    /// <summary>The number of recent batches that are checked when new quads look for a batch to join.</summary>
    private const int Reach = 24;

    private readonly List<Batch> batches = [];
    /// <summary>
    /// Batches from this index on are left over from earlier paints and are reused, together with
    /// their lists.
    /// </summary>
    private int used;

    public void Add(in LastPicture picture)
    {
        var (mesh, shading, clip, _) = picture;
        for (var i = 0; i < mesh.Runs.Count; i++)
        {
            var run = mesh.Runs[i];
            // These bounds only serve the overlap tests. The painter's clip cuts the quads
            // themselves.
            var (min, max) = clip is { } area
                ? (Vector2.Max(run.Min, new(area.X, area.Y)), Vector2.Min(run.Max, new(area.X + area.Width, area.Y + area.Height)))
                : (run.Min, run.Max);
            if (min.X < max.X && min.Y < max.Y) FindBatch(run.Texture, shading, clip, min, max).Add(mesh, i, min, max);
        }
    }

    public void Paint(Painter painter)
    {
        for (var i = 0; i < used; i++) batches[i].Paint(painter);
        used = 0;
    }

    private Batch FindBatch(Texture texture, Shading shading, ClipArea? clip, Vector2 min, Vector2 max)
    {
        // Joining an older batch means being painted before all later ones, so the search goes
        // backwards and stops at the first batch that the quads touch.
        for (var i = used - 1; i >= Math.Max(0, used - Reach); i--)
        {
            // Checked before Touches, because overlap within a batch is harmless: its parts are
            // painted in the order they were added.
            if (batches[i].Fits(texture, shading, clip)) return batches[i];
            if (batches[i].Touches(min, max)) break;
        }

        if (used == batches.Count) batches.Add(new());
        batches[used].Begin(texture, shading, clip);
        return batches[used++];
    }

    private sealed class Batch
    {
        private readonly List<(Mesh Mesh, int Run, Vector2 Min, Vector2 Max)> parts = [];
        private Texture? texture;
        private Shading shading;
        private ClipArea? clip;
        private Vector2 min, max;

        public void Begin(Texture source, Shading how, ClipArea? area)
        {
            (texture, shading, clip) = (source, how, area);
            (min, max) = (new(float.MaxValue), new(float.MinValue));
            parts.Clear();
        }

        public bool Fits(Texture source, Shading how, ClipArea? area) =>
            source == texture && how == shading && area == clip;

        public bool Touches(Vector2 from, Vector2 to)
        {
            // The common bounds may span gaps between parts, so a hit here still needs the check
            // of each part.
            if (!Overlap(from, to, min, max)) return false;
            foreach (ref readonly var part in CollectionsMarshal.AsSpan(parts))
                if (Overlap(from, to, part.Min, part.Max)) return true;
            return false;
        }

        public void Add(Mesh mesh, int run, Vector2 from, Vector2 to)
        {
            parts.Add((mesh, run, from, to));
            (min, max) = (Vector2.Min(min, from), Vector2.Max(max, to));
        }

        public void Paint(Painter painter)
        {
            if (clip is { } area) painter.PushClip(area);
            foreach (var (mesh, run, _, _) in parts) painter.Quads(texture!, shading, mesh.VerticesOf(run));
            if (clip != null) painter.PopClip();
        }

        /// <summary>
        /// Shared edges don't count: 0 to 10 and 10 to 20 don't overlap.
        /// </summary>
        private static bool Overlap(Vector2 from, Vector2 to, Vector2 low, Vector2 high) =>
            from.X < high.X && to.X > low.X && from.Y < high.Y && to.Y > low.Y;
    }
}
