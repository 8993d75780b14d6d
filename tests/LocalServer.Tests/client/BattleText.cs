/*
 * Builds one line of text for each thing that the player brings, so that two starts of a battle
 * can be compared as plain strings. The mode decides about the heroes: with a saved formation they
 * are read from the board with their stats, and otherwise from the squad with their power. Units
 * are sorted by id, so that the order of the board's list doesn't matter.
 */
using System.Runtime.CompilerServices;
using Karvex.Battle;

namespace Karvex.LocalServer.Tests;

/// <summary>Describes everything that the player brings into a battle that has just begun, as text to compare.</summary>
internal static class BattleText
{
    private static BattleMapManager Board => BattleMapManager.Instance;
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    public static string Of(BattleMain battle) => string.Join('\n',
    [
        $"{Board.SceneType} {Run(battle)}, difficulty {Device.SelectedWorldDifficulty}",
        .. Loadout.Own.GetArtifacts().Select(static row => $"artifact {row.Id} grade {row.Grade}"),
        .. Board.GetPetSkills(TeamType.Blue).Select(static skill => $"guardian's skill {skill.GetSkillId()}"),
        .. Board.SceneType.IsFoughtBySavedFormation() ? OnBoard() : OnOffer(),
    ]);

    /// <summary>Returns the player's units on the board, with all stats that count in the fight.</summary>
    public static IEnumerable<string> OnBoard() => Board.GetAlivePlayersSameTeam(TeamType.Blue).OrderBy(static unit => unit.Id).Select(static unit =>
    {
        // Computes the stats afresh before they are read, which changes the unit itself.
        unit.ResetStatus(true);
        // Leaves out stats that round to zero: 0.0004 becomes "0" and is dropped, while 10 stays,
        // because the test includes the space.
        var stats = Enum.GetValues<CharacterStatusType>().Select(type => $"{type} {unit.GetStatusValue(type):0.###}").Where(static text => !text.EndsWith(" 0"));
        return $"hero {unit.GetCharacterId()} at {unit.SpawnPosXZ}: {string.Join(", ", stats)}";
    });

    private static IEnumerable<string> OnOffer() => BattleData.SquadMembers().Select(static member =>
        $"hero {member.characterId}: power {CodeHelper.GetBattlePower(member.characterId, member.presetId)}");

    private static string Run(BattleMain battle) => DataOf(battle).ToStored() is var run
        ? $"with {run.battleGold} gold, {run.gameLifeCount} lives, {run.squadCapacity} places" : "";

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "battleData")]
    private static extern ref BattleData DataOf(BattleMain main);
}
