using Karvex.Battle;
using Karvex.Scenes;

namespace Karvex.LocalServer.Tests;

/// <summary>A player who has access to all modes, and the steps that several modes share.</summary>
public abstract class ModeTests : BattleTests
{
    protected const int Trial = GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID;

    protected const int AlchemistSquad = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;

    protected ModeTests(params string[] shown) : base(shown)
    {
        Server.MakeRich(1);
        Client.SignIn("fighter");
    }

    public static TheoryData<SceneType> Modes =>
    [
        SceneType.Stage, SceneType.DailyDungeon, SceneType.PvPBattleNormal, SceneType.PvPBattleTotalWar, SceneType.InfiniteTower,
        SceneType.BattleGround, SceneType.GuildRaidBoss, SceneType.EventBossDungeon, SceneType.EventHeroDungeon, SceneType.EventScarecrowDungeon,
        SceneType.AlchemistDungeon, SceneType.TrialDungeon,
    ];

    public static TheoryData<SavedFormationBattleMode, Action<LobbyMain>> Formations => new()
    {
        { SavedFormationBattleMode.PvP_Normal, it => it.OnClick_StartPvPSetFormation(PvPType.Normal) },
        { SavedFormationBattleMode.InfiniteTower, it => it.OnClick_SelectPresetFormation(SavedFormationBattleMode.InfiniteTower) },
        { SavedFormationBattleMode.GoldDungeon, it => it.OnClick_SelectPresetFormation(SavedFormationBattleMode.GoldDungeon) },
        { SavedFormationBattleMode.GuildRaid1, it => it.OnClick_StartRaidSetFormation(1) },
    };

    /// <summary>Marks all tutorials as done, so that none interrupts the test.</summary>
    protected void SkipTutorials()
    {
        SkipTutorials(Enumerable.Range(1, 500));
        Client.SignIn("fighter");
    }

    protected static ServerDataStore Store => TestClient.Store;

    /// <summary>Creates a guild and lets a day pass, because new members have to wait for their first raid.</summary>
    protected void FoundGuild()
    {
        Client.Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        Now += TimeSpan.FromDays(1);
    }

    protected void ArrangeTotalWar()
    {
        for (var place = 0; place < 16; place++) Place(GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID + place / 8, place);
        Start(it => it.OnClick_PvPModeBtn(PvPType.TotalWar), it => it.OnClick_StartPvPSetFormation(PvPType.TotalWar));
    }

    /// <summary>Fights a raid, and returns its duration in seconds.</summary>
    protected double Raid(Action<LobbyMain> begin)
    {
        Save(SavedFormationBattleMode.GuildRaid1);
        Start(it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(1), begin);
        CloseBanner(BattleUIState.StartGuildRaidBoss);
        var start = Client.World.Clock.Time;
        Fight();
        return Client.World.Clock.Time - start;
    }

    /// <summary>Wins all rounds, and returns their number.</summary>
    protected int WinAll()
    {
        for (var rounds = 1; ; rounds++)
        {
            Assert.Equal(BattleState.Clear, Fight());
            CloseBanner(BattleUIState.Victory);
            if (!Board.IsReady()) return rounds;
            CloseBanner(BattleUIState.StartStageRound);
            Prepare();
            PressStart();
        }
    }

    /// <summary>Starts the fight, even if the game asks about something that is left to do.</summary>
    protected void PressStart()
    {
        if (!Battle.OnClick_BattleStart()) SayYes();
    }

    /// <summary>Fills the squad for the next trial stage with heroes that are allowed there.</summary>
    protected void BorrowSquad()
    {
        var info = Client.Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon());
        var barred = info.trialInfos[info.trialDungeon!.clearedStageId].limitedSynergies.Split('@').Select(Enum.Parse<SynergyType>).ToHashSet();
        var heroes = Store.characters.FindAll(hero => !ClientDataStore.Instance.GetCharacterSynergies(hero.characterId).Exists(barred.Contains));
        for (var slot = 1; slot <= 8; slot++)
            Client.Get<UpdateSquadMemberResponse>(it =>
                it.UpdateSquadMember(Trial, slot, heroes[slot].characterId, FormationUpdateType.InventoryToFormation));
    }

    /// <summary>Adds a hero to a squad. The index counts all heroes of the player. The position in the squad is the index modulo 8.</summary>
    protected void Place(int presetId, int hero) => Client.Get<UpdateSquadMemberResponse>(it => it.UpdateSquadMember(
        presetId, hero % 8 + 1, Store.characters[hero].characterId, FormationUpdateType.InventoryToFormation));

    protected static int SceneOf(SceneType type) => BattleWays.SceneOf(type);

    protected void Save(SavedFormationBattleMode mode) =>
        Store.SetSavedFormation(Client.Get<SetPvPFormationResponse>(it => it.SaveBattleFormation(mode, Squad(1), 1)).formation);

    protected void SaveDuel(PvPType type, int squads)
    {
        var heroes = Enumerable.Range(1, squads).SelectMany(Squad).ToList();
        var mode = type.ToSavedFormationBattleMode(false);
        Store.SetSavedFormation(Client.Get<SetPvPFormationResponse>(it => it.SetPvPFormation(mode, type, heroes, 1)).formation);
    }

    protected static List<ServerSavedFormationCharacter> Squad(int phase) => [.. Store.characters.Skip(8 * (phase - 1)).Take(8).Select(
        (hero, cell) => new ServerSavedFormationCharacter { characterId = hero.characterId, battleGrade = 3, positionIndex = cell, phase = phase })];

    /// <summary>Does what a player has to do before the first battle of a mode.</summary>
    protected void Arrange(SceneType mode)
    {
        switch (mode)
        {
            case SceneType.Stage:
                Server.Change(1, player => player.Progress.scenes.RemoveAll(scene => scene.sceneId > 2));
                Client.SignIn("fighter");
                break;
            case SceneType.DailyDungeon: Save(SavedFormationBattleMode.GoldDungeon); break;
            case SceneType.InfiniteTower: Save(SavedFormationBattleMode.InfiniteTower); break;
            case SceneType.PvPBattleNormal: SaveDuel(PvPType.Normal, squads: 1); break;
            case SceneType.PvPBattleTotalWar: SaveDuel(PvPType.TotalWar, squads: 2); break;
            case SceneType.GuildRaidBoss:
                FoundGuild();
                Save(SavedFormationBattleMode.GuildRaid1);
                break;
            case SceneType.AlchemistDungeon:
                for (var place = 0; place < 24; place++) Place(AlchemistSquad + place / 8, place);
                Client.Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
                break;
        }
    }

    protected void Begin(SceneType mode)
    {
        if (mode == SceneType.TrialDungeon) BorrowSquad();
        Start(BattleWays.To(mode, stage: 3));
        Assert.True(Battle != null, $"{mode} has not begun");
        Wait(2);
    }
}
