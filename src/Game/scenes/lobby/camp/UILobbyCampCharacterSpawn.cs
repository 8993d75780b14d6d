using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A place at the camp fire, and where the hero there looks.</summary>
public sealed class UILobbyCampCharacterSpawn : Component
{
    public AnimDirection animDirection = AnimDirection.FRONT;
}
