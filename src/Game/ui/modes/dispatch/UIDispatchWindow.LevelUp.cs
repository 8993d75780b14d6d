/*
 * Compares the next dispatch level's price and required account level with what the player has.
 * RefreshLevelUp is called from the window's Refresh with the current level. The purchase itself
 * is left to eventHandler.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the upgrade to the next dispatch level. Higher levels allow more heroes and give more rewards.</summary>
public sealed partial class UIDispatchWindow
{
    public SceneObject levelUpObj = null!;
    public SceneObject maxLevelObj = null!;
    public Label costText = null!;
    public Label levelUpDescText = null!;
    public Button levelUpBtn = null!;
    public SceneObject levelUpPivot = null!;
    public string levelUpEffectName = "";

    private VisualEffect? levelUpEffect;

    public void OnClick_LevelUp() => eventHandler.OnClick_UpgradeDispatch();

    public void PlayLevelUpEffect() => PlayEffect(ref levelUpEffect, levelUpEffectName, levelUpPivot);

    private void RefreshLevelUp(int level)
    {
        // No row for the next level means that the current one is the highest, so the maximum
        // notice replaces the upgrade panel.
        var next = dataStore.GetDispatchData(level + 1);
        levelUpObj.IsActive = next != null;
        maxLevelObj.IsActive = next == null;
        if (next == null) return;
        var canPay = dataStore.GetAccount().gold >= next.CostGold;
        var isHighEnough = dataStore.GetAccountLevel() >= next.AccountLevel;
        costText.Text = CodeHelper.GetPriceText(next.CostGold, dataStore.GetAccount().gold);
        // Both conditions must hold. If the next level needs account level 10 and the player has
        // 9, the button is off however much gold there is, and the text names level 10.
        levelUpBtn.SetEnable(canPay && isHighEnough);
        levelUpDescText.Text = isHighEnough ? GetText("DispatchExpandNowDesc") : string.Format(GetText("DispatchExpandDesc"), next.AccountLevel);
    }
}
