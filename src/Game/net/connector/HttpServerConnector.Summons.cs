/*
 * Sends the summon requests: draws of characters, pets and artifacts, the mileage reward, and the
 * choice of a custom summon character. Enum arguments are cast to int, so the server receives
 * numbers. While another request is running, a draw that IsSameAs matches to one already in the
 * queue is dropped instead of being sent twice.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetDrawInfo() =>
        Send("/lobby/draw/get", new GetDrawInfoRequest(), GetDrawInfoResponseHandler.Instance);

    /// <summary>
    /// The cast gives the number of draws itself, because each DrawCountType member equals its
    /// count: Count10 is sent as 10.
    /// </summary>
    public void DrawCharacter(CommonDrawType drawType, DrawCountType countType, int pickupId) =>
        Send("/lobby/draw/character",
            new DrawCharacterRequest { drawType = (int)drawType, drawCountType = (int)countType, pickupId = pickupId },
            DrawCharacterResponseHandler.Instance);

    public void DrawPet(CommonDrawType drawType, DrawCountType countType, int pickupId) =>
        Send("/lobby/draw/Pet",
            new DrawPetRequest { drawType = (int)drawType, drawCountType = (int)countType, pickupId = pickupId },
            DrawPetResponseHandler.Instance);

    /// <summary>
    /// Takes no type, count or pickup, so the request carries no choice by the player.
    /// </summary>
    public void DrawArtifact() =>
        Send("/lobby/draw/artifact", new DrawArtifactRequest(), DrawArtifactResponseHandler.Instance);

    public void RewardSummonMileage(CommonDrawType drawType, int pickupId) =>
        Send("/lobby/draw/rewardSummonMileage",
            new RewardSummonMileageRequest { drawType = (int)drawType, pickupId = pickupId },
            RewardSummonMileageResponseHandler.Instance);

    public void SetCustomSummonCharacter(CommonDrawType drawType, int pickupId, int characterId) =>
        Send("/lobby/draw/setCustomSummonCharacter",
            new SetCustomSummonCharacterRequest { drawType = (int)drawType, pickupId = pickupId, characterId = characterId },
            SetCustomSummonCharacterResponseHandler.Instance);

    /// <summary>
    /// Sends the same drawType and pickupId pair as SetCustomSummonCharacter, but no character id.
    /// </summary>
    public void InitCustomSummonCharacter(CommonDrawType drawType, int pickupId) =>
        Send("/lobby/draw/initCustomSummonCharacter",
            new InitCustomSummonCharacterRequest { drawType = (int)drawType, pickupId = pickupId },
            InitCustomSummonCharacterResponseHandler.Instance);
}
