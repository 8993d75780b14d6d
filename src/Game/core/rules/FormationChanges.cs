using Karvex.Server.Protocol;

namespace Karvex.Misc;

/// <summary>Formations that fight for a ranking can be changed a few times a day. The first one is free, as is a look at the board.</summary>
public static class FormationChanges
{
    /// <summary>Whether one more formation for the mode takes a change.</summary>
    public static bool IsSpent(SavedFormation saved, SavedFormationBattleMode mode) =>
        mode is SavedFormationBattleMode.PvP_Normal or SavedFormationBattleMode.PvP_TotalWar
            or SavedFormationBattleMode.GuildRaid1 or SavedFormationBattleMode.GuildRaid2
        && saved.savedFormation.Exists(one => one.battleMode == (int)mode);
}
