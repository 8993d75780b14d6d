using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>The toggle that selects a squad preset. It shows the preset's number.</summary>
public sealed class UIFormationPresetNum : Widget
{
    public Toggle toggle = null!;
    public Label numText = null!;

    [SetByCode]
    public int presetId;

    [SetByCode]
    public Action<int>? onClick;

    public void OnChanged_Toggle(bool isOn)
    {
        if (isOn) onClick?.Invoke(presetId);
    }
}
