/// <summary>Lets a thread of the game crash as soon as the data folder exists. The runtime finds this class by its name.</summary>
internal static class StartupHook
{
    public static void Initialize()
    {
        var folder = Environment.GetCommandLineArgs()[^1];
        new Thread(() =>
        {
            SpinWait.SpinUntil(() => Directory.Exists(folder));
            throw new InvalidOperationException("boom");
        }).Start();
    }
}
