using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The tab for one day of an event.</summary>
public sealed class UIQuestDayTab : Widget
{
    public Label nameText = null!;
    public Toggle toggle = null!;

    /// <summary>The lock icon, shown until this day of the event begins.</summary>
    public Image lockImage = null!;
    public Image alarmImage = null!;

    [SetByCode]
    public int day;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(day, isOn));

    public void SetOpen(bool isOpen)
    {
        if (!isOpen) toggle.SetSilently(false);
        toggle.IsInteractable = isOpen;
        lockImage.Object.IsActive = !isOpen;
    }
}
