using Engine;
using Engine.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows the bonus of the rune in a socket, or the weapon level that unlocks the socket.</summary>
public sealed class UIWeaponEquipRuneStatSlot : Widget
{
    public Button btn = null!;
    public Image runeIcon = null!;
    public Label effectText = null!;
    public Image selectIcon = null!;
    public SceneObject emptyObj = null!;
    public SceneObject lockObj = null!;
    public Label lockDescText = null!;

    /// <summary>The button that removes the rune. Visible only for the selected socket, and only if it contains a rune.</summary>
    public Button takeOutBtn = null!;

    [SetByCode]
    public int positionId;

    [SetByCode]
    public Action<int>? onClick_Slot;

    [SetByCode]
    public Action? onClickTakeOut;

    /// <summary>Shows the socket as empty or locked.</summary>
    public void Init(bool isLocked, int unlockLevel)
    {
        runeIcon.Object.IsActive = effectText.Object.IsActive = false;
        lockObj.IsActive = isLocked;
        emptyObj.IsActive = !isLocked;
        lockDescText.Text = string.Format(GetText("Release_Limit_Level"), unlockLevel);
        btn.IsInteractable = !isLocked;
    }

    public void SetRune(string effect, Sprite? icon)
    {
        runeIcon.Object.IsActive = effectText.Object.IsActive = true;
        emptyObj.IsActive = false;
        runeIcon.Sprite = icon;
        effectText.Text = effect;
    }

    public void OnClick_TakeOut() => onClickTakeOut?.Invoke();

    public void OnClick_Slot() => onClick_Slot?.Invoke(positionId);
}
