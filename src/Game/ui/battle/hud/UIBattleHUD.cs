using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The controls that are visible during the whole battle, even in front of the preparation screen.</summary>
public sealed partial class UIBattleHUD : UIBattleWindowBase
{
    /// <summary>The icon that is shown while a long round is sped up automatically.</summary>
    public SceneObject speedUpObj = null!;

    /// <summary>The remaining time. Visible during fights that have a time limit.</summary>
    public SceneObject leftTimeObj = null!;
    public Label leftTimeText = null!;
    public SceneObject otherBtns = null!;
    public UIOneLineChat oneLineChat = null!;
    public SceneObject scoreObj = null!;
    public Label scoreText = null!;
    public UISkillCastToastManager skillCastToastManager = null!;
    public UIGuardianSkillCast guardianSkillCastBottom = null!;
    public UIGuardianSkillCast guardianSkillCastTop = null!;

    protected override void OnCreate() => leftTimeObj.IsActive = false;

    public void EnableScoreText(bool enable) => scoreObj.IsActive = enable;

    public void SetScore(int score) => scoreText.Text = GetLabelled("Score", CodeHelper.GetCommaDigit(score));

    /// <param name="remainTime">The remaining time in seconds.</param>
    public void SetGameOverRemainTime(float remainTime) =>
        leftTimeText.Text = GetLabelled("RemainTime", $"{(int)MathF.Ceiling(Math.Max(0, remainTime))}");

    public void ShowBtns(bool isActive) => otherBtns.IsActive = isActive;

    public void ShowSkillCastSlot(int characterId, string skillName) => skillCastToastManager.ShowSkillCastSlot(characterId, skillName);

    public void ShowGuardianSkillCastSlot(int guardianId)
    {
        guardianSkillCastTop.ShowGuardianSkillCast(guardianId);
        guardianSkillCastBottom.ShowGuardianSkillCast(guardianId);
    }

    public void ShowChatLine(ServerChatMessage message, bool isGuild) => oneLineChat.SetText(message.name, message.msg, isGuild);

    public void OnClick_OptionBtn() => iuiBattleEventHandler.OnClick_OptionBtn();

    public void OnClick_ChatBtn() => iuiBattleEventHandler.OnClick_ChatBtn();
}
