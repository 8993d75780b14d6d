/*
 * Drives the battles outside the stages by mixing direct server requests, which set up squads and
 * sweeps, with taps on the lobby's buttons. Most modes go through Advance, which reads the
 * progress so far, starts the next difficulty through Fight and reads the progress again to tell a
 * win from a defeat. Defeats are remembered by battle name in nextTry, so the same instance has to
 * serve the whole simulated period. Squads are stored before the taps, and home.Refresh runs
 * between those requests and the battle.
 */
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Scenes;
using Karvex.Server.Protocol;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>Simulates battles outside the stages, such as dungeons and duels.</summary>
internal sealed class Ventures(ProgramRun program, Home home, Veteran player)
{
    /// <summary>
    /// Progress that equals one of these values ends the loop for that mode: with 7 dungeon
    /// difficulties cleared the player fights the 8th, with 8 cleared none.
    /// </summary>
    private const int HighestDungeon = 8, HighestFloor = 30, LastTrial = 10, LastZone = 6, LastEvent = 10;
    private const int TowerScene = 201, GroundScene = 203, FirstDungeonScene = 101;
    private const int TrialPreset = GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID;
    private const int AlchemistPreset = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;
    private const int SquadSize = 8;

    /// <summary>
    /// The order matters, because the index is added to FirstDungeonScene: index 2 stands for scene
    /// 103. It also forms the key in nextTry.
    /// </summary>
    private static readonly DailyDungeonType[] dungeons =
        [DailyDungeonType.GoldDungeon, DailyDungeonType.CharacterDiceDungeon, DailyDungeonType.ExclusiveWeaponDungeon];

    /// <summary>
    /// The scene starts the battle, while the event id finds the progress and names the battle in
    /// nextTry.
    /// </summary>
    private static readonly (int Scene, int Event)[] events = [(511, 1), (512, 2), (513, 3)];

    /// <summary>The first day on which the player tries a lost battle again. The key is the name of the battle.</summary>
    private readonly Dictionary<string, int> nextTry = [];

    /// <summary>
    /// The fixed seed repeats the same series of duel results in every run.
    /// </summary>
    private readonly Random random = new(5);
    /// <summary>
    /// Kept between visits and raised by one step when the last zone is cleared, up to the last
    /// value of the enum.
    /// </summary>
    private AlchemistDifficultyType alchemistDifficulty = AlchemistDifficultyType.Normal;
    /// <summary>
    /// Written by Fight after a finished battle, so it is only meaningful after Fight has returned
    /// true.
    /// </summary>
    private int lastRound;

    public void VisitAll(int day)
    {
        // Fighting comes before sweeping, so that a difficulty won today is already the one that
        // gets swept.
        for (var i = 0; i < dungeons.Length; i++) TryDungeon(i, day);
        SweepDungeons();
        Climb(day);
        Duel();
        Celebrate(day);
        StandTrials(day);
        VisitAlchemistDungeon();
    }

    /// <summary>Fights in one daily dungeon, then sweeps all three. Simulates a player with little time.</summary>
    public void VisitBriefly(int day)
    {
        // The dungeons take turns: day 4 gives 4 % 3 = 1, which is the dice dungeon.
        TryDungeon(day % dungeons.Length, day);
        SweepDungeons();
    }

    /// <summary>
    /// A scene without an entry counts as 0, which rules out sweeping and makes difficulty 1 the
    /// next fight.
    /// </summary>
    private int BestIn(int dungeon) => home.Player.Progress.scenes.Find(one => one.sceneId == FirstDungeonScene + dungeon)?.clearDifficulty ?? 0;

    private void SweepDungeons()
    {
        // Sweeps each cleared dungeon until the server refuses, so the loop relies on Try
        // returning false in the end.
        for (var i = 0; i < dungeons.Length; i++)
            while (BestIn(i) > 0
                && home.Try("/battle/sweepDailyDungeon",
                    new SweepDailyDungeonRequest { sceneId = FirstDungeonScene + i, difficulty = BestIn(i) })) { }
    }

