using Brenmoor.Roulette.Game;
using Engine;
using Engine.UI;

namespace Brenmoor.Roulette.Looks;

/// <summary>The lamps around the wheel. They alternate while the wheel waits, light up in turn during a spin, and flash together for a win.</summary>
public sealed class LampRing : Component, IStep
{
    public Sprite? lamp;
    public int count = 24;
    public float radius = 396;
    private readonly List<Image> lamps = [];

    protected override void OnCreate()
    {
        for (var i = 0; i < count; i++)
        {
            // The half step leaves the top between two lamps: with 24 lamps, the first is 7.5
            // degrees from it.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / count);
            var image = new SceneObject("lamp", Object) { LocalPosition = new(sin * radius, cos * radius, 0) }.AddComponent<Image>();
            (image.Sprite, image.IsTouchTarget) = (lamp, false);
            image.SetNativeSize();
            lamps.Add(image);
        }
    }

    public void Step()
    {
        // The remainder keeps the value small enough for a precise float.
        var time = (float)(World.Clock.Time % 1000);
        for (var i = 0; i < lamps.Count; i++) lamps[i].Alpha = Math.Clamp(Light(i, time), 0, 1);
    }

    /// <summary>
    /// The result can leave the range 0 to 1, so `Step` clamps it. `Finish` must be tested before
    /// `Spin`, because the game is still in `Spin` while the stopped wheel pauses. In a spin the
    /// pattern repeats every four lamps. Otherwise neighbours have opposite phases, and the factor
    /// 4 makes them switch almost abruptly.
    /// </summary>
    private static float Light(int index, float time) => Manager.Instance switch
    {
        { state: Manager.State.Reward } or { wheel.state: Wheel.State.Finish } => 0.6f + MathF.Sin(time * 18),
        { state: Manager.State.Logic or Manager.State.Spin } => 0.4f + MathF.Sin(index * MathF.Tau / 4 + time * 16),
        _ => 0.5f + 4 * MathF.Sin(index * MathF.PI + time * 3),
    };
}
