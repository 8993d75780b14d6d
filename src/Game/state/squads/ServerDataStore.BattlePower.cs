using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about the presets' battle powers. The client only sends changed battle powers to the server.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>Returns the battle powers that have changed since the last call, and marks them as reported.</summary>
    public List<ServerBattlePowerInfo> GetDirtyBattlePowerInfos()
    {
        var reported = new Dictionary<int, int>();
        foreach (var info in battlePowerInfos) reported[info.presetId] = info.battlePower;
        battlePowerInfos = CodeHelper.GetServerBattlePowerInfos();
        return battlePowerInfos.FindAll(info => !reported.TryGetValue(info.presetId, out var power) || power != info.battlePower);
    }

    /// <summary>
    /// Marks battle powers as not reported, so that the next report contains them again. Call this if the request has failed.
    /// </summary>
    public void ForgetBattlePowerInfos(List<ServerBattlePowerInfo> lost) =>
        battlePowerInfos.RemoveAll(info => lost.Exists(one => one.presetId == info.presetId));
}
