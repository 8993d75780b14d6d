using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>The player's standing in both kinds of duels.</summary>
internal static class Duels
{
    private const int FirstScore = 1000;
    private const int ExtraEntries = 5;

    public static ServerPvPStatus Of(Call call, PvPType type) =>
        call.Player.Modes.pvp.Find(one => one.pvpType == (int)type) ?? throw new Refusal();

    public static void Renew(Call call)
    {
        foreach (var type in new[] { PvPType.Normal, PvPType.TotalWar })
        {
            var status = call.Player.Modes.pvp.Find(one => one.pvpType == (int)type);
            if (status == null) call.Player.Modes.pvp.Add(status = new ServerPvPStatus { pvpType = (int)type, score = FirstScore });
            status.entranceCount = call.Data.GetGameConfigValueInt("MaxPvPEntranceCount");
            status.additionalEntranceCount = status.additionalEntranceCountMax = ExtraEntries;
            status.setFormationCount = call.Data.GetGameConfigValueInt("MaxPvPSetFormationCount");
        }
    }
}
