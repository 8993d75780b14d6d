using Engine;
using Karvex.LocalServer.Paths;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Host;

/// <summary>Handles game requests. A refused request changes nothing. A repeated request never changes anything twice.</summary>
internal sealed class GameService(Realm realm)
{
    private readonly Routes routes = Families.All();

    /// <param name="key">The key by which the server recognises a repeated request. If empty, the request counts as a new one.</param>
    public async Task<byte[]> Handle(string path, string token, string key, string entry, ReadOnlyMemory<byte> body)
    {
        Player? asker = null;
        try
        {
            var route = routes.Find(path) ?? throw new Refusal();
            realm.SimulatedFailures.Check(realm.Clock());
            realm.RunDueWork();
            var (response, saved) = route.IsAlone
                ? realm.RunAlone(() => Work(route, asker = FindAsker(route, token, key), key, entry, body))
                : realm.Run(() => asker = GetPlayer(token), player => Work(route, player, key, entry, body));
            await saved;
            return response;
        }
        catch (Refusal refusal)
        {
            return Refuse(refusal.Code);
        }
        catch (Exception fault)
        {
            // Don't log the exception's message, because it can contain what the player has sent.
            var asking = asker == null ? "" : $" for player {asker.Id}";
            Log.Error($"{Log.Escape(path)} failed{asking} with {fault.GetType().Name}:\n{fault.StackTrace}");
            return Refuse(ServerErrorCode.SERVER_INTERNAL_ERROR);
        }
    }

    /// <summary>Returns the player with this token, or refuses the request.</summary>
    /// <remarks>
    /// Call this only within <see cref="Realm.Run"/> or <see cref="Realm.RunAlone"/>, because other requests could delete the player or change the
    /// token.
    /// </remarks>
    public Player GetPlayer(string token) =>
        realm.Players.FindByToken(token, out var isFormer)
        ?? throw new Refusal(isFormer ? ServerErrorCode.SIGN_IN_NEW_DEVICE : ServerErrorCode.JWT_TOKEN_INVALID);

    /// <summary>Returns the player who sent the request, or null if the request needs no sign-in.</summary>
    /// <remarks>Also null if a request to delete an account is repeated, because the account no longer exists.</remarks>
    private Player? FindAsker(Route route, string token, string key) =>
        route.Asker == Asker.Anybody || realm.Players.AnonymousResponses.Find(key) != null ? null : GetPlayer(token);

    private (byte[] Response, Task Saved) Work(Route route, Player? player, string key, string entry, ReadOnlyMemory<byte> body)
    {
        if ((player?.SavedResponses ?? realm.Players.AnonymousResponses).Find(key) is { } before) return (before, realm.Save([]));
        Refusal.If(route.Asker == Asker.Player && player is not { HasAccount: true });
        // Players who stayed signed in during an update still see the old prices. They can finish their battle, and must then sign in again.
        Refusal.If(!route.IsInBattle && player?.Identity.release is { Length: > 0 } known && known != realm.Release, ServerErrorCode.JWT_TOKEN_INVALID);
        var call = new Call(realm, player, entry.Length > SavedResponses.LongestKey ? "" : entry);
        try
        {
            if (player is { HasAccount: true }) PassedTime.Apply(call);
            var response = route.Handle(call, body);
            return (response, route.IsAlone ? realm.SaveAll(call.Touched, Keep) : realm.Save(call.Touched, Keep));

            Row? Keep()
            {
                if (player is { IsErased: false }) return player.SavedResponses.Keep(key, response);
                // Don't save this response to disk, because it can contain a sign-in token, and the disk stores only the hashes of these tokens.
                realm.Players.AnonymousResponses.Keep(key, response);
                return null;
            }
        }
        catch
        {
            call.Touched.ForEach(one => one.Undo());
            if (route.IsAlone) realm.Guilds.Undo();
            throw;
        }
    }

    private byte[] Refuse(ServerErrorCode code) =>
        Json.Write(new HttpResponse { errorCode = (int)code, serverMaintenance = realm.SimulatedFailures.Maintenance });
}
