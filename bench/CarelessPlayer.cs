using Karvex.Battle;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>
/// A simulated player who only presses the three buttons for more places, buying and merging, and never moves a hero. Such a player should
/// soon lose lives.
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