    private void TryDungeon(int i, int day) => Advance(
        $"dungeon {i}", ContentsOpenType.DailyDungeon, day, rest: 1, HighestDungeon, () => BestIn(i), best =>
    {
        // Returning false ends Advance without a waiting period. A dungeon without an entry yet
        // passes this check and is tried.
        if (home.Player.Modes.dailyDungeons.Find(one => one.entranceType == (int)dungeons[i]) is { entranceCount: 0 }) return false;
        SaveSquad(dungeons[i].GetSavedFormationBattleMode());
        Home.Data.SelectedStageDifficulty = best + 1;
        return Fight(lobby => lobby.OnClick_StartDailyDungeon(dungeons[i], best + 1));
    });

    /// <summary>
    /// The tap takes no floor, so the progress is only used to notice a win and to stop at the
    /// highest floor.
    /// </summary>
    private void Climb(int day) => Advance(
        "tower", ContentsOpenType.InfiniteTower, day, rest: 1, HighestFloor, () => home.Player.Modes.tower.floor, _ =>
    {
        SaveSquad(SavedFormationBattleMode.InfiniteTower);
        return Fight(static lobby => lobby.OnClick_StartBattle(TowerScene));
    });

    private void Celebrate(int day)
    {
        // Each event has its own key, so a defeat in one delays only that one. All share the
        // tower's unlock condition.
        foreach (var (scene, id) in events)
            Advance($"event {id}", ContentsOpenType.InfiniteTower, day, rest: 3, LastEvent,
                () => home.Player.Modes.eventDungeons.Find(one => one.eventId == id)?.clearDifficulty ?? 0,
                best =>
                {
                    home.Refresh();
                    ClientLocalDataStore.Instance.LastSelectedPresetId = 1;
                    return Fight(lobby => lobby.OnClick_EventBossDungeonChallenge(scene, best + 1));
                });
    }

    private void StandTrials(int day) => Advance(
        "trial", ContentsOpenType.TrialDungeon, day, rest: 2, LastTrial, () => home.Player.Modes.trial.clearedStageId, cleared =>
    {
        // The number of cleared trials is also the zero-based index of the next one: after 2
        // cleared trials, entry 2 describes trial 3.
        var info = home.Ask<GetTrialDungeonResponse>("/battle/getTrialDungeon", new GetTrialDungeonRequest());
        var barred = info.trialInfos[cleared].limitedSynergies.Split('@').Select(Enum.Parse<SynergyType>).ToHashSet();
        // Candidates come from the game data, not from the player's roster, and a single barred
        // synergy excludes a hero.
        var allowed = Home.Data.GetCharacterDataAll()
            .Where(row => row.Drawable == 1 && !Home.Data.GetCharacterSynergies(row.Id).Exists(barred.Contains)).ToList();
        // Takes up to four melee heroes, then fills up to eight in table order. Union drops those
        // already chosen.
        var squad = allowed.Where(static row => row.AttackRange <= 2).Take(SquadSize / 2).Union(allowed).Take(SquadSize);
        Fill(TrialPreset, [.. squad.Select(static row => row.Id)]);
        // The trial preset has its own pet, so the one from preset 1 is copied. Preset 1 must have
        // a pet entry.
        var pet = home.Player.Squads.pets.Find(static one => one.presetId == 1)!.did;
        home.Try("/lobby/pet/equip", new EquipFormationPetRequest { presetId = TrialPreset, did = pet });
        home.Refresh();
        return Fight(static lobby => lobby.OnClick_BattleModeBtn(BattleMode.Trial),
            static lobby => lobby.OnClick_SquadPresetNum(PresetBattleMode.Trial, TrialPreset),
            lobby => lobby.OnClick_StartTrialBattle(cleared + 1));
    });

    /// <summary>Plays one difficulty after another until the player loses a battle or can't start one.</summary>
    /// <param name="rest">The number of days to wait after a defeat.</param>
    private void Advance(string name, ContentsOpenType opening, int day, int rest, int last, Func<int> best, Func<int, bool> fight)
    {
        // An unknown name yields day 0 and may be tried at once. After a defeat on day 10 with a
        // rest of 3, the condition fails until day 13. A rest of 0 would repeat a lost battle on
        // the same day.
        while (home.IsOpen(opening) && day >= nextTry.GetValueOrDefault(name) && best() is var before && before < last)
        {
            if (!fight(before)) return;
            // Fight also returns true after a defeat, so unchanged progress is the sign of a loss.
            if (best() == before) nextTry[name] = day + rest;
        }
    }

