using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetDispatchRequest : HttpResponse;

public class GetDispatchResponse : HttpResponse
{
    public ServerDispatch? dispatch;
    public List<ServerDispatchCharacter> dispatchCharacters = [];
}

public class SetDispatchCharacterRequest : HttpResponse { public int position, characterId; }

public class SetDispatchCharacterResponse : HttpResponse
{
    public ServerDispatchCharacter? dispatchCharacter;
}

public class RewardDispatchRequest : HttpResponse;

public class RewardDispatchResponse : HttpResponse { public ServerDispatch? dispatch; }

public class UpgradeDispatchRequest : HttpResponse;

public class UpgradeDispatchResponse : HttpResponse { public ServerDispatch? dispatch; }

public class RewardDispatchBoxRequest : HttpResponse;

public class RewardDispatchBoxResponse : HttpResponse { public ServerItemData? item; }
