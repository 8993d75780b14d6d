using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The tab that selects an announcement. Its text is the announcement's title.</summary>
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
