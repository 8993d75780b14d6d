using Karvex.Battle;

namespace Karvex.UI;

internal static class BattleDataExtension
{
    /// <summary>Returns the heroes on the ground, without fixed units.</summary>
    public static List<BattleCharacterData> GetGroundHeroes(this IUIBattleDataStore battle) =>
        battle.GetBattleCharacters().FindAll(static unit => unit is { place: BattleCharacterPlace.BattleGround, isFixedType: false });
}
