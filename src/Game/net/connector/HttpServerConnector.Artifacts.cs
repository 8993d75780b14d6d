/*
 * Builds the requests that equip, unequip, promote and lock artifacts and reset the artifact draw.
 * Each is handed to Send with the handler for its response, and nothing is changed locally here.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    /// <summary>
    /// The order parameter is sent as position. All three parameters are ints, so the compiler
    /// won't notice swapped arguments.
    /// </summary>
    public void EquipFormationArtifact(int presetId, int order, int did) =>
        Send("/artifact/equipFormationArtifact",
            new EquipFormationArtifactRequest { position = order, did = did, presetId = presetId },
            EquipFormationArtifactResponseHandler.Instance);

    public void UnEquipArtifact(int presetId, int artifactDid) =>
        Send("/artifact/unEquipFormationArtifact",
            new UnEquipFormationArtifactRequest { did = artifactDid, presetId = presetId },
            UnEquipFormationArtifactResponseHandler.Instance);

    public void PromotionArtifact(int did) =>
        Send("/artifact/promotion", new PromotionArtifactRequest { did = did }, PromotionArtifactResponseHandler.Instance);

    /// <summary>
    /// Sends only the artifact's did and not the wanted lock state, so two calls are two toggles.
    /// </summary>
    public void ToggleLockArtifact(int did) =>
        Send("/artifact/toggleLock", new ToggleLockArtifactRequest { did = did }, ToggleLockArtifactResponseHandler.Instance);

    public void ResetArtifactDraw() =>
        Send("/artifact/resetArtifactDraw", new ResetArtifactDrawRequest(), ResetArtifactDrawResponseHandler.Instance);
}
