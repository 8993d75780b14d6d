using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetMailRequest : HttpResponse;

public class GetMailResponse : HttpResponse { public List<ServerMailData> mails = []; }

public class RewardMailRequest : HttpResponse { public List<int> mailIds = []; }

public class RewardMailResponse : HttpResponse { public List<long> mailIds = []; }
