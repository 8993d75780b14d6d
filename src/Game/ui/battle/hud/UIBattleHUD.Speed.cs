/*
 * Keeps the chosen speed step in ClientLocalDataStore instead of a field. A click advances the
 * stored step, then ApplyUserSpeedUp reads it back, redraws the label and glow, and notifies the
 * event handler. ApplyUserSpeedUp can also run without a click, to show the stored step.
 */
using Engine;
using Engine.UI;
using Karvex.Global;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose one of three battle speeds. The choice also applies to later battles.</summary>
public sealed partial class UIBattleHUD
{
    private static readonly Color Faster = Color.Parse("#4AFF00"), Fastest = Color.Parse("#C83E42");

    public Button speedUpBtn = null!;
    public Label speedText = null!;

    /// <summary>The glow of the speed button.</summary>
    public Image effectImg = null!;

    public void ShowSpeedUpUI(bool isShow) => speedUpObj.IsActive = isShow;

    public void ShowUserSpeedUp(bool isShow) => speedUpBtn.Object.IsActive = isShow;

    public void OnClick_SpeedUpBtn()
    {
        var step = ClientLocalDataStore.Instance.BattleSpeedUpStep;
        // A step at or above the maximum wraps to 1, so with three speeds the clicks give 2, 3, 1.
        ClientLocalDataStore.Instance.BattleSpeedUpStep = step < GameFixedConfig.MAX_SPEED_STEP ? step + 1 : 1;
        ApplyUserSpeedUp();
    }

    public void ApplyUserSpeedUp()
    {
        var step = ClientLocalDataStore.Instance.BattleSpeedUpStep;
        speedText.Text = $"x{step}";
        if (step is >= 1 and <= GameFixedConfig.MAX_SPEED_STEP)
        {
            effectImg.Object.IsActive = step > 1;
            effectImg.Color = step switch { 2 => Faster, 3 => Fastest, _ => Color.White };
        }

        iuiBattleEventHandler.OnChangeSpeedUp();
    }
}
