using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>How the controller leads the board through a round.</summary>
public sealed partial class UIBattleWaitingWindow
{
    /// <summary>Starts the round from the waiting room.</summary>
    public Button startWaitingBattleBtn = null!;

    /// <summary>Starts it while the whole board is in sight.</summary>
    public Button startBattleBtn = null!;

    /// <summary>Shown while the view glides from the waiting room into the first fight.</summary>
    public SceneObject battleStart = null!;
    public Button shopBtn = null!;
    public Button normalShopBtn = null!;
    public Button rouletteBtn = null!;

    /// <summary>Slides the view between the bench and the whole board.</summary>
    public Button toggleWaitingBtn = null!;
    public Button setFormationBtn = null!;
    public Button totalWarAFormationBtn = null!;
    public Button totalWarBFormationBtn = null!;
    public SceneObject sellEffectParent = null!;
    public string sellEffectName = "";

    private VisualEffect? sellEffect;

    public void ShowBattleStartBtn(bool isFirst)
    {
        startBattleBtn.Object.IsActive = true;
        startWaitingBattleBtn.SetEnable(true);
        if (!isFirst) RefreshGates();
        waitingGroundCharacterParent.IsActive = true;
    }

    public void ShowBattleStartBtns(bool enabled)
    {
        startBattleBtn.Object.IsActive = enabled;
        startWaitingBattleBtn.SetEnable(enabled);
    }

    public void SetEnableSpecialBtn(bool enabled)
    {
        foreach (var button in new[] { shopBtn, setFormationBtn, totalWarAFormationBtn, totalWarBFormationBtn }) button.Object.IsActive = enabled;
    }

    public void SetSaleLock(bool isLock)
    {
        isSaleLock = isLock;
        saleLockBtnImg.Sprite = CodeHelper.GetSprite("UI_Common", isLock ? "common_icon_lock2_lock" : "common_icon_lock2_unlock");
        iuiBattleEventHandler.OnChange_CharacterSaleLock(isLock);
    }

    public void ReadyBattle()
    {
        battleGroundCharacterParent.IsActive = true;
        RefreshGuardians();
    }

    public void StartBattle()
    {
        if (windowTween.IsOpen) windowTween.Close();
        startBattleBtn.Object.IsActive = artifactInfo.IsActive = false;
        startWaitingBattleBtn.SetEnable(false);
        foreach (var button in new[] { autoPromotionBtn, refreshCharacterBtn, expandSquadBtn, normalShopBtn }) button.SetGrayScale(true);
        ShowPreparation(battleDataStore.CanPrepare());
        battleGroundCharacterParent.IsActive = waitingGroundCharacterParent.IsActive = false;
        RefreshGuardians();
    }

    /// <summary>Where no other preparation follows, gold counts for nothing any more.</summary>
    private void ShowPreparation(bool isPossible)
    {
        foreach (var button in new[] { toggleWaitingBtn, rouletteBtn }) button.SetGrayScale(!isPossible);
        if (isPossible) return;
        foreach (var trade in tradeObjs) trade.IsActive = false;
    }

    /// <summary>Whatever was read about them belongs to the part of the round that is over.</summary>
    private void RefreshGuardians()
    {
        foreach (var slot in petSkillSlots)
        {
            slot.Init();
            slot.Refresh();
        }
    }

    public void EnableBattleStartDirecting(bool enabled) => battleStart.IsActive = enabled;

    public void PlaySellEffect() => sellEffect?.Play();

    /// <param name="time">The point of the panel's way, from 0 to 1.</param>
    public void MouseDrag(float time) => windowTween.JumpTo(time);

    /// <summary>Goes on from where a drag has left the panel.</summary>
    public void PlayAnimCurrentCounter()
    {
        if (windowTween.IsOpen) windowTween.Open();
        else windowTween.Close();
    }

    public void SetTweenEndPosition() => windowTween.JumpTo(1);

    public void SetTweenStartPosition() => windowTween.JumpTo(0);
}
