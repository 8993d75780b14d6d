using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class ChangeNicknameRequest : HttpRequest { public string nickname = ""; }

public class ChangeNicknameResponse : HttpResponse { public string nickname = ""; }

public class ChangeProfilePortraitRequest : HttpRequest { public int portraitId; }

public class ChangeProfilePortraitResponse : HttpResponse { public int portraitId; }

public class GetAccountTitleRequest : HttpResponse;

public class GetAccountTitleResponse : HttpResponse
{
    public List<ServerAccountTitle> accountTitles = [];
    public List<ServerFriendInfo> friends = [];
    public List<ServerAchievement> achievements = [];
    public List<ServerPrevPvPStatus> prevPvPStatuses = [];
    public int battlePowerRank;
}

public class RewardAccountTitleRequest : HttpResponse { public int id; }

public class RewardAccountTitleResponse : HttpResponse
{
    public List<ServerAccountTitle> accountTitles = [];
}

public class SetAccountTitleRequest : HttpResponse { public int id; }

public class SetAccountTitleResponse : HttpResponse { public int accountTitleId; }
