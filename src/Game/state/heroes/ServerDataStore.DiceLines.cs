using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about the heroes' dice lines, which are random stat bonuses. A changed line moves to the end of the list.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>The stats from the last roll.</summary>
    public List<ServerCharacterDiceStatus> ChangedCharacterDiceStatus => changedCharacterDiceStatus;

    public void SetCharacterDiceStatus(List<ServerCharacterDiceStatus> lines) => characterDiceStatus = lines;

    public List<ServerCharacterDiceStatus> GetCharacterDiceStatus(int characterId) =>
        characterDiceStatus.FindAll(line => line.characterDid == characterId);

    public void ChangeCharacterDiceStatus(List<ServerCharacterDiceStatus> lines)
    {
        changedCharacterDiceStatus = lines;
        lines.ForEach(ChangeCharacterDiceStatus);
    }

    public void ChangeCharacterDiceStatus(ServerCharacterDiceStatus? line)
    {
        if (line == null) return;
        characterDiceStatus.RemoveAll(old => old.characterDid == line.characterDid && old.order == line.order);
        characterDiceStatus.Add(line);
    }

    /// <summary>Whether the hero has a legendary dice line that isn't locked. The next roll would replace this line.</summary>
    public bool IsExistLegendaryDiceNoLock(int characterId) => characterDiceStatus.Exists(line =>
        line.characterDid == characterId && !line.isLock
        && ClientDataStore.Instance.GetCharacterDiceStatusData(line.statusId)?.EGrade == CharacterDiceGrade.Legendary);
}
