using Engine;

namespace Karvex.Battle;

/// <summary>One enemy in a wave (<see cref="BattleSpawn"/>). The enemy appears at the position of this object.</summary>
/// <remarks>The infinite tower only uses the character, its level and its battle grade, and ignores the other values.</remarks>
public sealed class BattleSpawnPlayer : Component
{
    public int characterId;
    public int stageChapter;
    public int battleGrade = 1;
    public int level = 1;
    public List<int> dropItemGrades = [];

    /// <summary>Whether the enemy drops an item in rounds whose reward is a random item.</summary>
    public bool isDropItem;

    public bool isSpineSizeUp;

    /// <summary>The ids of the battle items that the enemy wears.</summary>
    public List<int> equipItems = [];

    /// <summary>The grade of the hero whose stats the enemy has, or 0 for a monster. Not used in hero events.</summary>
    public int heroGrade;
}
