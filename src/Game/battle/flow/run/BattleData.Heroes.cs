using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

public sealed partial class BattleData
{
    /// <summary>Returns the heroes on the board, including scarecrows.</summary>
    public List<BattleCharacterData> GetBattleGroundCharacter() => BattleCharacters.FindAll(IsOnGround);

    public BattleCharacterData? GetBattleGroundCharacter(int index) =>
        BattleCharacters.Find(hero => IsOnGround(hero) && hero.groundPositionIndex == index);

    public List<BattleCharacterData> GetWaitingRoomCharacter() => BattleCharacters.FindAll(IsWaiting);

    public BattleCharacterData? GetWaitingRoomCharacter(int index) =>
        BattleCharacters.Find(hero => IsWaiting(hero) && hero.waitingPositionIndex == index);

    /// <summary>
    /// Returns the hero on a cell. If the cell is empty, returns the hero on the cell below, whose head is visible in the empty cell.
    /// </summary>
    public BattleCharacterData? FindSeenOnGround(int cell) =>
        GetBattleGroundCharacter(cell) ?? GetBattleGroundCharacter(cell - GroundColumns);

    /// <summary>
    /// Returns the hero in a bench slot. If the slot is empty, returns the hero in the slot below, whose head is visible in the empty slot.
    /// </summary>
    /// <remarks>Unlike cells, slots are counted from the top.</remarks>
    public BattleCharacterData? FindSeenOnBench(int slot) => GetWaitingRoomCharacter(slot) ?? GetWaitingRoomCharacter(slot + BenchColumns);

    /// <summary>Returns the heroes on the board that count towards the squad's size.</summary>
    public List<BattleCharacterData> GetPlayableBattleGroundCharacter() => BattleCharacters.FindAll(IsPlaying);

    public int GetBattleFieldCharacterCount() => BattleCharacters.Count(IsPlaying);

    public bool IsExceedWaitingRoomCapacity() => BattleCharacters.Count(IsWaiting) >= GameFixedConfig.WAIT_ROOM_CAPACITY;

    public bool IsOnlyBelowOneCharacter() => BattleCharacters.Count < 2;

    public bool IsReadyToBattle() => BattleMapManager.Instance.IsReadyToBattle();

    public List<BattleSynergy> GetBattleSynergies(TeamType teamType) => BattleMapManager.Instance.GetBattleSynergies(teamType);

    /// <summary>Returns the heroes on the board in the server's format for saved formations.</summary>
    public List<ServerSavedFormationCharacter> GetSavedFormationCharacters() => GetBattleGroundCharacter().ConvertAll(hero =>
        new ServerSavedFormationCharacter
        {
            characterId = hero.characterData.characterId,
            battleGrade = hero.Grade,
            positionIndex = hero.groundPositionIndex,
            equipItemIds = string.Join('@', hero.equipItems.Where(item => item.itemData != null).Select(item => item.itemData!.Id)),
        });

    public void RemovePlayer(int uid) => BattleCharacters.RemoveAll(hero => hero.uid == uid);

    /// <summary>Keeps the stat change of an effect for the rest of the run. Effects that don't change a stat are ignored.</summary>
    public void SetCharacterStatusEternally(int uid, StatusEffects.StatusEffect statusEffect)
    {
        if (BattleCharacters.Find(hero => hero.uid == uid) is not { } hero) return;
        if (!Enum.TryParse<CharacterStatusType>(statusEffect.EffectType.ToString(), out var stat)) return;
        hero.eternalChangeStatusInfos.Merge(stat, statusEffect.EffectData.EChangeStatusType, statusEffect.GetEffectValue());
    }

    private static bool IsOnGround(BattleCharacterData hero) => hero.place == BattleCharacterPlace.BattleGround;

    private static bool IsWaiting(BattleCharacterData hero) => hero.place == BattleCharacterPlace.WaitingRoom;

    private static bool IsPlaying(BattleCharacterData hero) => IsOnGround(hero) && !hero.isFixedType;
}
