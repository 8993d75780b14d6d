namespace Karvex.Battle;

public sealed partial class BattleData
{
    /// <summary>Ground cells lie four to a row.</summary>
    public const int GroundColumns = 4;
    private const int BenchColumns = 2;

    /// <summary>Uids of the heroes on the ground with no other one on the eight cells around them.</summary>
    public List<int> GetBattleCharactersNoAroundCharacterIds()
    {
        var heroes = GetBattleGroundCharacter();
        return heroes.FindAll(hero => !heroes.Exists(other => other != hero && AreNeighbours(hero, other))).ConvertAll(hero => hero.uid);
    }

    private static bool AreNeighbours(BattleCharacterData one, BattleCharacterData other)
    {
        var (z, x) = Math.DivRem(one.groundPositionIndex, GroundColumns);
        var (otherZ, otherX) = Math.DivRem(other.groundPositionIndex, GroundColumns);
        return Math.Abs(x - otherX) <= 1 && Math.Abs(z - otherZ) <= 1;
    }
}
