using System.Numerics;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed partial class UIWindowController
{
    /// <summary>Lets tutorials point at the window's controls. Call this after the window has created cells.</summary>
    public void AddTutorialFocus(UIWindowBase window) =>
        GetWindowType<UITutorialWindow>()?.AddTutorialFocusList(window.Object.GetComponentsInChildren<UITutorialFocus>(includeHidden: true));

    /// <summary>Continues the tutorial if its current step waits for the action that the player has just taken.</summary>
    /// <param name="dragged">The kind of drag, or None for a tap.</param>
    public void OnClick_TutorialFocusTarget(TutorialUIEvent dragged = TutorialUIEvent.None) =>
        GetWindowType<UITutorialWindow>()?.PlayNextAfter(dragged);

    /// <summary>Opens the tooltip of a unit. Pets have no tooltip, and no tooltip opens while the tutorial window is open.</summary>
    public void ShowBattleStatusInfo(BattlePlayer? player, List<BattleSynergy> synergies, Vector3 position)
    {
        if (player is null or { IsPetCharacter: true } || IsOpenedWindow<UITutorialWindow>()) return;
        OpenWindowType<UIBattleStatusTooltip>(tooltip => tooltip.SetStatusInfo(player, synergies, position));
        AnalyticsManager.Instance.LogCheckOpenTooltip();
    }

    /// <summary>Closes the tooltips of units and status effect fields. Call this when a fight ends or a banner opens.</summary>
    public void CloseBoardTips()
    {
        CloseWindow<UIBattleStatusTooltip>(isCheckOnlyBaseWindow: false);
        CloseWindow<UIBattleFieldStatusTooltip>(isCheckOnlyBaseWindow: false);
    }

    /// <summary>Opens the banner between two phases of the battle.</summary>
    public void OpenBattleStateWindow(BattleUIState state, int round, bool isBoardChanging = false)
    {
        // Close the tooltips, because they would stay open behind the banner and in the next round.
        CloseBoardTips();
        OpenWindowType<UIBattleStateWindow>(window => (window.state, window.round, window.isBoardChanging) = (state, round, isBoardChanging));
    }
}
