using Engine.UI;

namespace Karvex.UI;

/// <summary>An area that can be tapped and draws nothing.</summary>
public sealed class RaycastCollider : TouchArea;
