/*
 * Turns the command line into an immutable record of options. Parse starts from the defaults and
 * hands each option to Apply, which returns a changed copy of the record and tells whether the
 * following word was used up as a value; names that Apply doesn't know go on to ApplyTrouble.
 * Rules that concern several options are checked after the loop, so "--port 80 --serve" is as good
 * as the other order. Refused input ends in a StartFailure, whose message is meant for the user.
 */
using System.Globalization;
using Karvex.Desktop.Window;

namespace Karvex.Desktop.Start;

internal sealed partial record StartOptions
{
    /// <summary>
    /// Written by hand, so an option added to Apply or ApplyTrouble must be described here too;
    /// some error messages send the user to this text.
    /// </summary>
    public const string Help = """
        ./play [options]

          --size WIDTHxHEIGHT    sets the size of the window, such as 1280x720; by default, the window fits the screen
          --data FOLDER          keeps settings and the local server's data in this folder
          --server ADDRESS       plays on another game server instead of the one inside the program, with a separate sign-in
          --demo                 shows only the wheel of fortune
          --gallery [TEMPLATE]   shows window and cell templates with sample data; the arrow keys switch between them
          --serve [--port N]     runs only the server, without a window; docs/hosting.md explains how other machines can connect:
                                   --certificate FILE     accepts connections from other machines with this HTTPS certificate
                                   --key FILE             names the file with the certificate's private key
                                   --offer-content        lets players download changed tables and other content
                                   --maintenance MINUTES  refuses all requests for this time, and tells players when it ends
                                 further options simulate failures:
                                   --delay SECONDS        delays every response by this time
                                   --refuse CODE          refuses the next request with an error code, such as KICKING_ACCOUNT
                                   --old-client           refuses all clients as too old
                                   --drop-requests        loses every request
                                   --drop-answers         executes every request, but loses the response
          --script FILE          runs the steps in a file, one per line:
                                   wait WINDOW       waits until the window is visible
                                   click NAME        clicks the middle of an object
                                   drag NAME NAME    drags an object to another one
                                   type TEXT         types into the selected field
                                   key KEY           presses a key, such as Escape or Enter
                                   sleep SECONDS     waits for this time
                                   shot FILE         saves a picture of the window
                                   expect NAME TEXT  waits until the object shows this text
                                   quit              ends the program
                                 If a step isn't possible within 10 s, the program ends with exit code 1.
          --after SECONDS        quits after this much game time
          --shot FILE            saves a picture of the window just before quitting
          --headless             runs as fast as possible, without window and sound, with a fixed time step
          --seed N               uses the same random numbers in every run
          --help                 shows this text
        """;

    /// <summary>
    /// Parse looks for these among the words instead of in the record, so that its message can name
    /// the option that was used.
    /// </summary>
    private static readonly string[] serverOptions = ["--port", "--certificate", "--key", "--offer-content"];

    /// <summary>
    /// The size of the window, or null to fit the screen. Fixed for scripts and screenshots, so that they look the same everywhere.
    /// </summary>
    public Size? Size { get => field ?? (Headless || Script != null || Shot != null ? Window.Size.Usual : null); init; }
    public string? Data { get; init; }
    /// <summary>
    /// An address accepted by ParseAddress, or null to let Servers.Connect start a local server.
    /// </summary>
    public string? Server { get; init; }
    public bool Demo { get; init; }
    public bool Serve { get; init; }
    /// <summary>
    /// If null, Servers.RunAlone uses its own default, 7350.
    /// </summary>
    public int? Port { get; init; }
    /// <summary>
    /// Set together with Key or not at all; Parse refuses one without the other.
    /// </summary>
    public string? Certificate { get; init; }
    public string? Key { get; init; }
    public bool OfferContent { get; init; }
    public bool Gallery { get; init; }
    /// <summary>
    /// Null if --gallery came without a name.
    /// </summary>
    public string? Template { get; init; }
    public string? Script { get; init; }
    public double? After { get; init; }
    public string? Shot { get; init; }
    public bool Headless { get; init; }
    /// <summary>
    /// The default is the time since the system started, so it differs between runs.
    /// Servers.Connect passes the seed on only in headless runs.
    /// </summary>
    public long Seed { get; init; } = Environment.TickCount64;
    public bool ShowHelp { get; init; }

    /// <summary>
    /// Whether a player can probably see and close a message box, judging by the command line. Works even if the options are invalid.
    /// </summary>
    public static bool HavePlayer(string[] words) => !words.Any(static word => word is "--headless" or "--serve" or "--script" or "--shot");

