using System.Numerics;

namespace Engine.UI;

/// <summary>The root of a tree of widgets, which fills the view of its camera. Later siblings are drawn on top.</summary>
public sealed class Canvas : Widget, IDrawable
{
    private readonly PaintQueue queue = new();
    private readonly List<FadingPicture> fading = [];
    private Matrix3x2 view;
    private int layers;
    private Vector2 fittedTo;
    private (float Size, Vector3 Place, float Match) fittedBy;

    /// <summary>The camera whose view the canvas fills, or null for a canvas that is part of the world.</summary>
    public Camera? Camera { get; set; }

    public SortingLayer SortingLayer { get; set; } = SortingLayer.UI;

    public int SortingOrder { get; set; }

    /// <summary>A bit mask of the layers of all visible objects on the canvas, updated whenever the canvas is drawn.</summary>
    public int LayerMask { get; private set; } = ~0;

    protected internal override void OnCreate()
    {
        World.Service<CanvasSystem>().Add(this);
        World.Service<CanvasInput>();
        Fit();
    }

    protected internal override void OnDestroy() => World.Service<CanvasSystem>().Remove(this);

    /// <summary>Fits the canvas to its camera's view. Called every frame, so it does nothing if nothing has changed.</summary>
    public void Fit()
    {
        if (Camera is not { } camera) return;
        var (screen, scaler) = (World.Service<Screen>().Size, GetComponent<CanvasScaler>());
        var seen = (camera.OrthographicSize, camera.Object.Position, scaler?.Match ?? 0);
        if (screen == fittedTo && seen == fittedBy) return;
        (fittedTo, fittedBy) = (screen, seen);
        World.Service<CanvasSystem>().FitVersion++;
        Rect.Size = scaler?.SizeFor(screen) ?? screen;
        var scale = 2 * camera.OrthographicSize / Rect.Height;
        Object.LocalScale = new(scale, scale, scale);
        Object.Position = camera.Object.Position with { Z = Object.Position.Z };
    }

    public void Draw(Painter painter)
    {
        LayerMask = 0;
        (layers, view) = (painter.LayerMask, painter.View);
        Draw(Object, 1, null);
        queue.Paint(painter);
        for (var i = 0; i < fading.Count; i++) fading[i].Draw(painter);
        fading.RemoveAll(static picture => picture.IsOver);
    }

    /// <summary>The unscaled time at which the last fading object will have disappeared, or 0 if no object is fading out.</summary>
    internal double FadesUntil => fading.Count == 0 ? 0 : fading.Max(static picture => picture.EndTime);

    /// <summary>Keeps drawing the last picture of an object that was just hidden, until the picture has faded out.</summary>
    internal void Fade(FadingPicture picture) => fading.Add(picture);

    private void Draw(SceneObject node, float alpha, ClipArea? clip)
    {
        if (!node.IsActive) return;
        LayerMask |= 1 << node.Layer;
        var outside = view;
        var clips = Enter(node, ref alpha);
        if (alpha > 0)
        {
            if ((layers >> node.Layer & 1) != 0) DrawOwn(node, alpha, clip);
            if (clips)
            {
                var area = ClipArea.Of(node.Rect!.Min, node.Rect.Max, node.ToWorld * view);
                clip = clip is { } outer ? area.Intersect(outer) : area;
            }

            for (var i = 0; i < node.Children.Count; i++) Draw(node.Children[i], alpha, clip);
        }

        view = outside;
    }

    /// <summary>Applies the transparency and the opening effect of a node, which also affect its descendants.</summary>
    /// <returns>True if the node clips its descendants.</returns>
    private bool Enter(SceneObject node, ref float alpha)
    {
        var clips = false;
        for (var i = 0; i < node.Components.Count; i++)
        {
            switch (node.Components[i])
            {
                case CanvasGroup group: alpha *= group.Alpha; break;
                case OpenEffect { Share: < 1 } effect: (alpha, view) = (alpha * effect.AlphaAt(effect.Share), effect.Change(view)); break;
                case Clip { Enabled: true }: clips = true; break;
            }
        }

        return clips;
    }

    private void DrawOwn(SceneObject node, float alpha, ClipArea? clip)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            switch (node.Components[i])
            {
                case Graphic { IsRunning: true } graphic: graphic.Draw(queue, view, alpha, clip); break;
                case ParticleSystem { IsInCanvas: true, IsRunning: true } particles: particles.Draw(queue, view, alpha, clip); break;
            }
        }
    }
}
