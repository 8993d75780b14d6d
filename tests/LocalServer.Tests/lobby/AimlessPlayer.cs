using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;
using Wish = System.Action<Karvex.UI.IUILobbyEventHandler>;

namespace Karvex.LocalServer.Tests;

/// <summary>Somebody without a plan, who also goes into battles, and ends the program whenever it suits.</summary>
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

    protected void Go(Wish[] way)
    {
        Windows.CloseAllWindow();
        Rest();
        foreach (var wish in way)
            if (IsAtHome) Do(wish);
    }

    /// <summary>Once everything has been answered, and the next scene is there.</summary>
    protected bool IsOnBoard()
    {
        World.StepUntil(() => !Connector.IsBusy && !CommonObject.FindOrCreate().loadingWindow.Object.IsActive);
        return !IsAtHome;
    }

    /// <summary>Whatever has begun is played to its end, saved, or cut short by the end of the program.</summary>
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

    /// <summary>Both boards of a total war, if need be. Who has no change left leaves it at a look.</summary>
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

    /// <summary>The program, not the server. What lies on the disk stays.</summary>
    protected void StartAnew()
    {
        World.Clock.TimeScale = 1;
        var end = World.Scenes.Load(CodeHelper.EmptyScene);
        World.StepUntil(() => end.IsDone);
        CommonObject.FindOrCreate().Object.Destroy(); // Its connector remembers what was lost.
        World.Step(0);
        BattleTests.ForgetBattle();
        ClientLocalDataStore.Destroy();
        ServerDataStore.Destroy();
        (ClientDataStore.Instance.SelectedStageDifficulty, ClientDataStore.Instance.SelectedInfiniteTowerFloor) = (1, 0);
        ChooseServer();
        SignIn();
        EnterAtRest();
        GoHome(); // A report leads back to its battle.
        HearAll();
    }

    protected virtual void SignIn() => Client.SignIn(guest);

    protected T Any<T>(T[] choices) => choices[random.Next(choices.Length)];

    /// <summary>Fights are not what this is about.</summary>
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
