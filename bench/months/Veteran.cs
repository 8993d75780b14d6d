using Engine;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>
/// A simulated beginner who also uses pets, but in stages only after losing a life. Spends all battle gold in modes where the board can't
/// be changed between fights.
/// </summary>
internal sealed class Veteran(ProgramRun program, int seed) : Beginner(program, seed)
{
    public override void PlayOn(BattleMain battle)
    {
        if (battle.Exists() && FirstLostRound > 0 && BattleMapManager.Instance.IsStartBattle())
            foreach (var pet in BattleMapManager.Instance.GetPet(TeamType.Blue).ToList()) battle.OnClick_PetSkillSlot(pet.DId);
        base.PlayOn(battle);
    }

    protected override void Prepare(BattleMain battle)
    {
        for (var gold = int.MaxValue; Run.battleGold < gold;)
        {
            base.Prepare(battle);
            gold = Run.battleGold;
            if (BattleMapManager.Instance.SceneType.IsPreparedOnce()) battle.OnClick_RefreshSaleCharacters();
        }
    }
}
