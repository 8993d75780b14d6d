using Engine;

namespace Karvex.Battle;

/// <summary>One enemy of a <see cref="BattleSpawn"/>, at its own place.</summary>
public sealed class BattleSpawnPlayer : Component
{
    public int characterId;
    public int stageChapter;
    public int battleGrade = 1;
    public int level = 1;
    public List<int> dropItemGrades = [];

    /// <summary>Drops a battle item in rounds that give one.</summary>
    public bool isDropItem;

    public bool isSpineSizeUp;

    /// <summary>Ids of battle items that it wears.</summary>
    public List<int> equipItems = [];

    /// <summary>Above 0 it grows like a hero of that grade.</summary>
    public int heroGrade;
}
