using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The methods that the battle's controller calls as the battle proceeds, for example when a fight starts.</summary>
public sealed partial class UIBattleWaitingWindow
{
    /// <summary>The start button that is visible while the panel is open.</summary>
    public Button startWaitingBattleBtn = null!;

    /// <summary>The start button that is visible while the panel is closed and the view shows the whole board.</summary>
    public Button startBattleBtn = null!;

    /// <summary>A picture for the start of a battle. Never shown, because nothing calls <see cref="EnableBattleStartDirecting"/>.</summary>
    public SceneObject battleStart = null!;
    public Button shopBtn = null!;
    public Button normalShopBtn = null!;
    public Button rouletteBtn = null!;

    /// <summary>The button that opens or closes the panel. The view then moves to the bench or to the whole board.</summary>
    public Button toggleWaitingBtn = null!;

    /// <summary>The glow of <see cref="toggleWaitingBtn"/>, which is visible while the player keeps the panel closed.</summary>
    public SceneObject toggleWaitingGlow = null!;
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
        RefreshPets();
    }

    public void StartBattle()
    {
        if (windowTween.IsOpen) windowTween.Close();
        startBattleBtn.Object.IsActive = artifactInfo.IsActive = false;
        startWaitingBattleBtn.SetEnable(false);
        foreach (var button in new[] { autoPromotionBtn, refreshCharacterBtn, expandSquadBtn, normalShopBtn }) button.SetGrayScale(true);
        ShowPreparation(battleDataStore.CanPrepare());
        battleGroundCharacterParent.IsActive = waitingGroundCharacterParent.IsActive = false;
        RefreshPets();
    }

    /// <summary>Shows whether the player can still prepare for fights. If not, greys out the buttons and hides the battle gold.</summary>
    private void ShowPreparation(bool isPossible)
    {
        foreach (var button in new[] { toggleWaitingBtn, rouletteBtn }) button.SetGrayScale(!isPossible);
        if (isPossible) return;
        foreach (var trade in tradeObjs) trade.IsActive = false;
    }

    /// <summary>Updates the skills of the player's pets, and closes their descriptions if they are still open.</summary>
    private void RefreshPets()
    {
        foreach (var slot in petSkillSlots)
        {
            slot.Init();
            slot.Refresh();
        }
    }

    public void EnableBattleStartDirecting(bool enabled) => battleStart.IsActive = enabled;

    public void PlaySellEffect() => sellEffect?.Play();

    /// <param name="time">The position of the panel, from 0 (closed) to 1 (open).</param>
    public void MouseDrag(float time) => windowTween.JumpTo(time);

    /// <summary>Slides the panel to its open or closed position after a drag.</summary>
    public void PlayAnimCurrentCounter()
    {
        if (windowTween.IsOpen) windowTween.Open();
        else windowTween.Close();
    }

    public void SetTweenEndPosition() => windowTween.JumpTo(1);

    public void SetTweenStartPosition() => windowTween.JumpTo(0);
}
