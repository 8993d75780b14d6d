using System.Numerics;

namespace Engine;

/// <summary>Moves its object's scale: what depends on sizes goes by the one at the end.</summary>
public interface IChangesScale
{
    Vector3 FinalScale { get; }
}
