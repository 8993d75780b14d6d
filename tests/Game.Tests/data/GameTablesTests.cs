/*
 * Loads the real content files into the client store and checks that their values are readable and
 * consistent. The constructor does this before each test and collects logged errors, which the
 * first test requires to be absent. The other tests query the loaded store directly or through the
 * server store, so a failure here can come from a changed table as well as from changed code.
 */
using Engine;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;

namespace Karvex.Tests.Data;

/// <summary>Checks the tables that the game ships with.</summary>
public sealed class GameTablesTests : IDisposable
{
    private readonly List<string> errors = [];

    public GameTablesTests()
    {
        // The handler must be added before loading, because errors in cells are logged while the
        // tables are read. Dispose removes it, since the event is static and would keep this
        // object alive.
        Log.Written += Note;
        var content = new ContentSystem(new World(), new ContentIndex(ContentFolders.Find()));
        ClientDataStore.Instance.Load(content.Load<TextAsset>);
    }

    public void Dispose() => Log.Written -= Note;

    [Fact]
    public void Every_cell_of_the_game_tables_can_be_read() => errors.MustBeNone();

    [Fact]
    public void Heroes_and_enemies_of_every_class_have_positive_stats()
    {
        foreach (var side in Enum.GetValues<CharacterGrowthTargetType>())
            foreach (var kind in Enum.GetValues<CharacterClassType>())
            {
                // Growth is applied to a copy, so the row in the store keeps its values for level
                // 1. The null stands for a hero without promotion.
                var stats = ClientDataStore.Instance.GetCharacterBaseStatus(side, kind)!.Copy();
                stats.ChangeGrowthRate(60, ClientDataStore.Instance.GetCharacterGrowthRate(side, kind)!, null);
                Assert.All(
                    [CharacterStatusType.MaxHp, CharacterStatusType.AttackSpeed, CharacterStatusType.MoveSpeed, CharacterStatusType.AttackDistance],
                    stat => Assert.True(stats.GetActualStatusValue(stat) > 0, $"{side} {kind} {stat}"));
            }
    }

    [Fact]
    public void Checking_all_notification_dots_causes_no_error_for_a_player_who_owns_everything()
    {
        var player = ServerDataStore.Instance;
        player.SetAccountResponse(new() { account = new() { id = 1, exp = int.MaxValue } });
        // This response has no account and fills the lists with the trial units. All heroes join
        // preset 1, so it is the only preset with a battle power above 0.
        player.SetAccountResponse(new()
        {
            characters = [.. player.GetTrialCharacters()], pets = [.. player.GetTrialPets()], artifacts = [.. player.GetTrialArtifacts()],
            battleFormations = [.. player.GetTrialCharacters().Select(one => new ServerBattleSquad { presetId = 1, characterId = one.characterId })],
        });
        Assert.Contains(ContentsAlarmType.CollectBook, Enum.GetValues<ContentsAlarmType>().Where(player.CheckContentsAlarm));
        Assert.All(player.GetDirtyBattlePowerInfos(), info => Assert.Equal(info.presetId == 1, info.battlePower > 0));
        // Reading the list also clears it, so a second call finds nothing to report.
        Assert.Empty(player.GetDirtyBattlePowerInfos());
        // Changing the level of one hero is enough to report its preset again, and only that one.
        player.characters[0].level = 1;
        Assert.Equal([1], player.GetDirtyBattlePowerInfos().Select(info => info.presetId));
    }

    /// <summary>Only the best grade is tested, because cheaper equipment trades one bonus for another.</summary>
    [Fact]
    public void Equipment_of_the_best_grade_includes_all_bonuses_of_the_grade_below()
    {
        foreach (var best in ClientDataStore.Instance.GetBattleEquipmentGrade(4))
        {
            // Equipment is paired by its recommended heroes. Single fails if grade 3 has no such
            // row or more than one.
            var last = ClientDataStore.Instance.GetBattleEquipmentGrade(3).Single(one => one.RecommendCharacterIds == best.RecommendCharacterIds);
            Assert.Subset(best.StatusEffectIdList.ToHashSet(), last.StatusEffectIdList.ToHashSet());
            // Each old bonus needs one of the same stat and type that is at least as high;
            // additional bonuses are allowed.
            Assert.All(last.GetChangeStatusInfos(), old => Assert.Contains(best.GetChangeStatusInfos(),
                now => (now.statType, now.changeStatusType) == (old.statType, old.changeStatusType) && now.statValue >= old.statValue));
        }
    }

    [Fact]
    public void The_game_info_file_contains_the_default_server_addresses() => Assert.Equal(
        (ServerAddresses.GameServer, ServerAddresses.ChatServer),
        (ClientDataStore.Instance.GetGameServerIpAddress(), ClientDataStore.Instance.GetChatServerIpAddress()));

    private void Note(LogLevel level, string text)
    {
        // Warnings and other messages do not count as failures.
        if (level == LogLevel.Error) errors.Add(text);
    }
}
