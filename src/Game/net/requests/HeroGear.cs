/*
 * Carries changes to a hero's gear: enhancing the exclusive weapon, and equipping, releasing and
 * selling its runes and accessories. Runes and accessories follow the same pattern. An equip
 * request names the hero, the position and the item's uid and gets the resulting link object back,
 * a release gets the hero and uid back, and a sale gets the list of uids back. Each handler
 * forwards its response to the lobby observer, which has to apply the change to its own copy of
 * the inventory.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class EnhanceExclusiveWeaponRequest : HttpResponse { public int characterId; }

public class EnhanceExclusiveWeaponResponse : HttpResponse
{
    public ServerExclusiveWeapon? exclusiveWeapon;
    /// <summary>
    /// A failed enhancement is reported by this flag, so OnEnhanceExclusiveWeapon has to read it
    /// and can't take being called as a success.
    /// </summary>
    public bool isEnhanceSuccess;
}

public sealed class EnhanceExclusiveWeaponResponseHandler
    : ResponseHandler<EnhanceExclusiveWeaponResponseHandler, EnhanceExclusiveWeaponResponse, IServerLobbyResponseObserver>
{
    private EnhanceExclusiveWeaponResponseHandler() : base((lobby, response) => lobby.OnEnhanceExclusiveWeapon(response)) { }
}

public class EquipExclusiveWeaponRuneRequest : HttpResponse
{
    /// <summary>
    /// The position is needed only for equipping. A release finds the rune by hero and uid alone.
    /// </summary>
    public int characterId, positionId;
    public ulong runeUid;
}

public class EquipExclusiveWeaponRuneResponse : HttpResponse
{
    /// <summary>
    /// The link between hero and rune, not the rune itself. It is null if the response brings none.
    /// </summary>
    public ServerCharacterWeaponRune? characterWeaponRune;
}

public sealed class EquipExclusiveWeaponRuneResponseHandler
    : ResponseHandler<EquipExclusiveWeaponRuneResponseHandler, EquipExclusiveWeaponRuneResponse, IServerLobbyResponseObserver>
{
    private EquipExclusiveWeaponRuneResponseHandler() : base((lobby, response) => lobby.OnEquipExclusiveWeaponRune(response)) { }
}

public class ReleaseBtnExclusiveWeaponRuneRequest : HttpResponse
{
    public int characterId;
    public ulong runeUid;
}

/// <summary>
/// Gives only the ids of the removed link, since no object is left to send. The observer has to
/// find and drop its own entry.
/// </summary>
public class ReleaseBtnExclusiveWeaponRuneResponse : HttpResponse
{
    public int characterId;
    public ulong runeUid;
}

public sealed class ReleaseBtnExclusiveWeaponRuneResponseHandler
    : ResponseHandler<ReleaseBtnExclusiveWeaponRuneResponseHandler, ReleaseBtnExclusiveWeaponRuneResponse, IServerLobbyResponseObserver>
{
    private ReleaseBtnExclusiveWeaponRuneResponseHandler() : base((lobby, response) => lobby.OnReleaseBtnExclusiveWeaponRune(response)) { }
}

public class SellExclusiveWeaponRuneRequest : HttpRequest { public List<ulong> selectedUids = []; }

/// <summary>
/// Lists the uids in the reply, so the observer can remove those runes without keeping the request.
/// An empty list removes nothing.
/// </summary>
public class SellExclusiveWeaponRuneResponse : HttpResponse { public List<ulong> selectedUids = []; }

public sealed class SellExclusiveWeaponRuneResponseHandler
    : ResponseHandler<SellExclusiveWeaponRuneResponseHandler, SellExclusiveWeaponRuneResponse, IServerLobbyResponseObserver>
{
    private SellExclusiveWeaponRuneResponseHandler() : base((lobby, response) => lobby.OnSellExclusiveWeaponRune(response)) { }
}

public class EquipAccessoryRequest : HttpResponse
{
    public int characterId, positionId;
    public ulong uid;
}

/// <summary>
/// Null until filled, so OnEquipAccessory has to check it before it updates the hero.
/// </summary>
public class EquipAccessoryResponse : HttpResponse { public ServerCharacterAccessory? characterAccessory; }

public sealed class EquipAccessoryResponseHandler
    : ResponseHandler<EquipAccessoryResponseHandler, EquipAccessoryResponse, IServerLobbyResponseObserver>
{
    private EquipAccessoryResponseHandler() : base((lobby, response) => lobby.OnEquipAccessory(response)) { }
}

public class ReleaseAccessoryRequest : HttpResponse
{
    public int characterId;
    public ulong uid;
}

/// <summary>
/// Both ids matter here: uid tells which accessory was taken off, and characterId tells whose stats
/// and slots to refresh.
/// </summary>
public class ReleaseAccessoryResponse : HttpResponse
{
    public int characterId;
    public ulong uid;
}

public sealed class ReleaseAccessoryResponseHandler
    : ResponseHandler<ReleaseAccessoryResponseHandler, ReleaseAccessoryResponse, IServerLobbyResponseObserver>
{
    private ReleaseAccessoryResponseHandler() : base((lobby, response) => lobby.OnReleaseAccessory(response)) { }
}

public class SellAccessoriesRequest : HttpRequest { public List<ulong> selectedUids = []; }

/// <summary>
/// Has the same shape as the reply to a rune sale, but these uids belong to accessories, so they
/// must be looked up in that inventory.
/// </summary>
public class SellAccessoriesResponse : HttpResponse { public List<ulong> selectedUids = []; }

public sealed class SellAccessoriesResponseHandler
    : ResponseHandler<SellAccessoriesResponseHandler, SellAccessoriesResponse, IServerLobbyResponseObserver>
{
    private SellAccessoriesResponseHandler() : base((lobby, response) => lobby.OnSellAccessories(response)) { }
}
