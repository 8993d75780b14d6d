using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a socket of the weapon with the rune in it.</summary>
public sealed class UIWeaponEquipRuneSlot : Widget
{
    public Toggle toggle = null!;
    public Image runeIcon = null!;
    public SceneObject emptyObj = null!;
    public SceneObject lockObj = null!;

    /// <summary>The number of the socket, starting at 1.</summary>
    [SetByCode]
    public int positionId;

    /// <summary>The uid of the rune in the socket, or 0 if the socket is empty.</summary>
    [SetByCode]
    public ulong runeUid;

    [SetByCode]
    public Action<int>? onSelected;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn =>
    {
        if (isOn) onSelected?.Invoke(positionId);
    });

    /// <summary>Shows the socket as empty or locked.</summary>
    public void Init(bool isLocked)
    {
        runeUid = 0;
        runeIcon.Object.IsActive = false;
        lockObj.IsActive = isLocked;
        emptyObj.IsActive = !isLocked;
        toggle.IsInteractable = !isLocked;
    }

    public void SetRune(ulong uid, Sprite? icon)
    {
        runeUid = uid;
        emptyObj.IsActive = false;
        runeIcon.Object.IsActive = true;
        runeIcon.Sprite = icon;
    }
}
