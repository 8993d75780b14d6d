using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The server is told the battle power of a preset only when it has changed.</summary>
public sealed partial class ServerDataStore
{
    /// <summary>What is new since the last call, which counts as reported from now on.</summary>
    public List<ServerBattlePowerInfo> GetDirtyBattlePowerInfos()
    {
        var reported = new Dictionary<int, int>();
        foreach (var info in battlePowerInfos) reported[info.presetId] = info.battlePower;
        battlePowerInfos = CodeHelper.GetServerBattlePowerInfos();
        return battlePowerInfos.FindAll(info => !reported.TryGetValue(info.presetId, out var power) || power != info.battlePower);
    }

    /// <summary>The report did not arrive: the next one carries these presets again.</summary>
    public void ForgetBattlePowerInfos(List<ServerBattlePowerInfo> lost) =>
        battlePowerInfos.RemoveAll(info => lost.Exists(one => one.presetId == info.presetId));
}
