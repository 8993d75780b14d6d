namespace Engine.Tests;

public static class Frames
{
    /// <summary>Runs frames until something from outside has happened; gives up after a minute, so that a busy machine fails no test.</summary>
    public static void StepUntil(this World world, Func<bool> happened)
    {
        for (var i = 0; i < 12000 && !happened(); i++)
        {
            Thread.Sleep(5);
            world.Step(0.005);
        }

        if (!happened()) throw new TimeoutException("What was waited for has not happened.");
    }
}
