using System.Numerics;

namespace Engine.UI;

/// <summary>The last picture of an object that was just hidden. The picture fades out in place.</summary>
internal sealed class FadingPicture
{
    private const float ShrinkPerSecond = 0.6f;
    private readonly List<(Mesh Mesh, Shading Shading, ClipArea? Clip)> meshes = [];
    private readonly Clock clock;
    private readonly OpenEffect effect;
    private readonly Vector2 middle;
    private readonly int layer;
    private readonly long frame;
    private float left;
    private double drawnAt; // In unscaled time.

    public FadingPicture(SceneObject source, Clock clock, OpenEffect effect)
    {
        (this.clock, this.effect, frame) = (clock, effect, clock.DrawnFrame);
        (left, drawnAt) = (effect.Length, clock.UnscaledTime);
        layer = source.Layer;
        foreach (var part in source.GetComponentsInChildren<IPictured>(includeHidden: true))
        {
            var last = part.LastPicture;
            // Skip parts that weren't visible in the last drawn frame.
            if (last.Mesh == null || last.Frame < frame) continue;
            var mesh = last.Mesh.Copy();
            meshes.Add((mesh, last.Shading, last.Clip));
            if (meshes.Count == 1) middle = mesh.ToScreen.Translation;
        }
    }

    public bool IsOver => left <= 0;

    /// <summary>The unscaled time at which the picture will have disappeared.</summary>
    public double EndTime => drawnAt + left;

    /// <summary>Ends the fade immediately. Returns how many seconds of the fade were left.</summary>
    public float EndEarly()
    {
        var rest = left;
        left = 0;
        return rest;
    }

    public void Draw(Painter painter)
    {
        // End the fade after a resize, because the position is wrong and the textures may contain other glyphs by now.
        if (frame <= effect.World.Service<Screen>().ResizedAfter) left = 0;
        if (IsOver || (painter.LayerMask >> layer & 1) == 0) return;
        var delta = Math.Min((float)(clock.UnscaledTime - drawnAt), left);
        var scale = effect.Grows ? 1 - ShrinkPerSecond * delta : 1;
        var fade = delta < left ? AlphaAt(left - delta) / AlphaAt(left) : 0;
        (left, drawnAt) = (left - delta, clock.UnscaledTime);
        foreach (var (mesh, shading, clip) in meshes)
        {
            mesh.Shrink(middle, scale, fade);
            if (clip is { } area) painter.PushClip(area);
            mesh.Draw(painter, shading);
            if (clip != null) painter.PopClip();
        }
    }

    private float AlphaAt(float rest) => effect.AlphaAt(rest / effect.Length);
}
