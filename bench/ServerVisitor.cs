using System.Text;
using System.Text.Json;

namespace Karvex.Bench;

/// <summary>A simulated client with an account on a server. Sends requests and returns the responses as text.</summary>
internal sealed class ServerVisitor(HttpClient web, string address, string name)
{
    private string token = "";

    /// <summary>Signs in. On the first visit, also creates the account.</summary>
    public async Task<ServerVisitor> Enter()
    {
        var version = typeof(Engine.Application).Assembly.GetName().Version!.ToString(3);
        using var signedIn = JsonDocument.Parse(await Ask(
            "/account/signin", $$"""{"platformType":1,"platformId":"{{name}}","clientVersion":"{{version}}"}"""));
        token = signedIn.RootElement.GetProperty("accessToken").GetString()!;
        await Ask("/account/createAccount", $$"""{"platformId":"{{name}}","platformType":1,"nickname":"{{name}}"}""");
        return this;
    }

    /// <summary>
    /// Returns the battle token from a response that starts a battle. The request that reports the result must contain this token.
    /// </summary>
    public static string BattleIn(string answer)
    {
        using var started = JsonDocument.Parse(answer);
        return started.RootElement.GetProperty("stageBattle").GetProperty("token").GetString()!;
    }

    public async Task<string> Ask(string path, string body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, address + path)
        {
            Content = new StringContent(body, Encoding.UTF8, "application/json"),
        };
        request.Headers.TryAddWithoutValidation("Authorization", token);
        using var answer = await web.SendAsync(request);
        return await answer.Content.ReadAsStringAsync();
    }
}
