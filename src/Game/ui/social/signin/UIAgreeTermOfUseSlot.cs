/*
 * Keeps the agreement type and two callbacks from SetSlot, and passes the type along when the
 * button is clicked or the toggle changes, so one pair of handlers can serve a whole list.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>An entry in the list of agreements before the first sign-in. If there is a document, a button opens it.</summary>
public sealed class UIAgreeTermOfUseSlot : Widget
{
    public Label nameText = null!;
    public Toggle toggle = null!;
    public SceneObject linkMark = null!;

    [SetByCode]
    public Action<TermOfUseType>? onClickBtn;

    [SetByCode]
    public Action<TermOfUseType, bool>? onValueChanged;

    public TermOfUseType TermOfUseType { get; private set; }

    public void SetSlot(TermOfUseType type, Action<TermOfUseType> onClick, Action<TermOfUseType, bool> onChange)
    {
        (TermOfUseType, onClickBtn, onValueChanged) = (type, onClick, onChange);
        linkMark.IsActive = type.IsRequired();
        // The callbacks are already set here, so an ordinary assignment could report a change
        // while the window is still creating its slots.
        toggle.SetSilently(false);
    }

    public void ShowName() => nameText.Text = TextManagerExtension.GetText(TermOfUseType + "Title");

    public void OnClick_Btn() => onClickBtn?.Invoke(TermOfUseType);

    public void OnValueChanged(bool isOn) => onValueChanged?.Invoke(TermOfUseType, isOn);
}
