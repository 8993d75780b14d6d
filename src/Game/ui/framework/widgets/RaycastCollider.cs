using Engine.UI;

namespace Karvex.UI;

/// <summary>An invisible area that can be tapped.</summary>
public sealed class RaycastCollider : TouchArea;
