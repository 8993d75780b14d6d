/*
 * Offers artifact lookups for the player, a trial and another player in PvP, and narrows the
 * equipped artifacts by preset and then by did.
 */
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Gives access to artifacts, and to the artifact slots of each squad preset.</summary>
public partial interface IUICommonDataStore
{
    List<ServerArtifactData> GetServerArtifacts();
    ServerArtifactData? GetServerArtifact(int did);
    List<ServerArtifactData> GetTrialServerArtifacts();
    ServerArtifactData? GetTrialServerArtifact(int artifactDid);
    ServerArtifactData? GetPvPOtherInfoArtifact(int artifactId);
    List<ServerArtifactData> GetDrawnArtifacts();
    ClientArtifactData? GetArtifactData(int did);
    /// <summary>
    /// Selects the row of a given grade; the overload without a grade leaves that choice to the
    /// implementation.
    /// </summary>
    ClientArtifactData? GetArtifactData(int did, int grade);
    List<ClientArtifactData> GetArtifactDataAll();
    List<ClientArtifactExp> GetArtifactExp();
    List<ServerBattleFormationArtifact> GetBattleFormationArtifacts();
    List<ServerBattleFormationArtifact> GetBattleFormationArtifacts(int presetId);
    ServerBattleFormationArtifact? GetBattleFormationArtifact(int presetId, int artifactDid);
    List<ServerArtifactData> GetNoEquipArtifacts(int presetId);
    bool HasEmptyArtifactSlot(int presetId);
    bool CanEquipArtifact(int presetId);
    /// <summary>
    /// Takes no presetId, unlike the two checks above, so its answer isn't about one preset.
    /// </summary>
    bool CanDrawArtifact();
}
