using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Saves the battle powers that the client has calculated for the player's squads. The ranking by battle power uses them.</summary>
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
