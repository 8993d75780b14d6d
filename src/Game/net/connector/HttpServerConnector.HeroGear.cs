/*
 * Changes a character's exclusive weapon, the runes in it and the accessories, and sells runes and
 * accessories. Runes and accessories are named by their uid, which stands for one owned item;
 * equipping also needs the position, while releasing doesn't.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void EnhanceExclusiveWeapon(int characterId) =>
        Send("/character/enhanceExclusiveWeapon",
            new EnhanceExclusiveWeaponRequest { characterId = characterId },
            EnhanceExclusiveWeaponResponseHandler.Instance);

    public void EquipExclusiveWeaponRune(int characterId, int positionId, ulong runeUid) =>
        Send("/character/equipExclusiveWeaponRune",
            new EquipExclusiveWeaponRuneRequest { characterId = characterId, positionId = positionId, runeUid = runeUid },
            EquipExclusiveWeaponRuneResponseHandler.Instance);

    /// <summary>
    /// Needs no position, because the character and the rune's uid are enough to name the rune.
    /// </summary>
    public void ReleaseExclusiveWeaponRune(int characterId, ulong runeUid) =>
        Send("/character/releaseExclusiveWeaponRune",
            new ReleaseBtnExclusiveWeaponRuneRequest { characterId = characterId, runeUid = runeUid },
            ReleaseBtnExclusiveWeaponRuneResponseHandler.Instance);

    /// <summary>
    /// Sells the whole selection with one request. The list isn't filtered here, so an empty one is
    /// sent too.
    /// </summary>
    public void SellExclusiveWeaponRunes(List<ulong> selectedUids) =>
        Send("/character/sellExclusiveWeaponRune",
            new SellExclusiveWeaponRuneRequest { selectedUids = selectedUids },
            SellExclusiveWeaponRuneResponseHandler.Instance);

    /// <summary>
    /// Follows EquipExclusiveWeaponRune in its arguments, but has its own path and handler, so a
    /// uid of a rune doesn't belong here.
    /// </summary>
    public void EquipAccessory(int characterId, int positionId, ulong uid) =>
        Send("/character/equipAccessory",
            new EquipAccessoryRequest { characterId = characterId, positionId = positionId, uid = uid },
            EquipAccessoryResponseHandler.Instance);

    public void ReleaseAccessory(int characterId, ulong uid) =>
        Send("/character/releaseAccessory",
            new ReleaseAccessoryRequest { characterId = characterId, uid = uid },
            ReleaseAccessoryResponseHandler.Instance);

    public void SellAccessories(List<ulong> selectedUids) =>
        Send("/character/sellAccessories",
            new SellAccessoriesRequest { selectedUids = selectedUids },
            SellAccessoriesResponseHandler.Instance);
}
