using Microsoft.Extensions.Hosting;

namespace Karvex.LocalServer.Host;

/// <summary>
/// Leaves the signals to the program. The usual lifetime takes them for itself: Ctrl+C would end the server, and the game around it go on.
/// </summary>
internal sealed class NoLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
