using Engine;

namespace Brenmoor.Roulette.Looks;

/// <summary>Enlarges its object on screens that are taller than usual, as far as the width allows.</summary>
public sealed class RoomScaler : Component, ILateStep
{
    /// <summary>Half of the height that the camera shows on a screen of 1920 x 1080, in world units.</summary>
    private const float UsualSize = 5.4f;

    /// <summary>The maximum factor by which the object is enlarged, so that it still fits the width of the screen.</summary>
    public float most = 1;

    private float usual;
    private Camera? camera;

    protected override void OnCreate() => usual = Object.LocalScale.X;

    protected override void OnStart() => LateStep();

    public void LateStep()
    {
        camera = camera.OrNone() ?? Camera.FindMain(World);
        if (camera == null) return;
        var scale = usual * Math.Clamp(camera.OrthographicSize / UsualSize, 1, most);
        Object.LocalScale = new(scale, scale, 1);
    }
}
