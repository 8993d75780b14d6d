using Karvex.Battle;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>
/// A simulated player who only presses the three buttons that enlarge the squad, buy heroes and merge heroes. This player never moves a hero,
/// and should therefore soon lose lives.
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
