using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about the heroes' exclusive weapons, the weapons' sockets, and all runes that the player owns.</summary>
public sealed partial class ServerDataStore
{
    public void SetExclusiveWeapons(List<ServerExclusiveWeapon> weapons) => exclusiveWeapons = weapons;

    public void ChangeExclusiveWeapon(ServerExclusiveWeapon? weapon)
    {
        if (weapon == null) return;
        exclusiveWeapons.RemoveAll(old => old.characterId == weapon.characterId);
        exclusiveWeapons.Add(weapon);
    }

    public void SetInventoryRune(List<ServerInventoryRune> runes) => inventoryRune = runes;

    public ServerInventoryRune? GetInventoryRune(ulong uid) => inventoryRune.Find(rune => rune.uid == uid);

    public bool CheckFullRuneCount() => inventoryRune.Count >= account.runeInventoryCount;

    /// <summary>Removes sold runes. Doesn't change the sockets.</summary>
    public void RemoveExclusiveWeaponRune(List<ulong> uids) => inventoryRune.RemoveAll(rune => uids.Contains(rune.uid));

    public void SetCharacterWeaponRune(List<ServerCharacterWeaponRune> sockets) => characterWeaponRunes = sockets;

    public List<ServerCharacterWeaponRune> GetCharacterWeaponRune() => characterWeaponRunes;

    public ServerCharacterWeaponRune? GetCharacterWeaponRuneByUid(ulong runeUid) =>
        characterWeaponRunes.Find(socket => socket.runeUid == runeUid);

    /// <summary>Puts a rune into a socket, and removes it from its previous socket. A uid of 0 empties the socket.</summary>
    public void ChangeCharacterWeaponRune(ServerCharacterWeaponRune? socket)
    {
        if (socket == null) return;
        if (socket.runeUid != 0) characterWeaponRunes.RemoveAll(old => old.runeUid == socket.runeUid);
        characterWeaponRunes.Upsert(socket, static one => (one.characterId, one.positionId));
    }

    /// <param name="runeUid">The rune to take out, or 0 for all runes of the hero.</param>
    public void ReleaseExclusiveWeaponRune(int characterId, ulong runeUid) => characterWeaponRunes.RemoveAll(
        socket => runeUid == 0 ? socket.characterId == characterId : socket.runeUid == runeUid);
}
