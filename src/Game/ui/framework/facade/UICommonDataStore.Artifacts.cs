/*
 * Answers artifact queries for the UI by forwarding each call to State, for Server-typed records,
 * or to Data, for Client-typed ones. Nothing is cached or filtered on the way, so a result
 * reflects the backing object at the moment of the call. Single-record lookups are nullable and
 * need a null check; the list lookups are declared non-null.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ServerArtifactData> GetServerArtifacts() => State.GetArtifacts();
    /// <summary>
    /// Pins the spawn type to OwnPlayer, so a did is looked up only on the player's own side; the
    /// trial and PvP lookups go through separate State methods.
    /// </summary>
    public ServerArtifactData? GetServerArtifact(int did) => State.GetArtifact(BattleSpawnType.OwnPlayer, did);
    public List<ServerArtifactData> GetTrialServerArtifacts() => State.GetTrialArtifacts();
    public ServerArtifactData? GetTrialServerArtifact(int artifactDid) => State.GetTrialArtifact(artifactDid);
    public ServerArtifactData? GetPvPOtherInfoArtifact(int artifactId) => State.GetPvPOtherInfoArtifact(artifactId);
    /// <summary>
    /// Reads a State member directly and makes no copy here, so treat the list as read-only.
    /// </summary>
    public List<ServerArtifactData> GetDrawnArtifacts() => State.drawnArtifacts;
    public ClientArtifactData? GetArtifactData(int did) => Data.GetArtifact(did);
    public ClientArtifactData? GetArtifactData(int did, int grade) => Data.GetArtifact(did, grade);
    public List<ClientArtifactData> GetArtifactDataAll() => Data.GetArtifactAll();
    public List<ClientArtifactExp> GetArtifactExp() => Data.GetArtifactExp();
    public List<ServerBattleFormationArtifact> GetBattleFormationArtifacts() => State.GetFormationArtifacts();
    public List<ServerBattleFormationArtifact> GetBattleFormationArtifacts(int presetId) =>
        State.GetFormationArtifactsPresetId(presetId);
    public ServerBattleFormationArtifact? GetBattleFormationArtifact(int presetId, int artifactDid) =>
        State.GetFormationArtifact(presetId, artifactDid);
    public List<ServerArtifactData> GetNoEquipArtifacts(int presetId) => State.GetNoEquipArtifacts(presetId);
    public bool HasEmptyArtifactSlot(int presetId) => State.HasEmptyArtifactSlot(presetId);
    public bool CanEquipArtifact(int presetId) => State.CanEquipArtifact(presetId);
    public bool CanDrawArtifact() => State.CanDrawArtifact();
}
