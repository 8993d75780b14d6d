using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetCollectionRequest : HttpResponse;

public class GetCollectionResponse : HttpResponse
{
    public List<ServerCollectionReward> collectionReward = [];
}

public class RewardCollectionRequest : HttpResponse
{
    public int characterId, collectionType, collectionCategory, needValue;
}

public class RewardCollectionResponse : HttpResponse { public ServerCollectionReward? collectionReward; }
