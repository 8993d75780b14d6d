using System.Numerics;
using Engine;

namespace Brenmoor.Util;

/// <summary>Scales the main camera. Narrow screens show the whole reference width, wide screens the whole reference height.</summary>
public sealed class OrthoCameraScaler : Component, IStep
{
    /// <summary>The resolution for which the scene is designed, in whole pixels.</summary>
    public Vector2 referenceResolution = new(1920, 1080);

    public float pixelsPerUnit = 100;

    /// <summary>Whether the camera is scaled only once. Turn this off if the window's size can change.</summary>
    public bool onlyOnStart = true;

    private Camera? camera;

    protected override void OnStart()
    {
        Calculate();
        Enabled = !onlyOnStart;
    }

    public void Step() => Calculate();

    public void Calculate()
    {
        camera = camera.OrNone() ?? Camera.FindMain(World);
        if (camera == null) return;
        var screen = World.Service<Screen>();
        var (width, height) = ((int)referenceResolution.X, (int)referenceResolution.Y);
        var isNarrower = screen.Width / (float)screen.Height < width / (float)height;
        var seen = isNarrower ? width * screen.Height / screen.Width : height;
        camera.OrthographicSize = seen / pixelsPerUnit * 0.5f;
    }
}
