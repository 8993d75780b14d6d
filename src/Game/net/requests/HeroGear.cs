using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class EnhanceExclusiveWeaponRequest : HttpResponse { public int characterId; }

public class EnhanceExclusiveWeaponResponse : HttpResponse
{
    public ServerExclusiveWeapon? exclusiveWeapon;
    public bool isEnhanceSuccess;
}

public class EquipExclusiveWeaponRuneRequest : HttpResponse
{
    public int characterId, positionId;
    public ulong runeUid;
}

public class EquipExclusiveWeaponRuneResponse : HttpResponse
{
    public ServerCharacterWeaponRune? characterWeaponRune;
}

public class ReleaseBtnExclusiveWeaponRuneRequest : HttpResponse
{
    public int characterId;
    public ulong runeUid;
}

public class ReleaseBtnExclusiveWeaponRuneResponse : HttpResponse
{
    public int characterId;
    public ulong runeUid;
}

public class SellExclusiveWeaponRuneRequest : HttpRequest { public List<ulong> selectedUids = []; }

public class SellExclusiveWeaponRuneResponse : HttpResponse { public List<ulong> selectedUids = []; }

public class EquipAccessoryRequest : HttpResponse
{
    public int characterId, positionId;
    public ulong uid;
}

public class EquipAccessoryResponse : HttpResponse { public ServerCharacterAccessory? characterAccessory; }

public class ReleaseAccessoryRequest : HttpResponse
{
    public int characterId;
    public ulong uid;
}

public class ReleaseAccessoryResponse : HttpResponse
{
    public int characterId;
    public ulong uid;
}

public class SellAccessoriesRequest : HttpRequest { public List<ulong> selectedUids = []; }

public class SellAccessoriesResponse : HttpResponse { public List<ulong> selectedUids = []; }
