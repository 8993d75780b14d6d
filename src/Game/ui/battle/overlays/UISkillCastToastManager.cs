using Engine;

namespace Karvex.UI;

/// <summary>Tells at the side of the screen who casts what, the newest on top.</summary>
public sealed class UISkillCastToastManager : Component
{
    public void ShowSkillCastSlot(int characterId, string skillName) => throw new NotImplementedException();
}
