using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class LevelUpCharacterRequest : HttpResponse { public int characterId; }

public class LevelUpCharacterResponse : HttpResponse { public ServerCharacterData? character; }

public class PromotionCharacterRequest : HttpResponse { public int characterId; }

public class PromotionCharacterResponse : HttpResponse { public ServerCharacterData? character; }

public class ResetCharacterExpRequest : HttpResponse { public int characterId; }

public class ResetCharacterExpResponse : HttpResponse { public ServerCharacterData? character; }

public class DiceCharacterStatusRequest : HttpResponse { public int characterId; }

public class DiceCharacterStatusResponse : HttpResponse
{
    public List<ServerCharacterDiceStatus> characterDiceStatus = [];
}

public class ToggleLockCharacterDiceStatusRequest : HttpResponse { public int characterId, order; }

public class ToggleLockCharacterDiceStatusResponse : HttpResponse
{
    public ServerCharacterDiceStatus? changedDiceStatus;
}

public class EquipCharacterSkinRequest : HttpResponse { public int characterId, skinId; }

public class EquipCharacterSkinResponse : HttpResponse { public int characterId, skinId; }

public class RewardCharacterStoryRequest : HttpResponse { public int characterId, grade; }

public class RewardCharacterStoryResponse : HttpResponse
{
    public ServerCharacterStoryReward? characterStoryReward;
}