    /// <summary>
    /// If an option is repeated, the last value counts: "--seed 1 --seed 2" gives 2.
    /// </summary>
    public static StartOptions Parse(ReadOnlySpan<string> words)
    {
        var options = new StartOptions();
        for (var rest = words; rest.Length > 0;)
        {
            var name = rest[0];
            // A word that starts with two dashes is never a value, so "--data --demo" reports a
            // missing folder instead of using one with that name. A single dash is allowed, so -5
            // reaches ParseNumber, which explains the range.
            var value = rest.Length > 1 && !rest[1].StartsWith("--") ? rest[1] : null;
            var (next, usesValue) = Apply(options, name, value);
            options = next;
            // Skipping two words relies on the parsers to throw if the value is missing; otherwise
            // the slice would go past the end after the last option. A value after an option that
            // takes none, as in "--demo x", becomes the next name and is refused as unknown.
            rest = rest[(usesValue ? 2 : 1)..];
        }

        if (!options.Serve && words.IndexOfAny(serverOptions) is >= 0 and var at) throw new StartFailure($"{words[at]}: only works with --serve");
        // True if exactly one of the two is missing.
        if (options.Certificate == null != (options.Key == null)) throw new StartFailure("--certificate and --key: use both or neither");
        // The delegate doesn't reveal which option created it, so the message can't name one.
        if (!options.Serve && options.Trouble != null) throw new StartFailure("Trouble can be made with --serve only; --help lists the options");
        return options;
    }

    /// <summary>
    /// --gallery is the only case here where the value is optional, so it reports a used word only
    /// if there was one. The seed is parsed as a double, which represents whole numbers exactly up
    /// to 2^53; hence its upper limit.
    /// </summary>
    private static (StartOptions Options, bool UsesValue) Apply(StartOptions old, string name, string? value) => name switch
    {
        "--size" => (old with { Size = ParseSize(value) }, true),
        "--data" => (old with { Data = Need(name, value, "a folder") }, true),
        "--server" => (old with { Server = ParseAddress(value) }, true),
        "--demo" => (old with { Demo = true }, false),
        "--serve" => (old with { Serve = true }, false),
        "--port" => (old with { Port = (int)ParseNumber(name, value, 1, 65535, isWhole: true) }, true),
        "--certificate" => (old with { Certificate = Need(name, value, "a file") }, true),
        "--key" => (old with { Key = Need(name, value, "a file") }, true),
        "--offer-content" => (old with { OfferContent = true }, false),
        "--gallery" => (old with { Gallery = true, Template = value }, value != null),
        "--script" => (old with { Script = Need(name, value, "a file") }, true),
        "--after" => (old with { After = ParseNumber(name, value, 0, 1e9, isWhole: false) }, true),
        "--shot" => (old with { Shot = Need(name, value, "a file") }, true),
        "--headless" => (old with { Headless = true }, false),
        "--seed" => (old with { Seed = (long)ParseNumber(name, value, 0, 1L << 53, isWhole: true) }, true),
        "--help" or "-h" => (old with { ShowHelp = true }, false),
        _ => ApplyTrouble(old, name, value) ?? throw new StartFailure($"{name}: unknown option; --help lists them"),
    };

    /// <summary>
    /// An empty word, as in --data "", is refused like a missing one. The last parameter completes
    /// the message, such as "--data: a folder is missing".
    /// </summary>
    private static string Need(string name, string? value, string what) =>
        string.IsNullOrEmpty(value) ? throw new StartFailure($"{name}: {what} is missing") : value;

    private static Size ParseSize(string? value)
    {
        // Without a value there are no parts, so the length check refuses it. The same check
        // refuses "1280X720" with one part and "1280x720x2" with three.
        var parts = value?.Split('x') ?? [];
        return parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height)
            && width is >= 320 and <= 16384 && height is >= 200 and <= 16384
            ? new(width, height)
            : throw new StartFailure($"--size: '{value}' is no size; expected one such as 1280x720, at least 320x200");
    }

    /// <summary>
    /// Returns the address as it was typed; Servers.Connect removes slashes at its end.
    /// </summary>
    private static string ParseAddress(string? value) =>
        Engine.WebAddress.IsSafe(value ?? "")
            ? value!
            : throw new StartFailure($"--server: '{value}' is refused; expected https://..., or http:// on this machine");

    /// <summary>
    /// Both limits are allowed. The invariant culture makes 0.5 valid in every system language. NaN
    /// fails the comparisons and infinity exceeds the upper limit, so neither is returned. The
    /// check for whole numbers judges the value and not its spelling: 8e3 is accepted as port 8000.
    /// </summary>
    private static double ParseNumber(string name, string? value, double least, double most, bool isWhole) =>
        double.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        && number >= least && number <= most && (!isWhole || number == Math.Floor(number))
            ? number
            : throw new StartFailure($"{name}: '{value}' is no {(isWhole ? "whole number" : "number")} from {least} to {most}");
}
