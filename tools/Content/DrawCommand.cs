using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Figures;

namespace Karvex.Tools.Content;

/// <summary>Part of every build, so that whatever is started finds pictures and figures. Draws only what has changed.</summary>
internal static class DrawCommand
{
    private const string TurnFile = "artifacts/drawing";

    public static void Run()
    {
        using var turn = AwaitTurn();
        FigureCommand.Build();
        AtlasCommand.Build();
    }

    /// <summary>An editor and a command may build at the same time: whoever comes second finds all drawn.</summary>
    private static FileStream AwaitTurn()
    {
        Directory.CreateDirectory("artifacts");
        while (true)
        {
            try
            {
                return new(TurnFile, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            }
            catch (IOException) when (File.Exists(TurnFile))
            {
                Thread.Sleep(100);
            }
        }
    }
}
