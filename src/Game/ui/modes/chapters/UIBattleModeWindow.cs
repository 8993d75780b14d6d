/*
 * Creates the slots for the BattleMode values once, when the window is created, and updates just
 * their alarm images on refresh. A slot reports its own mode when clicked, and the window passes
 * that on to eventHandler.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the single-player battle modes, except events.</summary>
public sealed class UIBattleModeWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;

    private readonly List<UIBattleModeSlot> battleModeSlots = [];

    protected override void OnCreate()
    {
        foreach (var mode in Enum.GetValues<BattleMode>())
        {
            if (UIHelper.CreateSlot(nameof(UIBattleModeSlot), battleModeSlots, grid) is not { } slot) continue;
            slot.SetMode(mode);
            slot.onClick_Btn = it => eventHandler.OnClick_BattleModeBtn(it);
            if (mode == BattleMode.Stage)
                slot.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_ModeSelectStage);
        }
    }

    public override void Refresh()
    {
        base.Refresh();
        // An active contentsOpen object takes precedence: it keeps the alarm image hidden even if
        // the mode has an alarm.
        foreach (var slot in battleModeSlots)
            slot.alarmImage.Object.IsActive = !slot.contentsOpen.Object.IsActive && dataStore.CheckContentsAlarm(AlarmOf(slot.battleMode));
    }

    /// <summary>
    /// Modes without an alarm type of their own, such as Trial, fall through to None.
    /// </summary>
    private static ContentsAlarmType AlarmOf(BattleMode mode) => mode switch
    {
        BattleMode.Stage => ContentsAlarmType.Stage,
        BattleMode.DailyDungeon => ContentsAlarmType.DailyDungeon,
        BattleMode.BattleGround => ContentsAlarmType.BattleGround,
        _ => ContentsAlarmType.None,
    };
}
