using System.Numerics;

namespace Engine;

/// <summary>
/// A component that animates the scale of its object. Code that depends on the size of the object must use <see cref="FinalScale"/>.
/// </summary>
public interface IChangesScale
{
    Vector3 FinalScale { get; }
}
