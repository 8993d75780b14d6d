using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>Merges heroes: two copies of a hero with the same grade become one hero of the next grade.</summary>
public sealed partial class BattleData
{
    public bool IsUpgradableCharacter(BattleCharacterData character) =>
        character is { isFixedType: false, Grade: < GameFixedConfig.MAX_BATTLE_CHARACTER_GRADE };

    /// <summary>Whether the two heroes can merge.</summary>
    public bool IsUpgradableCharacter(BattleCharacterData? startCharacter, BattleCharacterData? endCharacter) =>
        startCharacter != null && endCharacter != null
        && IsUpgradableCharacter(startCharacter) && IsUpgradableCharacter(endCharacter)
        && startCharacter.Grade == endCharacter.Grade
        && startCharacter.characterData.characterId == endCharacter.characterData.characterId;

    /// <param name="isUseItem">
    /// Whether a grade ticket is used. The copies that a merge would have needed then count as bought.
    /// </param>
    public bool IncreaseGrade(BattleCharacterData character, bool isUseItem)
    {
        if (!IsUpgradableCharacter(character)) return false;
        if (isUseItem) AddCharacterBuyCountInfo(character.characterData.characterId, GetCombinedCharacterCount(character.Grade));
        character.IncreaseGrade(1);
        if (BattleMapManager.Instance.GetPlayer(character.uid) is { } unit)
        {
            unit.SetGrade(character.Grade);
            unit.PlayUpgradeEffect();
            unit.RemoveVisualUpgradableEffect();
        }

        return true;
    }

    public void IncreaseAllPlayerGrade()
    {
        foreach (var hero in BattleCharacters) IncreaseGrade(hero, false);
    }

    /// <summary>Merges two heroes. The caller must remove the unit of <paramref name="removeCharacter"/>.</summary>
    public void UpgradeCharacter(BattleCharacterData upgradeCharacter, BattleCharacterData removeCharacter)
    {
        IncreaseGrade(upgradeCharacter, false);
        upgradeCharacter.eternalChangeStatusInfos.Merge(removeCharacter.eternalChangeStatusInfos);
        var isFree = upgradeCharacter.equipItems.Count == 0;
        foreach (var item in removeCharacter.equipItems)
        {
            item.UnEquip();
            if (isFree) EquipItem(item, upgradeCharacter);
            else onItemReturned?.Invoke(item);
        }

        removeCharacter.equipItems.Clear();
        BattleCharacters.Remove(removeCharacter);
        onUpgradeGrade?.Invoke();
    }

    /// <summary>Merges the next pair of heroes, if there is one.</summary>
    public AutoUpgradeCharacterInfo? AutoUpgradeCharacter()
    {
        var pair = GetAutoPromotion();
        if (pair != null) UpgradeCharacter(pair.end, pair.start);
        return pair;
    }

    /// <summary>Returns the next pair to merge. If possible, keeps heroes that the player has placed by hand.</summary>
    public AutoUpgradeCharacterInfo? GetAutoPromotion()
    {
        foreach (var heroes in GetCombineUpgradableCharacters().Values)
        {
            if (heroes.GroupBy(static hero => hero.Grade).FirstOrDefault(static copies => copies.Count() > 1) is not { } copies) continue;
            var start = copies.Reverse().MinBy(PlacementRank)!;
            return new(start, copies.Where(hero => hero != start).MaxBy(PlacementRank)!);
        }

        return null;
    }

    /// <summary>
    /// Ranks heroes by how far forward they stand. Heroes near the front rank higher, because the player has probably placed them by hand.
    /// </summary>
    private static (BattleCharacterPlace Place, int Column) PlacementRank(BattleCharacterData hero) =>
        (hero.place, hero.groundPositionIndex % GroundColumns);

    /// <summary>Returns all heroes that can gain a grade, by hero id.</summary>
    public Dictionary<int, List<BattleCharacterData>> GetCombineUpgradableCharacters() => BattleCharacters
        .Where(IsUpgradableCharacter)
        .GroupBy(static hero => hero.characterData.characterId)
        .ToDictionary(static copies => copies.Key, static copies => copies.ToList());

    /// <summary>Returns all heroes that have a partner to merge with.</summary>
    public List<BattleCharacterData> GetUpgradableCharacters() => BattleCharacters.FindAll(hero => GetUpgradableCharacters(hero).Count > 0);

    /// <summary>Returns the heroes that <paramref name="character"/> can merge with.</summary>
    public List<BattleCharacterData> GetUpgradableCharacters(BattleCharacterData character) =>
        BattleCharacters.FindAll(other => other != character && IsUpgradableCharacter(character, other));

    /// <param name="grade">The grade, or 0 for any.</param>
    public List<BattleCharacterData> GetUpgradableCharacters(int grade) =>
        BattleCharacters.FindAll(hero => IsUpgradableCharacter(hero) && (grade == 0 || hero.Grade == grade));

    public bool IsExistUpgradableCharacter() => BattleCharacters.Exists(static hero => hero.Grade < GameFixedConfig.MAX_BATTLE_CHARACTER_GRADE);
}
