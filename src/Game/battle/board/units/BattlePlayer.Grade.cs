using System.Numerics;
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The unit's grade in this battle, which rises when heroes are merged.</summary>
public sealed partial class BattlePlayer
{
    public int BattleGrade { get; private set; }

    private bool IsMaxBattleGrade => BattleGrade == GameFixedConfig.MAX_BATTLE_CHARACTER_GRADE;

    public void SetGrade(int grade)
    {
        BattleGrade = grade;
        hpBar.OrNone()?.SetGradeImage(grade);
    }

    public void ChangeGrade(int delta) => SetGrade(BattleGrade + delta);

    public void IncreaseBattleGrade(int delta)
    {
        if (BattleGrade < GameFixedConfig.MAX_BATTLE_CHARACTER_GRADE) ChangeGrade(delta);
    }

    /// <summary>Returns the factor by which a grade multiplies the main stats.</summary>
    public static float GetBattleGradeStatusRate(int grade) => grade switch
    {
        2 => 1.2f,
        3 => 1.4f,
        4 => 1.6f,
        5 => 1.8f,
        _ => 1,
    };

    /// <summary>If the unit has the highest grade, enlarges its figure and plays the effect for it.</summary>
    public void PlayMaxBattleGradeEffect()
    {
        if (!IsMaxBattleGrade) return;
        SetSpineSize(GameFixedConfig.MAX_GRADE_BATTLE_CHARACTER_SPINE_SIZE);
        Restart(maxBattleGradeEffectName);
    }

    public void PlayUpgradeEffect()
    {
        PlayVisualEffectPointFollow(IsMaxBattleGrade ? specialUpgradeEffectName : upgradeEffectName);
        skeletonEffector.Play(Gesture.Swell, Vector2.Zero);
    }
}
