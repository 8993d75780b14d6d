
namespace Karvex.Battle;

/// <summary>Its grade in this battle.</summary>
public sealed partial class BattlePlayer
{
    public int BattleGrade { get; private set; }

    public void SetGrade(int grade) => throw new NotImplementedException();

    public void ChangeGrade(int delta) => throw new NotImplementedException();

    public void IncreaseBattleGrade(int delta) => throw new NotImplementedException();

    public void PlayMaxBattleGradeEffect() => throw new NotImplementedException();

    public void PlayUpgradeEffect() => throw new NotImplementedException();
}
