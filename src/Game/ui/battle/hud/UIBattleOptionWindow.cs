using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The settings, and the button for leaving the battle. Pauses the fight, except in duels and guild raids.</summary>
public sealed class UIBattleOptionWindow : UIBattleWindowBase
{
    public SceneObject optionParent = null!;
    public Label leaveText = null!;

    private UIGameOptionCommon? gameOptionCommon;
    private float timeScaleBefore = 1;

    private bool IsPausing => !battleDataStore.GetCurrentSceneType().IsFixedTimeScale();

    protected override void OnCreate()
    {
        gameOptionCommon = UIHelper.CreateSlot<UIGameOptionCommon>(nameof(UIGameOptionCommon), null, optionParent);
        if (gameOptionCommon == null) return;
        gameOptionCommon.onChangedVolume = (type, value) => iuiBattleEventHandler.OnChanged_OptionSoundVolume(type, value);
        gameOptionCommon.onChangedSkillEffectToggle = isOn => iuiBattleEventHandler.OnChanged_OptionSkillEffect(isOn);
        gameOptionCommon.onChangedShowBattleGrid = isOn => iuiBattleEventHandler.OnChanged_OptionShowBattleGrid(isOn);
    }

    public override void OpenWindow()
    {
        // Don't pause the fight again if the window was already open, for example behind another window.
        var wasOpened = IsOpened;
        base.OpenWindow();
        if (wasOpened || !IsPausing) return;
        timeScaleBefore = World.Clock.TimeScale;
        World.Clock.TimeScale = 0;
    }

    public override void CloseWindow()
    {
        // Restore the game speed only if the window was open, because this method is also called for closed windows.
        var wasOpened = IsOpened;
        base.CloseWindow();
        if (wasOpened && IsPausing) World.Clock.TimeScale = timeScaleBefore;
    }

    public override void Refresh()
    {
        base.Refresh();
        gameOptionCommon?.Refresh();
        leaveText.Text = GetText(battleDataStore.GetCurrentSceneType().IsFormation() ? "LeaveFormation" : "Retreat");
    }

    public void OnClick_GoLobby() => iuiBattleEventHandler.OnClick_BattleReturn(true);
}
