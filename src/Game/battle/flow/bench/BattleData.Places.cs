using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Finds places for heroes on the board, and puts heroes on cells and bench slots.</summary>
public sealed partial class BattleData
{
    public const string TooManyCopies = "ErrorMessage_Exceed_Max_Character_Count";

    /// <summary>The order in which cells are filled automatically: rear columns first, and the middle of each column first.</summary>
    private static readonly int[] AutoPlaces =
        [.. from x in Enumerable.Range(0, GroundColumns) from z in new[] { 3, 4, 2, 5, 1, 6, 0 } select z * GroundColumns + x];

    private string SquadIsFull => IsMaxExpandSquadCount() ? "BoardIsFull" : "ErrorMessage_Exceed_Max_Squad_Count";

    public bool IsSquadFull => GetBattleFieldCharacterCount() >= SquadCapacity;

    /// <summary>Returns the index of the cell on which a hero is placed automatically, or -1 if the hero can't be placed.</summary>
    public int GetAutoPlaceableBattleGroundIndex(int characterId)
    {
        if (IsSquadFull || !CheckSameBattleGroundCharacterCount(characterId, 0)) return -1;
        foreach (var index in AutoPlaces)
            if (GetBattleGroundCharacter(index) == null) return index;
        return -1;
    }

    /// <summary>
    /// Whether a hero on the bench could be placed on the board. The player must do this, because places that become free aren't filled
    /// automatically.
    /// </summary>
    public bool IsPlaceLeftForBench() =>
        BattleCharacters.Exists(hero => IsWaiting(hero) && (hero.isFixedType || GetAutoPlaceableBattleGroundIndex(hero.characterData.characterId) >= 0));

    /// <summary>Whether the board is full, but the player can afford another place on the board for a hero from the bench.</summary>
    public bool CanMakeRoomForBench() => IsSquadFull && CanExpandSquad()
        && BattleCharacters.Exists(hero => IsWaiting(hero) && CheckSameBattleGroundCharacterCount(hero.characterData.characterId, 0));

    /// <summary>Whether one more copy of a hero is allowed on the board.</summary>
    /// <param name="endCharacterId">The id of the hero that leaves the board in exchange, or 0.</param>
    public bool CheckSameBattleGroundCharacterCount(int startCharacterId, int endCharacterId) =>
        startCharacterId == endCharacterId
        || BattleCharacters.Count(hero => IsPlaying(hero) && hero.characterData.characterId == startCharacterId) < MaxCopiesOnGround;

    /// <summary>The number of copies of one hero that are allowed on the board. The tutorial about merging allows only one.</summary>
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
