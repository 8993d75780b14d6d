using Engine;
using Mono.Cecil;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks that the server, and all rules that it may use, get data and time as arguments instead of reading the client's state. A server that runs
/// alone has no client state. Within the game's process, it would find that of the client, so few other tests would notice the mistake.
/// </summary>
public sealed class ServerSideTests
{
    private const string SharedRules = "/src/Game/core/rules/";

    [Fact]
    public void Server_code_and_shared_game_rules_do_not_access_client_state()
    {
        using var program = new CalledMethods(typeof(GameServer), typeof(CodeHelper), typeof(World));
        var rules = program.In("Game").Where(IsSharedRule).ToList();
        Assert.NotEmpty(rules);
        var ways = program.WaysTo(IsClientState, [.. program.In("LocalServer"), .. rules]).ToList();
        ways.MustBeNone();
    }

    private static bool IsClientState(MethodDefinition method) =>
        (method.DeclaringType.Name, method.Name) is ("World", "get_Current") or ("Singleton`1", "get_Instance");

    private static bool IsSharedRule(MethodDefinition method) =>
        method.DebugInformation.SequencePoints.Any(static point => point.Document.Url.Replace('\\', '/').Contains(SharedRules));
}
