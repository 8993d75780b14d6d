namespace Karvex.Battle;

public sealed partial class BattleData
{
    /// <summary>The number of columns of the board on which the player can place heroes.</summary>
    public const int GroundColumns = 4;
    private const int BenchColumns = 2;

    /// <summary>Returns the uids of the heroes on the board that have no other hero on the eight cells around them.</summary>
    public List<int> GetBattleCharactersNoAroundCharacterIds()
    {
        var heroes = GetBattleGroundCharacter();
        return heroes.FindAll(hero => !heroes.Exists(other => CellOf(hero).IsBeside(CellOf(other)))).ConvertAll(static hero => hero.uid);
    }

    private static GridPos CellOf(BattleCharacterData hero) => BattleMain.GetBattleGroundIndexToPosXZ(hero.groundPositionIndex);
}
