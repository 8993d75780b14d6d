using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Holds a figure that is drawn in the world instead of on a canvas.</summary>
public sealed class UISpineCharacter : Component
{
    public readonly SpineAnimController animController = new();
}
