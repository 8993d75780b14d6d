namespace Karvex.Battle;

public sealed partial class BattleData
{
    public bool IsUpgradableCharacter(BattleCharacterData character) => throw new NotImplementedException();
    public bool IsUpgradableCharacter(BattleCharacterData? startCharacter, BattleCharacterData? endCharacter) => throw new NotImplementedException();

    /// <param name="isUseItem">A ticket stands for the copy that it saves.</param>
    public bool IncreaseGrade(BattleCharacterData character, bool isUseItem) => throw new NotImplementedException();

    public void UpgradeCharacter(BattleCharacterData upgradeCharacter, BattleCharacterData removeCharacter) => throw new NotImplementedException();
    public AutoUpgradeCharacterInfo? AutoUpgradeCharacter() => throw new NotImplementedException();
    public AutoUpgradeCharacterInfo? GetAutoPromotion() => throw new NotImplementedException();
    public Dictionary<int, List<BattleCharacterData>> GetCombineUpgradableCharacters() => throw new NotImplementedException();
    public List<BattleCharacterData> GetUpgradableCharacters() => throw new NotImplementedException();
    public List<BattleCharacterData> GetUpgradableCharacters(BattleCharacterData character) => throw new NotImplementedException();
    public List<BattleCharacterData> GetUpgradableCharacters(int grade) => throw new NotImplementedException();
    public bool IsExistUpgradableCharacter() => throw new NotImplementedException();
}
