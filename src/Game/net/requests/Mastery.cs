using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class LevelUpMasteryRequest : HttpResponse { public int presetId, masteryId; }

public class LevelUpMasteryResponse : HttpResponse { public ServerMasteryData? mastery; }

public class InitMasteryRequest : HttpResponse { public int presetId, category; }

public class InitMasteryResponse : HttpResponse
{
    public List<ServerMasteryData> masteryData = []; // The whole list after the reset.
}
