using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class EquipFormationArtifactRequest : HttpResponse { public int position, did, presetId; }

public class EquipFormationArtifactResponse : HttpResponse
{
    public ServerBattleFormationArtifact? battleFormationArtifact;
}

public class UnEquipFormationArtifactRequest : HttpResponse { public int did, presetId; }

public class UnEquipFormationArtifactResponse : HttpResponse { public int did, presetId; }

public class PromotionArtifactRequest : HttpResponse { public int did; }

public class PromotionArtifactResponse : HttpResponse { public ServerArtifactData? artifact; }

public class LevelUpArtifactRequest : HttpResponse { public int did; }

public class LevelUpArtifactResponse : HttpResponse { public ServerArtifactData? artifact; }

public class ToggleLockArtifactRequest : HttpResponse { public int did; }

public class ToggleLockArtifactResponse : HttpResponse { public ServerArtifactData? artifact; }

public class ResetArtifactDrawRequest : HttpResponse
{
    public int did; // Always 0.
}

public class ResetArtifactDrawResponse : HttpResponse
{
    public List<ServerArtifactData> artifacts = [];
    public List<ServerBattleFormationArtifact> battleFormationArtifacts = [];
}
