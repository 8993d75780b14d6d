/*
 * Runs the one command that the arguments select, after moving the working directory up to the
 * folder that holds Karvex.slnx. The exit code is 2 for a wrong start folder or unmatched
 * arguments, and 1 for a ContentException, whose message goes to the error stream. A command that
 * finishes yields 0 or its own result.
 */
using Karvex.Tools.Content;
using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Check;
using Karvex.Tools.Content.Effects;
using Karvex.Tools.Content.Figures;
using Karvex.Tools.Content.Sounds;
using Karvex.Tools.Content.Spawns;
using Karvex.Tools.Content.Tables;

// All commands run in the project's root folder.
while (!File.Exists("Karvex.slnx"))
{
    // GetParent returns null at the file system's root, which ends the search.
    if (Directory.GetParent(Environment.CurrentDirectory) is not { } above)
    {
        Console.Error.WriteLine("content: start it inside the project's folder");
        return 2;
    }

    Environment.CurrentDirectory = above.FullName;
}

try
{
    // The number of arguments must match exactly, except where a slice takes the rest, which may
    // be empty: "figures" alone passes no names, but "build x" prints the usage.
    switch (args)
    {
        case ["build"]: return DrawCommand.Run();
        case ["figures", .. var names]: FigureSheet.Draw(names); return 0;
        case ["film", var figure, var facing, .. var animations]: FilmStrip.Draw(figure, facing, animations); return 0;
        case ["effects", .. var names]: EffectFilm.Draw(names); return 0;
        case ["sheet", .. var atlases]: ContactSheet.Draw(atlases); return 0;
        case ["sounds", .. var only]: return SoundBuilder.Run(only);
        case ["waves", var scene]: WaveSheet.Draw(scene); return 0;
        case ["tables"]: return GeneratedTables.Write();
        case ["check"]: return CheckCommand.Run(withWarnings: false);
        case ["check", "warnings"]: return CheckCommand.Run(withWarnings: true);
        default:
            Console.Error.WriteLine("use: dotnet run --project tools/Content -- build | sheet [ATLAS...] | figures [NAME...] | film NAME front|back|side [ANIMATION...]"
                + " | effects [NAME...] | waves SCENE | sounds [NAME...] | tables | check [warnings]");
            return 2;
    }
}
catch (ContentException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
