namespace Karvex.Battle;

public sealed partial class BattleData
{
    public void SellGroundCharacter(int groundIndex) => throw new NotImplementedException();
    public void SellWaitingCharacter(int index) => throw new NotImplementedException();
    public void SellCharacterProcess(BattleCharacterData character) => throw new NotImplementedException();
}
