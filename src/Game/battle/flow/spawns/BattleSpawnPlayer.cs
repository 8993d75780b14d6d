using Engine;

namespace Karvex.Battle;

/// <summary>An enemy of a <see cref="BattleSpawn"/>. Its object marks where the enemy stands.</summary>
public sealed class BattleSpawnPlayer : Component
{
    public int characterId;
    public int stageChapter;
    public int battleGrade = 1;
    public int level = 1;
    public List<int> dropItemGrades = [];

    /// <summary>Whether the enemy drops an item in rounds whose reward is a dropped item.</summary>
    public bool isDropItem;

    public bool isSpineSizeUp;

    /// <summary>The ids of the battle items that the enemy wears.</summary>
    public List<int> equipItems = [];

    /// <summary>The grade of the hero whose stats the enemy has, or 0 for a monster.</summary>
    public int heroGrade;
}
