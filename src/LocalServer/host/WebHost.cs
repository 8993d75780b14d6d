using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using Karvex.LocalServer.Chat;
using Karvex.LocalServer.Content;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Karvex.LocalServer.Host;

/// <summary>The web server, which passes requests on to the game, the chat and the content host.</summary>
internal sealed class WebHost : IDisposable
{
    private const int LargestBody = 1024 * 1024;
    private static readonly TimeSpan TimeToFinish = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan CertificatePause = TimeSpan.FromHours(1);

    private readonly WebApplication application;
    private readonly Realm realm;
    private readonly GameService game;
    private readonly ChatServer chat;
    private readonly ChatSpeakers? speakers;
    private readonly NoticeTable? notices;
    private readonly ContentHost content;

    public WebHost(GameServerOptions options)
    {
        var certificate = options.CertificateFiles is var (file, key) ? new ServerCertificate(file, key, CertificatePause) : null;
        realm = new Realm(options);
        game = new GameService(realm);
        chat = new ChatServer(realm, game);
        realm.AcceptedByGuild = chat.JoinGuild;
        realm.LeftGuild = chat.LeaveGuild;
        realm.TellTrouble = key => chat.Tell(key, TimeSpan.FromMinutes(1));
        if (realm.IsRestored) chat.Tell("AccountsRestored", TimeSpan.FromHours(1));
        if (options.HasSpeakers) speakers = new ChatSpeakers(realm, chat);
        if (options.DataFolder is { } folder) notices = new NoticeTable(folder, chat);
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        // Prevent DNS rebinding, an attack in which a website points its own host name at this machine to get access to this server.
        if (certificate == null) builder.Configuration["AllowedHosts"] = "localhost;127.0.0.1;[::1]";
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = null; // ReadBody checks the size, because clients treat an HTTP error as a lost connection.
            if (certificate == null) kestrel.Listen(IPAddress.Loopback, options.Port);
            else kestrel.ListenAnyIP(options.Port, listen => listen.UseHttps(new TlsHandshakeCallbackOptions
            {
                OnConnection = _ => ValueTask.FromResult(new SslServerAuthenticationOptions { ServerCertificateContext = certificate.Get() }),
            }));
        });
        application = builder.Build();
        content = new ContentHost(options, realm.Texts);
        // Let a reverse proxy on this machine say which address clients use. Headers from other machines are ignored.
        application.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.XForwardedHost | ForwardedHeaders.XForwardedProto });
        application.UseWebSockets();
        application.Run(context => context switch
        {
            // Only browsers send an Origin header. Refuse their requests, because web pages must not be able to send game requests.
            { Request.Headers.Origin.Count: > 0 } => Results.StatusCode(StatusCodes.Status403Forbidden).ExecuteAsync(context),
            { WebSockets.IsWebSocketRequest: true } => chat.Serve(context),
            { Request.Method: "GET" } => content.Handle(context),
            _ => AnswerGame(context),
        });
    }

    public string Address { get; private set; } = "";

    public Realm Realm => realm;
    public ChatServer Chat => chat;

    /// <summary>Starts the server and sets its address.</summary>
    public void Start()
    {
        // Use a pool thread to prevent a deadlock, because the awaited code may need the caller's thread, which waits here.
        try
        {
            Task.Run(() => application.StartAsync()).GetAwaiter().GetResult();
        }
        catch (SocketException fault)
        {
            throw new IOException($"The port can't be used: {fault.Message}", fault);
        }

        Address = application.Urls.First().Replace("[::]", "localhost").TrimEnd('/');
    }

    public void Dispose()
    {
        speakers?.Dispose();
        notices?.Dispose();
        chat.Dispose();
        Task.Run(async () =>
        {
            using var patience = new CancellationTokenSource(TimeToFinish);
            await application.StopAsync(patience.Token);
            await application.DisposeAsync();
        }).GetAwaiter().GetResult();
        realm.Dispose(); // Save the accounts first, because the content host may fail to delete its files.
        content.Dispose();
    }

    private async Task AnswerGame(HttpContext context)
    {
        if (realm.SimulatedFailures.Delay > TimeSpan.Zero) await Task.Delay(realm.SimulatedFailures.Delay, context.RequestAborted);
        if (realm.SimulatedFailures.IsConnectionDropped)
        {
            context.Abort();
            return;
        }

        var body = await ReadBody(context.Request);
        var headers = context.Request.Headers;
        var response = await game.Handle(context.Request.Path.Value ?? "", headers.Authorization.ToString(),
            headers[RequestHeaders.Key].ToString(), headers[RequestHeaders.Entry].ToString(), body);
        if (realm.SimulatedFailures.IsResponseDropped)
        {
            context.Abort();
            return;
        }

        context.Response.ContentType = "application/json";
        context.Response.ContentLength = response.Length;
        await context.Response.Body.WriteAsync(response);
    }

    /// <summary>Reads the body of a request. Returns an empty body if it is too large, so that the request is refused.</summary>
    private static async Task<ReadOnlyMemory<byte>> ReadBody(Microsoft.AspNetCore.Http.HttpRequest request)
    {
        using var body = new MemoryStream();
        var part = new byte[16 * 1024];
        while (body.Length <= LargestBody && await request.Body.ReadAsync(part) is > 0 and var count) body.Write(part, 0, count);
        return body.Length > LargestBody ? default : body.GetBuffer().AsMemory(0, (int)body.Length);
    }
}
