using System.Text.Json.Nodes;
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Ends the program at every moment between the click that begins a battle and its first blow.</summary>
public sealed class PaidBattleTests : ModeTests
{
    private readonly Dictionary<string, string> moments = [];
    private string? folder;

    public PaidBattleTests() : base("Window") => KnowLessons();

    public static TheoryData<SceneType> CostlyModes => [.. Enum.GetValues<SceneType>().Where(static mode => mode.IsPaidAtStart())];

    protected override string DataFolder => folder ??= Directory.CreateTempSubdirectory("karvex-paid").FullName;

    private string Settings => Path.Combine(DataFolder, "settings.json");

    [Theory]
    [MemberData(nameof(CostlyModes))]
    public void A_battle_that_has_been_paid_for_is_fought(SceneType mode)
    {
        Arrange(mode);
        // Whoever looks at the raids first gets the entries of the day.
        if (mode == SceneType.GuildRaidBoss) Client.Get<GetGuildRaidResponse>(it => it.GetGuildRaid());
        var before = Entries();
        Client.World.On(FramePhase.Deliver, LookAtDisk);
        Begin(mode);
        Wait(5);
        // What is kept of a run is written in the background.
        Client.World.StepUntil(() => moments.Count == (mode.IsSaveBattleType() ? 3 : 2));
        if (!Board.IsStartBattle()) StartFight();
        Assert.True(Board.IsStartBattle());
        var paid = Entries();
        Assert.True(paid < before);
        foreach (var settings in moments.Values.ToList())
        {
            Restart(settings);
            if (InterruptedRun.SceneId == 0) Begin(mode);
            else GoOn();
            Assert.Equal((paid, mode), (Entries(), ClientDataStore.Instance.GetBattleSceneByName(Client.World.Scenes.Active.Name)!.ESceneType));
            if (mode.IsFoughtBySavedFormation()) Assert.Equal(8, Board.GetAlivePlayersSameTeam(TeamType.Blue).Count);
        }

        Directory.Delete(DataFolder, recursive: true);
    }

    /// <summary>What a killed program would find there, once the server has been paid.</summary>
    private void LookAtDisk()
    {
        if (Server.Realm.Players.Find(1)!.Battle.kind == Players.BattleKind.None || Board.IsStartBattle() || !File.Exists(Settings)) return;
        var settings = File.ReadAllText(Settings);
        var kept = JsonNode.Parse(settings)!;
        moments.TryAdd($"{kept["Integers"]!["LastBattleSceneId"]} {kept["Texts"]!["BattleData"]?.ToString().Length > 0}", settings);
    }

    private void StartFight()
    {
        Prepare();
        for (var slot = 0; !HasRun && slot < 8; slot++) Battle.OnDragged_BattleGroundSlot(slot, slot);
        PressStart();
    }

    private void Restart(string settings)
    {
        Find<BattleMain>()!.Object.Destroy();
        Wait(0.1f);
        ForgetBattle();
        Client.World.Service<KeyValueStore>().Flush();
        File.WriteAllText(Settings, settings);
        Client.World.Provide(new KeyValueStore(Client.World));
        ClientLocalDataStore.Destroy();
        ServerDataStore.Destroy();
        ChooseServer();
        Client.SignIn("fighter");
        Start();
    }

    private void GoOn()
    {
        Client.World.StepUntil(() =>
        {
            if (Find<UIOptionalConfirmWindow>() is { IsOpened: true }) return true;
            Client.World.Scenes.FindComponents<UILobbyWindowBase>().Find(window => window.IsOpened && !window.isBaseWindow)?.OnBackKey();
            return false;
        });
        Find<UIOptionalConfirmWindow>()!.OnClick_Confirm();
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Wait(2);
    }

    private int Entries()
    {
        var player = Server.Realm.Players.Find(1)!;
        return player.Account.entrancePoint + player.Modes.dailyDungeons.Sum(static one => one.entranceCount)
            + player.Modes.alchemistFormations.Sum(static one => one.entranceCount) + player.Modes.pvp.Sum(static one => one.entranceCount)
            + Server.Realm.Guilds.All.Sum(static guild => guild.memberRaids.Sum(static one => one.entranceCount));
    }
}
