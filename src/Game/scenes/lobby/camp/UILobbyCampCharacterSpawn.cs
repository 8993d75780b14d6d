using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A place at the campfire, and the direction that the hero there faces.</summary>
public sealed class UILobbyCampCharacterSpawn : Component
{
    public AnimDirection animDirection = AnimDirection.FRONT;
}
