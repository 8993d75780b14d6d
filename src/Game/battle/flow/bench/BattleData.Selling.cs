namespace Karvex.Battle;

public sealed partial class BattleData
{
    public void SellGroundCharacter(int groundIndex) => Sell(GetBattleGroundCharacter(groundIndex));

    public void SellWaitingCharacter(int index) => Sell(GetWaitingRoomCharacter(index));

    /// <summary>What a hero that has left the run gives back.</summary>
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
