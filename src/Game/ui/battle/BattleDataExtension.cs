using Karvex.Battle;

namespace Karvex.UI;

internal static class BattleDataExtension
{
    /// <summary>Returns the heroes on the board, without fixed units such as scarecrows.</summary>
    public static List<BattleCharacterData> GetGroundHeroes(this IUIBattleDataStore battle) =>
        battle.GetBattleCharacters().FindAll(static unit => unit is { place: BattleCharacterPlace.BattleGround, isFixedType: false });
}
