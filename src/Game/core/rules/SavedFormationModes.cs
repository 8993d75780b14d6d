using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using static Karvex.Misc.SavedFormationBattleMode;

namespace Karvex.Misc;

/// <summary>Determines which saved formations belong to a battle, because the server often sends those of several modes.</summary>
public static class SavedFormationModes
{
    /// <summary>Returns the modes whose saved formations the scene uses, or an empty array if the scene uses the selected squad.</summary>
    public static int[] Of(ClientBattleScene scene) => scene.ESceneType switch
    {
        SceneType.PvPBattleNormal or SceneType.PvPFormation => Of(PvPType.Normal),
        SceneType.PvPBattleTotalWar or SceneType.PvPTotalWarFormation => Of(PvPType.TotalWar),
        _ => scene.EPresetBattleMode.GetSavedFormationBattleMode() is not None and var mode ? [(int)mode] : [],
    };

    /// <summary>Returns the modes for a duel. A total war has two squads, each with its own mode.</summary>
    public static int[] Of(PvPType type) => type == PvPType.TotalWar ? [OfTotalWar(phase: 1), OfTotalWar(phase: 2)] : [(int)PvP_Normal];

    public static int OfTotalWar(int phase) => (int)PvP_TotalWar + phase - 1;

    /// <summary>Returns the current masteries of the formation's squad, not those at the time of saving.</summary>
    /// <remarks>Without masteries, returns a single entry that only contains the preset and the mode.</remarks>
    public static IEnumerable<ServerSavedFormationMastery> MasteryOf(int presetId, int mode, IEnumerable<ServerMasteryData> learned) =>
        from one in learned.Where(one => one.presetId == presetId).DefaultIfEmpty(new())
        select new ServerSavedFormationMastery { presetId = presetId, did = one.did, level = one.level, battleMode = mode };

    public static SavedFormation Only(this SavedFormation all, params int[] modes) => new()
    {
        savedFormation = all.savedFormation.FindAll(one => modes.Contains(one.battleMode)),
        savedFormationArtifact = all.savedFormationArtifact.FindAll(one => modes.Contains(one.battleMode)),
        savedFormationPet = all.savedFormationPet.FindAll(one => modes.Contains(one.battleMode)),
        savedFormationMastery = all.savedFormationMastery.FindAll(one => modes.Contains(one.battleMode)),
        savedFormationPreset = all.savedFormationPreset.FindAll(one => modes.Contains(one.battleMode)),
    };
}
