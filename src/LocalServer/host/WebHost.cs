using System.Net;
using Karvex.LocalServer.Content;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace Karvex.LocalServer.Host;

/// <summary>The web server with its roads to the three services.</summary>
internal sealed class WebHost : IDisposable
{
    private const int LargestBody = 1024 * 1024;
    private static readonly TimeSpan TimeToFinish = TimeSpan.FromSeconds(2);

    private readonly WebApplication application;

    public WebHost(GameServerOptions options)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LargestBody;
            if (options.Certificate is { } certificate) kestrel.ListenAnyIP(options.Port, listen => listen.UseHttps(certificate));
            else kestrel.Listen(IPAddress.Loopback, options.Port);
        });
        application = builder.Build();
        var content = new ContentHost(options, () => Address);
        application.Run(context => context.Request.Method == HttpMethods.Get ? content.Answer(context) : Refuse(context));
    }

    public string Address { get; private set; } = "";

    /// <summary>Aside from the caller's thread, which may be the one that the answer to an "await" would come back to.</summary>
    public void Start()
    {
        Task.Run(() => application.StartAsync()).GetAwaiter().GetResult();
        Address = application.Urls.First().Replace("[::]", "localhost").TrimEnd('/');
    }

    public void Dispose() => Task.Run(async () =>
    {
        using var patience = new CancellationTokenSource(TimeToFinish);
        await application.StopAsync(patience.Token);
        await application.DisposeAsync();
    }).GetAwaiter().GetResult();

    private static Task Refuse(HttpContext context) =>
        context.Response.WriteAsync("""{"isSuccess":false,"errorCode":4,"changeHavingResults":[],"serverMaintenance":{"startDate":0,"endDate":0}}""");
}
