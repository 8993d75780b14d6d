using System.Numerics;
using Engine;

namespace Brenmoor.Util;

/// <summary>Sets the main camera so that the reference width is seen on narrower screens and the reference height on wider ones.</summary>
public sealed class OrthoCameraScaler : Component, IStep
{
    /// <summary>Whole pixels.</summary>
    public Vector2 referenceResolution = new(1920, 1080);

    public float pixelsPerUnit = 100;

    /// <summary>Off for windows whose size may change.</summary>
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
