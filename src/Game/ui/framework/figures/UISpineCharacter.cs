using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Holds a figure that the world draws, not a canvas.</summary>
public sealed class UISpineCharacter : Component
{
    public readonly SpineAnimController animController = new();
}
