namespace Karvex.Battle;

public sealed partial class BattleData
{
    public void SellGroundCharacter(int groundIndex) => Sell(GetBattleGroundCharacter(groundIndex));

    public void SellWaitingCharacter(int index) => Sell(GetWaitingRoomCharacter(index));

    /// <summary>Completes the sale of a hero that has been removed from the run. The hero's copies can then be bought again.</summary>
    public void SellCharacterProcess(BattleCharacterData character)
    {
        UnEquipCharacterItem(character.uid);
        AddCharacterBuyCountInfo(character.characterData.characterId, -GetCombinedCharacterCount(character.Grade));
        ChangeBattleGold(character.GetSellPrice());
    }

    private void Sell(BattleCharacterData? character)
    {
        if (character != null && BattleCharacters.Remove(character)) SellCharacterProcess(character);
    }
}
