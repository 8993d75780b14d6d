using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a socket for a rune. Higher levels of the weapon unlock more sockets.</summary>
public sealed class UICharacterInfoWeaponStatSlot : Widget
{
    public Image statIcon = null!;
    public SceneObject lockObj = null!;
    public Image plusImage = null!;
    public Button btn = null!;

    /// <summary>The number of the socket, starting at 1.</summary>
    [SetByCode]
    public int positionId;

    [SetByCode]
    public Action<int>? onClickBtn;

    public void EnableLock(bool on)
    {
        lockObj.IsActive = on;
        plusImage.Enabled = !on;
        btn.IsInteractable = !on;
    }

    public void OnClick_Socket() => onClickBtn?.Invoke(positionId);
}
