using System.Numerics;

namespace Engine;

/// <summary>A component that animates the scale of its object. Code that depends on sizes must use the final scale.</summary>
public interface IChangesScale
{
    Vector3 FinalScale { get; }
}
