using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Marks a control that steps of a tutorial can point at.</summary>
public sealed class UITutorialFocus : Component
{
    public TutorialFocusTargetType focusTargetType;
    public List<TutorialFocusTargetType> extraFocusTargetTypes = [];

    /// <summary>The hole in the darkness lies on it; off, it is only raised above the darkness.</summary>
    public bool isHoleFocus = true;
}
