using Microsoft.Extensions.Hosting;

namespace Karvex.LocalServer.Host;

/// <summary>Lets the program handle signals such as Ctrl+C. The default lifetime would stop the server, but leave the game running.</summary>
internal sealed class NoLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
