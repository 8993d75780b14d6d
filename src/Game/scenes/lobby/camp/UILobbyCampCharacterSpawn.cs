using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A hero's place at the lobby's campfire or on the title screen, and the direction that the hero faces.</summary>
public sealed class UILobbyCampCharacterSpawn : Component
{
    public AnimDirection animDirection = AnimDirection.FRONT;
}
