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
        return heroes.FindAll(hero => !heroes.Exists(other => CellOf(hero).IsBeside(CellOf(other)))).ConvertAll(static hero => hero.uid);
    }

    private static GridPos CellOf(BattleCharacterData hero) => BattleMain.GetBattleGroundIndexToPosXZ(hero.groundPositionIndex);
}
