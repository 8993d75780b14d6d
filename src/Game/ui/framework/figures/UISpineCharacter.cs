using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>An animated figure that is drawn in the world instead of on a canvas.</summary>
public sealed class UISpineCharacter : Component
{
    public readonly SpineAnimController animController = new();
}
