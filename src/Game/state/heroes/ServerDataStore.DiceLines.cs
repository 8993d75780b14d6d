using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The stat lines that heroes roll. A changed line moves to the end of the list.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>What the last roll gave.</summary>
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

    /// <summary>Another roll would lose a line of the highest grade.</summary>
    public bool IsExistLegendaryDiceNoLock(int characterId) => characterDiceStatus.Exists(line =>
        line.characterDid == characterId && !line.isLock
        && ClientDataStore.Instance.GetCharacterDiceStatusData(line.statusId)?.EGrade == CharacterDiceGrade.Legendary);
}
