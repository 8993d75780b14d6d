namespace Karvex.Battle;

public sealed partial class BattleData
{
    public void SellGroundCharacter(int groundIndex) => Sell(GetBattleGroundCharacter(groundIndex));

    public void SellWaitingCharacter(int index) => Sell(GetWaitingRoomCharacter(index));

    /// <summary>
    /// Completes the sale of a hero that has been removed from the run: frees its equipment, allows its copies to be bought again, and adds its
    /// price to the gold.
    /// </summary>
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
