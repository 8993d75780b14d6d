using Karvex.Battle;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>
/// A simulated player who enlarges the squad, buys heroes and merges them, but never moves them. Such players should lose some lives, but
/// rarely a whole run.
/// </summary>
internal sealed class CarelessPlayer(ProgramRun program, int seed) : Beginner(program, seed)
{
    protected override void Prepare(BattleMain battle)
    {
        battle.OnClick_ExpandFormation();
        battle.OnClick_BuyAllCharacter();
        battle.OnClick_AutoCharacterUpgrade();
    }
}
