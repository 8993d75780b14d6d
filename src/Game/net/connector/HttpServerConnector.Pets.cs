/*
 * Promotes pets and places them in the formation of a preset.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void PromotionPet(int petId) =>
        Send("/lobby/pet/promotion", new PromotionPetRequest { petId = petId }, PromotionPetResponseHandler.Instance);

    /// <summary>
    /// The pet's id is sent in the field did, and no position is given.
    /// </summary>
    public void EquipPet(int presetId, int petId) =>
        Send("/lobby/pet/equip",
            new EquipFormationPetRequest { did = petId, presetId = presetId },
            EquipFormationPetResponseHandler.Instance);

    /// <summary>
    /// Names the pet by its position in the preset, not by its id as EquipPet does.
    /// </summary>
    public void ReleasePet(int presetId, int position) =>
        Send("/lobby/pet/Release",
            new ReleaseFormationPetRequest { presetId = presetId, position = position },
            ReleaseFormationPetResponseHandler.Instance);
}
