using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Marks a control that tutorial steps can point at.</summary>
public sealed class UITutorialFocus : Component
{
    public TutorialFocusTargetType focusTargetType;
    public List<TutorialFocusTargetType> extraFocusTargetTypes = [];

    /// <summary>
    /// Whether the hole in the dark backdrop is placed on this control. If false, the hole for another control is enlarged to include this control.
    /// </summary>
    public bool isHoleFocus = true;
}
