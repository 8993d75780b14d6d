using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>The battle power of the player's squads, as calculated by the client. The ranking by battle power uses it.</summary>
internal static class BattlePowers
{
    public static void Keep(Call call, List<ServerBattlePowerInfo> reported)
    {
        var known = call.Player.Profile.battlePowers;
        foreach (var one in reported)
        {
            Refusal.Unless(one.battlePower >= 0 && call.Player.Squads.members.Exists(slot => slot.presetId == one.presetId));
            known.RemoveAll(old => old.presetId == one.presetId);
            known.Add(one);
        }
    }
}
