using Karvex.Battle;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>Presses the buttons from left to right and moves nobody. That should not do for long.</summary>
internal sealed class CarelessPlayer(ProgramRun program, int seed) : Beginner(program, seed)
{
    protected override void Prepare(BattleMain battle)
    {
        battle.OnClick_ExpandFormation();
        battle.OnClick_BuyAllCharacter();
        battle.OnClick_AutoCharacterUpgrade();
    }
}
