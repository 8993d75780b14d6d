using Engine;

namespace Karvex.UI;

/// <summary>The banner of a guardian that casts its skill.</summary>
public sealed class UIGuardianSkillCast : Component
{
    public void ShowGuardianSkillCast(int guardianId) => throw new NotImplementedException();
}
