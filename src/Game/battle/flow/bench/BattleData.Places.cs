using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Where heroes may stand.</summary>
public sealed partial class BattleData
{
    public const string TooManyCopies = "ErrorMessage_Exceed_Max_Character_Count";

    /// <summary>The foremost column last; in each the middle row first, then outwards.</summary>
    private static readonly int[] AutoPlaces =
        [.. from x in Enumerable.Range(0, GroundColumns) from z in new[] { 3, 4, 2, 5, 1, 6, 0 } select z * GroundColumns + x];

    private string SquadIsFull => IsMaxExpandSquadCount() ? "BoardIsFull" : "ErrorMessage_Exceed_Max_Squad_Count";

    public bool IsSquadFull => GetBattleFieldCharacterCount() >= SquadCapacity;

    /// <summary>The ground cell for a hero that places itself; -1 when it cannot join the ground.</summary>
    public int GetAutoPlaceableBattleGroundIndex(int characterId)
    {
        if (IsSquadFull || !CheckSameBattleGroundCharacterCount(characterId, 0)) return -1;
        foreach (var index in AutoPlaces)
            if (GetBattleGroundCharacter(index) == null) return index;
        return -1;
    }

    /// <summary>Merges and sales leave places on the ground that nobody takes by himself.</summary>
    public bool IsPlaceLeftForBench() =>
        BattleCharacters.Exists(hero => IsWaiting(hero) && (hero.isFixedType || GetAutoPlaceableBattleGroundIndex(hero.characterData.characterId) >= 0));

    /// <summary>Somebody waits because the ground is full, and the gold is there for one more place.</summary>
    public bool CanMakeRoomForBench() => IsSquadFull && CanExpandSquad()
        && BattleCharacters.Exists(hero => IsWaiting(hero) && CheckSameBattleGroundCharacterCount(hero.characterData.characterId, 0));

    /// <summary>Whether one more copy of a hero may stand on the ground.</summary>
    /// <param name="endCharacterId">The hero that makes room for it, or 0.</param>
    public bool CheckSameBattleGroundCharacterCount(int startCharacterId, int endCharacterId) =>
        startCharacterId == endCharacterId
        || BattleCharacters.Count(hero => IsPlaying(hero) && hero.characterData.characterId == startCharacterId) < MaxCopiesOnGround;

    /// <summary>Of one hero. The lesson about merging allows no second one.</summary>
    public int MaxCopiesOnGround =>
        SceneId == GameFixedConfig.TUTORIAL_SCENE_ID && currentRound == 2 && BattleMode == StageBattleMode.NormalMode ? 1
        : ClientDataStore.Instance.GetGameConfigValueInt(
            BattleMapManager.Instance.SceneType != SceneType.Stage ? "SameCharacterCountStageEtc"
            : BattleMode == StageBattleMode.NormalMode ? "SameCharacterCountStageNormal"
            : "SameCharacterCountStageTwo");

    private static void PutOnBench(BattleCharacterData? hero, int slot)
    {
        if (hero == null) return;
        (hero.place, hero.waitingPositionIndex, hero.groundPositionIndex) = (BattleCharacterPlace.WaitingRoom, slot, -1);
    }

    internal static void PutOnGround(BattleCharacterData? hero, int index)
    {
        if (hero == null) return;
        (hero.place, hero.waitingPositionIndex, hero.groundPositionIndex) = (BattleCharacterPlace.BattleGround, -1, index);
    }
}
