using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;
using LobbyAction = System.Action<Karvex.UI.IUILobbyEventHandler>;

namespace Karvex.LocalServer.Tests;

/// <summary>Base class for long tests with a bot that clicks at random, fights battles and restarts the program at any time.</summary>
internal abstract class AimlessPlayer : DifferentPlayers
{
    protected static readonly SceneType[] modes = [.. Enum.GetValues<SceneType>().Where(static mode =>
        mode is SceneType.Stage or SceneType.DailyDungeon or SceneType.BattleGround or SceneType.AlchemistDungeon or SceneType.TrialDungeon
        || mode.IsFixedCamera() || mode.GetEventType() != null)];

    protected readonly Random random;
    protected readonly ScriptedPlayer player;
    private readonly string guest;

    protected AimlessPlayer(int seed, Means means)
    {
        random = new(seed);
        player = new HastyPlayer(World, seed);
        Client.Connector.Object.KeepAcrossScenes();
        guest = means == Means.FirstDay ? "new" : "rich";
        Become(means);
    }

    protected static HttpServerConnector Connector => CommonObject.FindOrCreate().serverConnector;

    protected bool IsAtHome => Find<LobbyMain>() != null && Find<UILobbyMainWindow>() != null;

    protected void Go(LobbyAction[] way)
    {
        Windows.CloseAllWindow();
        Rest();
        foreach (var action in way)
            if (IsAtHome) Do(action);
    }

    /// <summary>Waits until all requests are answered and the next scene is open. Returns whether that scene is a battle.</summary>
    protected bool IsOnBoard()
    {
        World.StepUntil(() => !Connector.IsBusy && !CommonObject.FindOrCreate().loadingWindow.Object.IsActive);
        return !IsAtHome;
    }

    /// <summary>
    /// Returns to the lobby. Battles are fought to their end or interrupted by a restart of the program, and formations are saved.
    /// </summary>
    protected void GoHome()
    {
        while (IsOnBoard())
        {
            if (Find<BattleMain>() is not { } battle) World.Step(0);
            else if (BattleMapManager.Instance.SceneType.IsFormation()) SaveBoard(battle);
            else if (random.Next(4) > 0) player.PlayToEnd();
            else
            {
                player.Wait(random.Next(20));
                StartAnew();
            }
        }

        if (Find<LobbyMain>() != Lobby) Follow();
        for (var i = 0; i < 10; i++) Rest();
    }

    /// <summary>Saves the formation, or both formations of a total war. If this fails, leaves the board without saving.</summary>
    private void SaveBoard(BattleMain battle)
    {
        var board = Find<UIBattleWaitingWindow>()!;
        foreach (var save in new[] { board.setFormationBtn, board.totalWarAFormationBtn, board.totalWarBFormationBtn })
        {
            if (!player.ReachesBoard(backKeys: 0) || !battle.Exists() || !save.Object.IsShown) continue;
            battle.OnClick_BuyAllCharacter();
            for (var hero = 0; hero < 8; hero++) battle.OnDragEndGroundSlotOverGroundSlot(hero, random.Next(28));
            save.Submit();
            Confirm();
        }

        if (!battle.Exists()) return;
        battle.OnClick_BattleReturn(isRetreat: true);
        Confirm();

        void Confirm()
        {
            Find<UICommonConfirmWindow>()?.OnClick_Confirm();
            player.Wait(2);
        }
    }

    /// <summary>Restarts the program, but not the server. Saved settings are kept.</summary>
    protected void StartAnew()
    {
        World.Clock.TimeScale = 1;
        var end = World.Scenes.Load(CodeHelper.EmptyScene);
        World.StepUntil(() => end.IsDone);
        CommonObject.FindOrCreate().Object.Destroy(); // The connector remembers lost responses.
        World.Step(0);
        BattleTests.ForgetBattle();
        ClientLocalDataStore.Destroy();
        ServerDataStore.Destroy();
        (ClientDataStore.Instance.SelectedStageDifficulty, ClientDataStore.Instance.SelectedInfiniteTowerFloor) = (1, 0);
        ChooseServer();
        SignIn();
        EnterAtRest();
        GoHome(); // A pending report leads back to its battle.
        HearAll();
    }

    protected virtual void SignIn() => Client.SignIn(guest);

    protected T Any<T>(T[] choices) => choices[random.Next(choices.Length)];

    /// <summary>Ends fights at once, because they aren't under test.</summary>
    private sealed class HastyPlayer(World world, int seed) : ScriptedPlayer(world, seed)
    {
        private readonly Random luck = new(seed);

        public override void PlayOn(BattleMain battle)
        {
            if (BattleMapManager.Instance.IsStartBattle())
                BattleMapManager.Instance.RemoveAllPlayers(luck.Next(4) == 0 ? TeamType.Blue : TeamType.Red);
            base.PlayOn(battle);
        }
    }
}
