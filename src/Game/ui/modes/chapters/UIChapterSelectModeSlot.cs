using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a mode in which stages can be played, such as normal mode or total war.</summary>
public sealed class UIChapterSelectModeSlot : Widget
{
    public Label nameText = null!;
    public Toggle toggle = null!;
    public UIContentsOpen contentsOpen = null!;

    [SetByCode]
    public StageBattleMode stageBattleMode;

    [SetByCode]
    public Action<StageBattleMode, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(stageBattleMode, isOn));
}
