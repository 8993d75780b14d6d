/*
 * Stores rolled or locked hero stats and keeps automatic rolling going. The loop runs through the
 * server: OnDiceCharacterStatus stores a result and schedules AutoDiceDelay, which either switches
 * auto mode off or sends the next request, whose response starts the cycle again. The window's
 * isAutoDice flag is what keeps the loop alive.
 */
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    /// <summary>The time between two automatic rolls, in seconds.</summary>
    private const float AutoDicePause = 0.5f;

    public void OnDiceCharacterStatus(DiceCharacterStatusResponse response)
    {
        State.ChangeCharacterDiceStatus(response.characterDiceStatus);
        windowController.RefreshWindow<UICharacterDiceStatusWindow>();
        windowController.GetWindowType<UICharacterDiceStatusWindow>()?.PlayDiceEffect();
        // This is scheduled after manual rolls too; AutoDiceDelay then returns at once because
        // isAutoDice is false.
        CallLater(nameof(AutoDiceDelay), AutoDicePause);
    }

    /// <summary>
    /// A failed request brings no new result to continue from, so auto mode is switched off and the
    /// window no longer shows it as running.
    /// </summary>
    public void OnFailDiceCharacterStatus(DiceCharacterStatusResponse response) =>
        windowController.GetWindowType<UICharacterDiceStatusWindow>()?.SetAutoDice(false);

    public void OnToggleLockCharacterDiceStatus(ToggleLockCharacterDiceStatusResponse response)
    {
        State.ChangeCharacterDiceStatus(response.changedDiceStatus);
        windowController.RefreshWindow<UICharacterDiceStatusWindow>();
    }

    /// <summary>Starts the next automatic roll, unless the last roll has given the hero a stat that the player has asked for.</summary>
    private void AutoDiceDelay()
    {
        if (windowController.GetWindowType<UICharacterDiceStatusWindow>() is not { isAutoDice: true } window) return;
        if (State.changedCharacterDiceStatus.Exists(IsWanted)) window.SetAutoDice(false);
        else Server.DiceCharacterStatus(window.selectedCharacterId);
    }

    /// <summary>
    /// A locked line never counts, since it was not won by this roll. With selectedGrade 3, a line
    /// of grade 4 passes and one of grade 2 does not. An empty gradeEnableInfos accepts all stat
    /// types; otherwise a type that is missing or set to false is rejected.
    /// </summary>
    private bool IsWanted(ServerCharacterDiceStatus line) =>
        !line.isLock
        && windowController.GetWindowType<UICharacterDiceStatusAutoWindow>() is { } wish
        && Data.GetCharacterDiceStatusData(line.statusId) is { } row && row.EGrade >= wish.selectedGrade
        && (wish.gradeEnableInfos.Count == 0 || wish.gradeEnableInfos.GetValueOrDefault(row.EStatusType));
}
