using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// A bot that keeps moving between the lobby and battles, whatever happens to the connection. It fails if there is no way out of a scene.
/// </summary>
internal sealed class BusyPlayer(ProgramRun run, int seed)
{
    // A product that is paid in gems and has no purchase limit.
    public const int Product = 106, Item = 23;
    private const int Hero = 1;

    /// <summary>The longest time in a battle or outside the lobby's home screen, in seconds. A battle takes a few minutes.</summary>
    private const double LongestStay = 1500;

    /// <summary>The longest time in the lobby's windows, in seconds. After that, the bot looks for the way out.</summary>
    private const double LongestLook = 100;

    private readonly ScriptedPlayer taps = new(run.World, seed);
    private readonly Random random = new(seed);
    private object? scene;
    private double since;

    /// <summary>Called when the player is on the lobby's home screen and no response is missing.</summary>
    public Action AtRest { get; init; } = static () => { };

    public int Battles { get; private set; }
    public int Actions { get; private set; }

    public void Step()
    {
        Watch();
        if (run.Find<BattleMain>() is { } battle) taps.PlayOn(battle);
        else if (run.Find<LobbyMain>() is { } lobby) Visit(lobby);
        else taps.Wait(0.5);
    }

    private void Watch()
    {
        var now = run.World.Clock.UnscaledTime;
        var at = (object?)run.Find<BattleMain>() ?? run.Find<LobbyMain>();
        if (at != scene)
        {
            if (at is BattleMain) Battles++;
            (scene, since) = (at, now);
        }

        if (now - since <= LongestStay) return;
        var open = run.World.Scenes.FindComponents<UIWindowBase>().FindAll(static window => window.IsOpened)
            .ConvertAll(static window => window.GetType().Name);
        throw new TimeoutException($"No way out of {at?.GetType().Name ?? "the loading picture"} with {string.Join(", ", open)}; the last taps: {taps.LastTaps}");
    }

    private void Visit(LobbyMain lobby)
    {
        var server = run.Find<CommonObject>()!.serverConnector;
        if (!taps.TryAnswer(hasEnough: run.World.Clock.UnscaledTime - since > LongestLook) && !server.IsRequested)
        {
            since = run.World.Clock.UnscaledTime;
            if (!server.HasLostResponses) AtRest();
            Actions++;
            if (!TryFillSquad(server)) LobbyAction(lobby, server);
        }

        taps.Wait(0.5);
    }

    /// <summary>Adds a hero to an incomplete squad. Random taps may have removed heroes, and battles need a full squad.</summary>
    private static bool TryFillSquad(HttpServerConnector server)
    {
        var preset = ClientLocalDataStore.Instance.LastSelectedPresetId;
        var squad = ProgramRun.Store.GetBattleSquadPresetId(preset);
        if (squad.Find(static place => place.characterId == 0) is not { } empty) return false;
        var hero = ProgramRun.Store.characters.First(hero => !squad.Exists(place => place.characterId == hero.characterId));
        server.UpdateSquadMember(preset, empty.formationId, hero.characterId, FormationUpdateType.InventoryToFormation);
        return true;
    }

    private void LobbyAction(LobbyMain lobby, HttpServerConnector server)
    {
        switch (random.Next(12))
        {
            case 0: server.StartStageBattle(1, isContinue: false, isRetry: false); break;
            case 1: lobby.OnClick_CharacterLevelUp(Hero); break;
            case 2: lobby.OnClick_DiceCharacterStatus(Hero); break;
            case 3: lobby.OnClick_ShopBtn(); break;
            case 4: lobby.OnClick_SummonBtn(); break;
            case 5: lobby.OnClick_CharacterSummonBtn(CommonDrawType.Character, DrawCountType.Count1, 0); break;
            default: lobby.OnClick_ConfirmBuyProductId(Product, 1); break;
        }
    }
}
