namespace Karvex.Battle;

public sealed partial class BattleData
{
    public int GetExpandSquadCost() => throw new NotImplementedException();
    public bool CanExpandSquad() => throw new NotImplementedException();
    public bool CanExpandSquadNoCost() => throw new NotImplementedException();
    public bool IsMaxExpandSquadCount() => throw new NotImplementedException();
    public void ExpandSquad() => throw new NotImplementedException();
    public void IncreaseSquadCapacity() => throw new NotImplementedException();
}
