using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A place at the campfire, with the viewing direction of the hero there.</summary>
public sealed class UILobbyCampCharacterSpawn : Component
{
    public AnimDirection animDirection = AnimDirection.FRONT;
}
