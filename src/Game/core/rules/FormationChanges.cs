using Karvex.Server.Protocol;

namespace Karvex.Misc;

/// <summary>The daily limit for changing formations that count for a ranking. Saving the first formation doesn't count as a change.</summary>
public static class FormationChanges
{
    /// <summary>Whether saving a new formation for the mode uses up one of the day's changes.</summary>
    public static bool IsSpent(SavedFormation saved, SavedFormationBattleMode mode) =>
        mode is SavedFormationBattleMode.PvP_Normal or SavedFormationBattleMode.PvP_TotalWar
            or SavedFormationBattleMode.GuildRaid1 or SavedFormationBattleMode.GuildRaid2
        && saved.savedFormation.Exists(one => one.battleMode == (int)mode);
}
