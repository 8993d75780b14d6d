/*
 * Asks the server for the player's collection and claims its rewards.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetCollection() =>
        Send("/lobby/collection/get", new GetCollectionRequest(), GetCollectionResponseHandler.Instance);

    /// <summary>
    /// The category comes before the type in the parameters. Both enums travel as their integer
    /// values, so renumbering a member changes what the server receives.
    /// </summary>
    public void RewardCollection(int characterId, CollectionCategory collectionCategory, CollectionType collectionType, int needValue) =>
        Send("/lobby/collection/reward", new RewardCollectionRequest
        {
            characterId = characterId,
            collectionType = (int)collectionType,
            collectionCategory = (int)collectionCategory,
            needValue = needValue,
        }, RewardCollectionResponseHandler.Instance);
}
