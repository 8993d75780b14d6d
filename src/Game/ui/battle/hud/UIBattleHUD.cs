using Engine;
using Karvex.Server.Data;

namespace Karvex.UI.Window;

public sealed partial class UIBattleHUD : UIBattleWindowBase
{
    /// <summary>Shown while a round has a time limit.</summary>
    public SceneObject leftTimeObj = null!;

    public void EnableScoreText(bool enable) => throw new NotImplementedException();
    public void SetScore(int score) => throw new NotImplementedException();

    /// <param name="remainTime">Seconds.</param>
    public void SetGameOverRemainTime(float remainTime) => throw new NotImplementedException();
    public void ShowSpeedUpUI(bool isShow) => throw new NotImplementedException();
    public void ShowUserSpeedUp(bool isShow) => throw new NotImplementedException();
    public void ApplyUserSpeedUp() => throw new NotImplementedException();
    public void ShowBtns(bool isActive) => throw new NotImplementedException();
    public void RefreshDamage() => throw new NotImplementedException();
    public void ShowSkillCastSlot(int characterId, string skillName) => throw new NotImplementedException();
    public void ShowGuardianSkillCastSlot(int guardianId) => throw new NotImplementedException();
    public void ShowChatLine(ServerChatMessage message) => throw new NotImplementedException();
}
