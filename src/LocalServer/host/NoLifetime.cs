using Microsoft.Extensions.Hosting;

namespace Karvex.LocalServer.Host;

/// <summary>Leaves signals such as Ctrl+C to the program. The default lifetime would end only the server, but not the game.</summary>
internal sealed class NoLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
