namespace Karvex.Battle;

public sealed partial class BattleData
{
    public void LoadSaveData(StoredBattleData stored) => throw new NotImplementedException();
}
