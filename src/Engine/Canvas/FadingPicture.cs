using System.Numerics;

namespace Engine.UI;

/// <summary>The finished quads of something that was just hidden, shrinking and fading where it stood.</summary>
internal sealed class FadingPicture
{
    private const float ShrinkPerSecond = 0.6f;
    private readonly List<(Mesh Mesh, Shading Shading, ClipArea? Clip)> meshes = [];
    private readonly Clock clock;
    private readonly Vector2 middle;
    private readonly int layer;
    private readonly float shrinkPerSecond;
    private float left;

    public FadingPicture(SceneObject source, Clock clock, OpenEffect effect)
    {
        this.clock = clock;
        (left, shrinkPerSecond) = (effect.Length, effect.Grows ? ShrinkPerSecond : 0);
        layer = source.Layer;
        foreach (var part in source.GetComponentsInChildren<IPictured>(includeHidden: true))
        {
            var last = part.LastPicture;
            // What the last picture did not show is no part of the picture.
            if (last.Mesh == null || last.Frame < clock.DrawnFrame) continue;
            var mesh = last.Mesh.Copy();
            meshes.Add((mesh, last.Shading, last.Clip));
            if (meshes.Count == 1) middle = mesh.ToScreen.Translation;
        }
    }

    public bool IsOver => left <= 0;

    /// <summary>Ends it at once.</summary>
    /// <returns>The seconds that were left.</returns>
    public float CallBack()
    {
        var rest = left;
        left = 0;
        return rest;
    }

    public void Draw(Painter painter)
    {
        if (IsOver || (painter.LayerMask >> layer & 1) == 0) return;
        var delta = Math.Min(clock.SinceDrawn, left);
        var fade = (left - delta) / left;
        left -= delta;
        foreach (var (mesh, shading, clip) in meshes)
        {
            mesh.Shrink(middle, 1 - shrinkPerSecond * delta, fade);
            if (clip is { } area) painter.PushClip(area);
            mesh.Draw(painter, shading);
            if (clip != null) painter.PopClip();
        }
    }
}
