using System.Text.Json;
using Engine;
using Karvex.LocalServer.Paths;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Host;

/// <summary>The road of one request: who asks, what it does, saved, answered. A refused one leaves no trace.</summary>
internal sealed class GameService(Realm realm)
{
    private readonly Routes routes = Families.All();

    public async Task<byte[]> Answer(string path, string token, ReadOnlyMemory<byte> body)
    {
        try
        {
            var route = routes.Find(path) ?? throw new Refusal();
            realm.Trials.Check(realm.Clock());
            var (answer, saved) = route.IsAlone
                ? realm.RunAlone(() => Work(route, route.Asker == Asker.Anybody ? null : WhoseIs(token), body))
                : realm.Run(() => WhoseIs(token), player => Work(route, player, body));
            await saved;
            return answer;
        }
        catch (Refusal refusal)
        {
            return Refuse(refusal.Code);
        }
        catch (JsonException)
        {
            return Refuse(ServerErrorCode.INVALID_REQUEST);
        }
        catch (Exception fault)
        {
            // Not the message: it may quote what the player sent.
            Log.Error($"{Log.Escape(path)} failed with {fault.GetType().Name}:\n{fault.StackTrace}");
            return Refuse(ServerErrorCode.SERVER_INTERNAL_ERROR);
        }
    }

    /// <summary>Only for requests whose turn it is: while another runs alone a player may change hands, or end.</summary>
    public Player WhoseIs(string token) =>
        realm.Players.FindByToken(token, out var isFormer)
        ?? throw new Refusal(isFormer ? ServerErrorCode.SIGN_IN_NEW_DEVICE : ServerErrorCode.JWT_TOKEN_INVALID);

    private (byte[] Answer, Task Saved) Work(Route route, Player? player, ReadOnlyMemory<byte> body)
    {
        Refusal.If(route.Asker == Asker.Player && player is not { HasAccount: true });
        var call = new Call(realm, player);
        try
        {
            if (player is { HasAccount: true }) DayStart.Check(call);
            var answer = route.Answer(call, body);
            return (answer, route.IsAlone ? realm.SaveAll(call.Touched) : realm.Save(call.Touched));
        }
        catch
        {
            call.Touched.ForEach(one => one.Undo());
            if (route.IsAlone) realm.Guilds.Undo();
            throw;
        }
    }

    private byte[] Refuse(ServerErrorCode code) =>
        Json.Write(new HttpResponse { errorCode = (int)code, serverMaintenance = realm.Trials.Maintenance });
}
