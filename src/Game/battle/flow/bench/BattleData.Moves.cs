namespace Karvex.Battle;

/// <summary>
/// Moves heroes between cells and bench slots. If the target is occupied, the two heroes merge or swap places. A refused move changes nothing.
/// </summary>
public sealed partial class BattleData
{
    /// <param name="removeCharacterId">The uid of the hero that has disappeared in a merge, or 0.</param>
    public bool ChangeWaitingToBattleGround(
        int slotIndex, int groundIndex, out bool isUpgraded, out int removeCharacterId, out string errorMsg)
    {
        (isUpgraded, removeCharacterId, errorMsg) = (false, 0, SquadIsFull);
        // Use the last match, because a newly bought hero shares slot 0 with another hero if the bench is full.
        var start = BattleCharacters.FindLast(hero => IsWaiting(hero) && hero.waitingPositionIndex == slotIndex);
        if (start == null) return false;
        var end = GetBattleGroundCharacter(groundIndex);
        if (IsUpgradableCharacter(start, end))
        {
            (isUpgraded, removeCharacterId) = (true, start.uid);
            UpgradeCharacter(end!, start);
            return true;
        }

        if (!CheckSameBattleGroundCharacterCount(start.characterData.characterId, end?.characterData.characterId ?? 0))
        {
            errorMsg = TooManyCopies;
            return false;
        }

        if (!start.isFixedType && IsSquadFull && end is not { isFixedType: false }) return false;
        PutOnBench(end, slotIndex);
        PutOnGround(start, groundIndex);
        return true;
    }

    public bool ChangeGroundToWaiting(int groundIndex, int waitingIndex, out bool isUpgraded, out string errorMsg)
    {
        (isUpgraded, errorMsg) = (false, SquadIsFull);
        if (IsExceedWaitingRoomCapacity()) return false;
        var start = GetBattleGroundCharacter(groundIndex);
        var end = GetWaitingRoomCharacter(waitingIndex);
        if (start is { isFixedType: true } && IsSquadFull) return false;
        if (IsUpgradableCharacter(start, end))
        {
            isUpgraded = true;
            UpgradeCharacter(end!, start!);
            return true;
        }

        if (end != null && BringsSecondCopy(start, end))
        {
            errorMsg = TooManyCopies;
            return false;
        }

        PutOnBench(start, waitingIndex);
        PutOnGround(end, groundIndex);
        return true;
    }

    /// <returns>True if the two heroes have merged.</returns>
    public bool ChangeGroundToGround(int start, int end)
    {
        var moved = GetBattleGroundCharacter(start);
        var met = GetBattleGroundCharacter(end);
        if (moved != met && IsUpgradableCharacter(moved, met))
        {
            UpgradeCharacter(met!, moved!);
            return true;
        }

        PutOnGround(moved, end);
        PutOnGround(met, start);
        return false;
    }

    /// <summary>Moves a hero to another slot of the bench.</summary>
    /// <param name="removeCharacterId">The uid of the hero that has disappeared in a merge, or 0.</param>
    public void ExchangeBattleCharacterPosition(int start, int end, out bool isUpgraded, out int removeCharacterId)
    {
        (isUpgraded, removeCharacterId) = (false, 0);
        if (start == end || GetWaitingRoomCharacter(start) is not { } moved) return;
        var met = GetWaitingRoomCharacter(end);
        if (IsUpgradableCharacter(moved, met))
        {
            (isUpgraded, removeCharacterId) = (true, moved.uid);
            UpgradeCharacter(met!, moved);
            return;
        }

        PutOnBench(moved, end);
        PutOnBench(met, start);
    }

    /// <summary>
    /// Whether swapping these heroes would bring a second copy of the same hero to the board. If the player drags a hero from the board to the
    /// bench, such a swap is refused even in modes that allow several copies.
    /// </summary>
    private bool BringsSecondCopy(BattleCharacterData? leaving, BattleCharacterData coming)
    {
        var id = coming.characterData.characterId;
        return leaving?.characterData.characterId != id && BattleCharacters.Exists(hero => IsPlaying(hero) && hero.characterData.characterId == id);
    }
}
