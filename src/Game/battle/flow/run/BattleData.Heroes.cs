using Karvex.Server.Protocol;

namespace Karvex.Battle;

public sealed partial class BattleData
{
    /// <summary>Grade-1 copies that a hero of this grade stands for.</summary>
    public static int GetCombinedCharacterCount(int grade) => 1 << (grade - 1);

    public Dictionary<int, int> GetCharacterBuyCountInfo() => characterBuyCountInfo;
    public List<BattleCharacterData> GetBattleGroundCharacter() => throw new NotImplementedException();
    public BattleCharacterData? GetBattleGroundCharacter(int index) => throw new NotImplementedException();
    public BattleCharacterData? GetBattleFieldCharacterData(int index) => throw new NotImplementedException();
    public List<BattleCharacterData> GetWaitingRoomCharacter() => throw new NotImplementedException();
    public BattleCharacterData? GetWaitingRoomCharacter(int index) => throw new NotImplementedException();
    public List<BattleCharacterData> GetPlayableBattleGroundCharacter() => throw new NotImplementedException();
    public int GetBattleFieldCharacterCount() => throw new NotImplementedException();
    public bool IsExceedWaitingRoomCapacity() => throw new NotImplementedException();
    public bool IsOnlyBelowOneCharacter() => throw new NotImplementedException();
    public bool IsReadyToBattle() => throw new NotImplementedException();
    public List<BattleSynergy> GetBattleSynergies(TeamType teamType) => throw new NotImplementedException();

    /// <summary>Uids of the heroes on the ground with no other hero on the cells around them.</summary>
    public List<int> GetBattleCharactersNoAroundCharacterIds() => throw new NotImplementedException();

    public List<ServerSavedFormationCharacter> GetSavedFormationCharacters() => throw new NotImplementedException();
    public void RemovePlayer(int uid) => throw new NotImplementedException();
    public void IncreaseAllPlayerGrade() => throw new NotImplementedException();
}