    /// <summary>Fights in the alchemist's dungeon with squads of eight heroes. The squads stay the same until the next week.</summary>
    private void VisitAlchemistDungeon()
    {
        if (!home.IsOpen(ContentsOpenType.AlchemistDungeon)) return;
        // A locked formation means that this week's squads are confirmed, so they are only filled
        // when none is locked.
        if (!home.Player.Modes.alchemistFormations.Exists(static one => one.locked))
        {
            var heroes = home.Heroes.OrderByDescending(static hero => (hero.level, hero.grade)).Select(static hero => hero.characterId).ToList();
            // The strongest heroes fill the first preset. Integer division leaves out the
            // remainder: 19 heroes make two squads, and the three weakest stay behind.
            for (var i = 0; i < heroes.Count / SquadSize; i++) Fill(AlchemistPreset + i, heroes.GetRange(i * SquadSize, SquadSize));
            home.Try("/battle/confirmAlchemistDungeonFormation", new ConfirmAlchemistDungeonFormationRequest());
        }

        // Uses the first squad with attempts left, and goes on after a defeat with whatever
        // attempts remain.
        while (home.Player.Modes.alchemist.clearNodeId < LastZone
            && home.Player.Modes.alchemistFormations.Find(static one => one.entranceCount > 0) is { } squad)
        {
            var zone = home.Player.Modes.alchemist.clearNodeId + 1;
            // A pending choice of buff is settled before the next battle by taking the first one
            // offered.
            if (home.Player.Modes.alchemist.isSelectableBuff)
                home.Try("/character/selectAlchemistDungeonBuff", new SelectAlchemistDungeonBuffRequest { order = 0 });
            ClientLocalDataStore.Instance.SelectedAlchemistDifficultyType = alchemistDifficulty;
            home.Refresh();
            if (!Fight(static lobby => lobby.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon), lobby => lobby.OnClick_AlchemistNode(zone),
                lobby => lobby.OnClick_SquadPresetNum(PresetBattleMode.AlchemistDungeon, squad.presetId),
                static lobby => lobby.OnClick_StartAlchemistBattle()))
                return;
            // Choose a harder difficulty for next week if this battle has cleared the last zone.
            if (home.Player.Modes.alchemist.clearNodeId == LastZone && alchemistDifficulty < Enum.GetValues<AlchemistDifficultyType>()[^1])
                alchemistDifficulty++;
        }
    }

    /// <summary>Simulates the free normal duels of the day by reporting random results. Half of the duels are won.</summary>
    private void Duel()
    {
        if (!home.IsOpen(ContentsOpenType.PvP)) return;
        const int type = (int)PvPType.Normal;
        // Sends a formation only if none is saved for this mode, so later changes to the squad
        // don't update it here.
        if (!home.Player.Formations.saved.savedFormation.Exists(static one => one.battleMode == (int)SavedFormationBattleMode.PvP_Normal))
            home.Try("/pvp/setFormation", new SetPvPFormationRequest
            {
                battleMode = (int)SavedFormationBattleMode.PvP_Normal, pvpType = type, presetId = 1,
                characters = [.. home.Squad.Select(static (hero, i) =>
                    new ServerSavedFormationCharacter { characterId = hero.characterId, battleGrade = 2, positionIndex = i })],
            });
        home.Try("/pvp/getPvPStatus", new GetPvPStatusRequest { pvpType = type });
        // Both conditions must hold: an attempt is left, and the server finds an opponent. No
        // battle is played.
        while (home.Player.Modes.pvp.Exists(static one => one is { pvpType: type, entranceCount: > 0 })
            && home.Try("/pvp/matchmaking", new PvPMatchmakingRequest { pvpType = type }))
        {
            var result = random.Next(2) == 0 ? PvPResult.Win : PvPResult.Lose;
            home.Try("/pvp/finishPvP", new FinishPvPRequest { pvpType = type, pvpResult = (int)result });
        }
    }

    /// <summary>Uses up the day's battleground attempts. Returns the last round of each battle.</summary>
    public List<int> Contend()
    {
        var rounds = new List<int>();
        while (home.IsOpen(ContentsOpenType.BattleGround)
            && home.Player.Modes.dailyDungeons.Exists(static one => one is { entranceType: (int)DailyDungeonType.BattleGround, entranceCount: > 0 }))
        {
            home.Refresh();
            ClientLocalDataStore.Instance.LastSelectedPresetId = 1;
            // Leaves the loop instead of the method, so that the rounds of earlier battles are
            // still returned.
            if (!Fight(static lobby => lobby.OnClick_StartBattle(GroundScene))) break;
            rounds.Add(lastRound);
        }

        return rounds;
    }

    /// <summary>Fights a boss of the guild and returns the damage.</summary>
    public int Raid(int boss)
    {
        // Bosses count from 1, so boss 3 uses the mode two values after GuildRaid1.
        SaveSquad(SavedFormationBattleMode.GuildRaid1 + boss - 1);
        Fight(static lobby => lobby.OnClick_GuildRaidBtn(), lobby => lobby.OnClick_SelectRaidBossSlot(boss),
            lobby => lobby.OnClick_StartGuildRaid(boss));
        return ProgramRun.Store.LastGuildRaidDamage;
    }

    private void Fill(int preset, List<int> heroes)
    {
        // Slots count from 1, so the first hero goes to formation id 1. Slots beyond the list are
        // left as they are.
        for (var i = 0; i < heroes.Count; i++)
            home.Try("/character/updateSquadMember", new UpdateSquadMemberRequest
            {
                presetId = preset, formationId = i + 1, characterId = heroes[i], updateType = FormationUpdateType.InventoryToFormation,
            });
    }

    /// <summary>
    /// Saves a formation of five heroes for a mode. Its cost is within the 100 battle gold that players have for a formation.
    /// </summary>
    private void SaveSquad(SavedFormationBattleMode mode)
    {
        // These are the grades on the battle board, handed out by order in the squad. The hero's
        // own grade only decides that order.
        int[] grades = [4, 4, 3, 3, 3];
        var squad = home.Squad.OrderByDescending(static hero => hero.grade).ToList();
        // Up to three melee heroes come first, then the others by grade. Positions can't collide,
        // because each index adds 4 and the offset differs by only 2: a fighter at index 0 gets 3
        // + 4 = 7, another hero at index 3 gets 1 + 16 = 17.
        var heroes = squad.Where(Training.IsFighter).Take(3).Union(squad).Take(grades.Length).Select((hero, i) => new ServerSavedFormationCharacter
        {
            characterId = hero.characterId, battleGrade = grades[i], positionIndex = (Training.IsFighter(hero) ? 3 : 1) + 4 * (i + 1),
        });
        // Ask is used because the formation in the answer is handed to the client's store below.
        var answer = home.Ask<SetPvPFormationResponse>("/lobby/saveBattleFormation",
            new SetPvPFormationRequest { battleMode = (int)mode, characters = [.. heroes], presetId = 1 });
        home.Refresh();
        ProgramRun.Store.SetSavedFormation(answer.formation);
    }

    /// <summary>Fights a battle. Returns false if the battle can't be started.</summary>
    /// <param name="taps">The taps with which the player starts the battle from the lobby.</param>
    private bool Fight(params Action<LobbyMain>[] taps)
    {
        // The program must be in the lobby. The lobby is looked up again for every tap, and the
        // wait lets the screen react before the next one.
        foreach (var tap in taps)
        {
            tap(program.Find<LobbyMain>()!);
            player.Wait(1);
        }

        // Polls up to 100 times with waits of 0.2, so a battle scene has 20 in total to appear.
        for (var i = 0; i < 100 && program.Find<BattleMain>() == null; i++) player.Wait(0.2);
        if (program.Find<BattleMain>() == null)
        {
            player.ClearScreen();
            return false;
        }

        lastRound = player.PlayToEnd();
        // Callers may start the next battle right away, and its first tap needs the lobby.
        program.WaitForLobby();
        return true;
    }
}
