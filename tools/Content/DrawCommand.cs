using System.Text.RegularExpressions;
using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Figures;

namespace Karvex.Tools.Content;

/// <summary>Draws all pictures and figures that have changed. Every build does this, so that the pictures are always up to date.</summary>
internal static partial class DrawCommand
{
    private const string TurnFile = "artifacts/drawing";

    /// <summary>Draws everything that has changed. Returns the exit code.</summary>
    public static int Run()
    {
        using var turn = AwaitTurn();
        try
        {
            FigureCommand.Build();
            AtlasCommand.Build();
            ProgramIcon.Build();
            return 0;
        }
        catch (Exception fault) when (ContentException.FaultsIn(fault) is { Count: > 0 } faults)
        {
            faults.ForEach(static one => Console.WriteLine(ForEditors(one)));
            return 1;
        }
    }

    /// <param name="fault">A message of a <see cref="ContentException"/>: the file, possibly with a line, and what is wrong there.</param>
    internal static string ForEditors(string fault)
    {
        var place = Place().Match(fault);
        if (!place.Success) return $"error : {fault}";
        var line = place.Groups[2].Success ? place.Groups[2].Value : "1";
        return $"{Path.GetFullPath(place.Groups[1].Value)}({line}): error : {fault[place.Length..]}";
    }

    [GeneratedRegex(@"^(content/[^:]+)(?::(\d+))?: ")]
    private static partial Regex Place();

    /// <summary>Waits until no other process is drawing, because an editor and the command line may build at the same time.</summary>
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
