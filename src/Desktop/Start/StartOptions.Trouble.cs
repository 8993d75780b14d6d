/*
 * Collects the failure options of the command line in one delegate, which Servers.RunAlone applies
 * once the server has started. ApplyTrouble receives the names that Apply doesn't know, and
 * returns null for a name that is unknown here too, so that Apply can report it. Values are
 * checked while parsing, but the maintenance period is computed when the delegate runs, so it
 * begins at that moment.
 */
using Karvex.LocalServer.Host;
using Karvex.Server;

namespace Karvex.Desktop.Start;

/// <summary>Options that make the server fail on purpose, to test how the game handles failures.</summary>
internal sealed partial record StartOptions
{
    public Action<SimulatedFailures>? Trouble { get; init; }

    private static (StartOptions Options, bool UsesValue)? ApplyTrouble(StartOptions old, string name, string? value) => name switch
    {
        "--delay" => (old.With(
            TimeSpan.FromSeconds(ParseNumber(name, value, 0, 600, isWhole: false)), static (failures, time) => failures.Delay = time), true),
        "--refuse" => (old.With(ParseCode(name, value), static (failures, code) => failures.RefuseNext(code)), true),
        "--maintenance" => (old.With(ParseNumber(name, value, 0, 1e6, isWhole: false), Close), true),
        "--old-client" => (old.With(true, static (failures, isOn) => failures.IsClientTooOld = isOn), false),
        "--drop-requests" => (old.With(true, static (failures, isOn) => failures.IsConnectionDropped = isOn), false),
        "--drop-answers" => (old.With(true, static (failures, isOn) => failures.IsResponseDropped = isOn), false),
        _ => null,
    };

    /// <summary>
    /// Adds to the earlier delegates instead of replacing them: "--delay 2 --old-client" sets both,
    /// in this order.
    /// </summary>
    private StartOptions With<T>(T value, Action<SimulatedFailures, T> set) => this with { Trouble = Trouble + (failures => set(failures, value)) };

    private static void Close(SimulatedFailures failures, double minutes)
    {
        var now = DateTimeOffset.UtcNow;
        failures.Maintenance = new() { startDate = now.ToUnixTimeMilliseconds(), endDate = now.AddMinutes(minutes).ToUnixTimeMilliseconds() };
    }

    /// <summary>
    /// TryParse also accepts numbers, so IsDefined is needed to refuse those without a named code.
    /// </summary>
    private static ServerErrorCode ParseCode(string name, string? value) =>
        Enum.TryParse<ServerErrorCode>(value, ignoreCase: true, out var code) && Enum.IsDefined(code)
            ? code
            : throw new StartFailure($"{name}: '{value}' is no error code of the server");
}
