using Engine;

namespace Brenmoor.Roulette.Common;

/// <summary>A counter that rolls to a new value after a delay, even while the game is paused.</summary>
public abstract class ItemDisplayBase : Component, IStep
{
    private static bool stop;

    /// <summary>The delay before the counter rolls, and the duration of the roll, in seconds.</summary>
    public float delayTime = 1.5f, changeTime = 1;

    private int srcCount, dstCount;
    private float elapsedTime;

    public static bool IsStop => stop;

    /// <summary>Stops all counters at their current values.</summary>
    public static void Stop() => stop = true;

    public static void Resume() => stop = false;

    protected virtual void SetDisplayValue(int value) { }

    protected virtual int RawCount() => 0;

    protected override void OnStart()
    {
        srcCount = dstCount = RawCount();
        SetDisplayValue(dstCount);
    }

    public void Step()
    {
        if (stop) return;
        var count = RawCount();
        if (count != dstCount) (dstCount, elapsedTime) = (count, 0);
        if (count == srcCount) return;
        elapsedTime += World.Clock.UnscaledDelta;
        if (elapsedTime >= delayTime) Roll(changeTime <= 0 ? 1 : (elapsedTime - delayTime) / changeTime);
    }

    private void Roll(float share)
    {
        if (share >= 1) srcCount = dstCount;
        SetDisplayValue(share >= 1 ? dstCount : (int)MathF.Round(srcCount + share * (dstCount - srcCount)));
    }
}
