using Engine;
using Karvex.Battle;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Follows a unit: health, mana, shield, grade and what it carries.</summary>
public sealed class UIPlayerHPBar : Component
{
    public void Init(TeamType teamType) => throw new NotImplementedException();

    public void SetFollow(SceneObject? followTarget, ServerCharacterData? characterData) => throw new NotImplementedException();

    public void SetEnableServerInfo(bool enabled) => throw new NotImplementedException();

    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => throw new NotImplementedException();

    public void ForceUpdatePosition() => throw new NotImplementedException();

    public void ChangeHP(int damageValue, float hpRate) => throw new NotImplementedException();

    public void ChangeMP(float mpRate) => throw new NotImplementedException();

    public void ChangeShield(float shieldTotalRate, float shieldRate) => throw new NotImplementedException();

    public void SetGradeImage(int grade) => throw new NotImplementedException();

    public void SetItemIcon(List<string> iconNames) => throw new NotImplementedException();

    public void EnableArrow(int count, int maxCount) => throw new NotImplementedException();

    public void EnableBossLevel(bool enabled) => throw new NotImplementedException();

    public void ChangeBossStep(int step) => throw new NotImplementedException();
}
