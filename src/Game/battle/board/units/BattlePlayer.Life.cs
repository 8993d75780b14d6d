
namespace Karvex.Battle;

/// <summary>From the start of a round to its death.</summary>
public sealed partial class BattlePlayer
{
    public void StartBattle() => throw new NotImplementedException();

    public void ResetRoundProperties() => throw new NotImplementedException();

    public void Death() => throw new NotImplementedException();

    public void OnDead() => throw new NotImplementedException();

    public void ForceDeath() => throw new NotImplementedException();

    public void DestroyProcess() => throw new NotImplementedException();

    public bool IsDied() => throw new NotImplementedException();

    public void SetDuplicateCharacter(BattlePlayer player) => throw new NotImplementedException();

    public void AddSummonedCharacter(BattlePlayer player) => throw new NotImplementedException();

    public void RemoveSummonedPlayers() => throw new NotImplementedException();

    public void AddDropItemId(int itemId) => throw new NotImplementedException();
}
