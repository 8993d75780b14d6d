namespace Karvex.Battle;

public sealed partial class BattleData
{
    /// <summary>-1 when the hero cannot join the ground.</summary>
    public int GetAutoPlaceableBattleGroundIndex(int characterId) => throw new NotImplementedException();

    public bool CheckSameBattleGroundCharacterCount(int startCharacterId, int endCharacterId) => throw new NotImplementedException();

    public bool ChangeWaitingToBattleGround(
        int slotIndex, int groundIndex, out bool isUpgraded, out int removeCharacterId, out string errorMsg) => throw new NotImplementedException();

    public bool ChangeGroundToWaiting(int groundIndex, int waitingIndex, out bool isUpgraded, out string errorMsg) =>
        throw new NotImplementedException();

    /// <returns>Whether the two have merged.</returns>
    public bool ChangeGroundToGround(int start, int end) => throw new NotImplementedException();

    public void ExchangeBattleCharacterPosition(int start, int end, out bool isUpgraded, out int removeCharacterId) =>
        throw new NotImplementedException();
}
