using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The title of an announcement.</summary>
public sealed class UIServerAnnouncementWindowTab : Widget
{
    public Toggle toggle = null!;
    public Label nameText = null!;

    /// <summary>The index of the announcement.</summary>
    [SetByCode]
    public int positionIndex;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(positionIndex, isOn));
}
