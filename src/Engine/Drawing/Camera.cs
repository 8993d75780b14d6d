using System.Numerics;

namespace Engine;

/// <summary>
/// A camera that looks along the z axis. Screen points are in pixels with y pointing up. Conversions keep the z coordinate.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Half of the visible height, in world units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>A bit mask of the layers that the camera draws.</summary>
    public int LayerMask { get; set; } = ~0;

    /// <summary>The position in the draw order. Cameras with a lower value are drawn first, so they are further back.</summary>
    public int Order { get; set; }

    public bool IsMain { get; set; }

    /// <summary>Returns the main camera, or null if it is missing or hidden.</summary>
    public static Camera? FindMain(World world) => world.Scenes.FindComponents<Camera>().Find(static camera => camera.IsMain);

    protected internal override void OnEnabled() => World.Service<Renderer>().Add(this);

    protected internal override void OnDisabled() => World.Service<Renderer>().Remove(this);

    public float Aspect => Screen.Width / (float)Screen.Height;

    private Screen Screen => World.Service<Screen>();

    private float PixelsPerUnit => Screen.Height / (2 * OrthographicSize);

    /// <summary>The matrix that transforms world points into screen pixels.</summary>
    public Matrix3x2 View =>
        Matrix3x2.CreateTranslation(-Object.Position.X, -Object.Position.Y)
        * Matrix3x2.CreateRotation(-Object.Rotation * (MathF.PI / 180))
        * Matrix3x2.CreateScale(PixelsPerUnit)
        * Matrix3x2.CreateTranslation(Screen.Width / 2f, Screen.Height / 2f);

    public Vector3 WorldToScreen(Vector3 point) => new(Vector2.Transform(new(point.X, point.Y), View), point.Z);

    public Vector3 ScreenToWorld(Vector3 point)
    {
        Matrix3x2.Invert(View, out var inverse);
        return new(Vector2.Transform(new(point.X, point.Y), inverse), point.Z);
    }

    public Vector3 ScreenToViewport(Vector3 point) => new(point.X / Screen.Width, point.Y / Screen.Height, point.Z);

    public Vector3 ViewportToScreen(Vector3 point) => new(point.X * Screen.Width, point.Y * Screen.Height, point.Z);

    public Vector3 WorldToViewport(Vector3 point) => ScreenToViewport(WorldToScreen(point));

    public Vector3 ViewportToWorld(Vector3 point) => ScreenToWorld(ViewportToScreen(point));
}
