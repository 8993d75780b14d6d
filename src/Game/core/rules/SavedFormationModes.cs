using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using static Karvex.Misc.SavedFormationBattleMode;

namespace Karvex.Misc;

/// <summary>
/// Which of the formations that the server keeps belong to which battle. An answer often brings those of several modes, and all that fights
/// or is shown must come from its own.
/// </summary>
public static class SavedFormationModes
{
    /// <summary>Of a battle, or of the board where its formation is set up; none where the chosen squad fights.</summary>
    public static int[] Of(ClientBattleScene scene) => scene.ESceneType switch
    {
        SceneType.PvPBattleNormal or SceneType.PvPFormation => Of(PvPType.Normal),
        SceneType.PvPBattleTotalWar or SceneType.PvPTotalWarFormation => Of(PvPType.TotalWar),
        _ => scene.EPresetBattleMode.GetSavedFormationBattleMode() is not None and var mode ? [(int)mode] : [],
    };

    /// <summary>A total war has two squads, each with a mode of its own.</summary>
    public static int[] Of(PvPType type) => type == PvPType.TotalWar ? [OfTotalWar(phase: 1), OfTotalWar(phase: 2)] : [(int)PvP_Normal];

    public static int OfTotalWar(int phase) => (int)PvP_TotalWar + phase - 1;

    /// <summary>
    /// Like levels and weapons, masteries count as they are now: those of the squad from which the formation was set up. Where it has learned
    /// nothing, an empty entry still names it.
    /// </summary>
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
