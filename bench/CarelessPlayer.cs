using Karvex.Battle;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>A player who only presses the buttons from left to right and never moves a hero. Playing like this should soon cost lives.</summary>
internal sealed class CarelessPlayer(ProgramRun program, int seed) : Beginner(program, seed)
{
    protected override void Prepare(BattleMain battle)
    {
        battle.OnClick_ExpandFormation();
        battle.OnClick_BuyAllCharacter();
        battle.OnClick_AutoCharacterUpgrade();
    }
}
