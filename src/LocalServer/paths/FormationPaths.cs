using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Saves formations: the cells on which a squad's heroes stand. Daily dungeons, the tower and raids need a saved formation.</summary>
internal static class FormationPaths
{
    public static void Add(Routes routes) =>
        routes.AddShared<SetPvPFormationRequest, SetPvPFormationResponse>("/lobby/saveBattleFormation", Save);

    private static SetPvPFormationResponse Save(Call call, SetPvPFormationRequest request)
    {
        // Refuse formations for duels, which are saved with a different request.
        Refusal.If((SavedFormationBattleMode)request.battleMode is SavedFormationBattleMode.PvP_Normal
            or SavedFormationBattleMode.PvP_TotalWar or SavedFormationBattleMode.PvP_TotalWar2);
        var mode = (SavedFormationBattleMode)request.battleMode;
        if (FormationChanges.IsSpent(call.Player.Formations.saved, mode)) Raids.TakeChange(call, mode);
        SavedFormations.Save(call, request.battleMode, request.presetId, request.characters);
        return new SetPvPFormationResponse
        {
            characters = request.characters,
            formation = SavedFormations.Of(call.Player, request.battleMode),
            battleFloor = call.Player.Modes.tower.floor + 1,
        };
    }
}
