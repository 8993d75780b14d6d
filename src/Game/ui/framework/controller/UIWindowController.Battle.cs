using System.Numerics;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed partial class UIWindowController
{
    /// <summary>The window has made cells that tutorials can point at.</summary>
    public void AddTutorialFocus(UIWindowBase window) =>
        GetWindowType<UITutorialWindow>()?.AddTutorialFocusList(window.Object.GetComponentsInChildren<UITutorialFocus>(includeHidden: true));

    /// <summary>The player has done what the tutorial may wait for.</summary>
    /// <param name="dragged">None for a tap.</param>
    public void OnClick_TutorialFocusTarget(TutorialUIEvent dragged = TutorialUIEvent.None) =>
        GetWindowType<UITutorialWindow>()?.PlayNextAfter(dragged);

    /// <summary>The tooltip of a unit; pets have none, and no tutorial is covered by one.</summary>
    public void ShowBattleStatusInfo(BattlePlayer? player, List<BattleSynergy> synergies, Vector3 position)
    {
        if (player is null or { IsPetCharacter: true } || IsOpenedWindow<UITutorialWindow>()) return;
        OpenWindowType<UIBattleStatusTooltip>(tooltip => tooltip.SetStatusInfo(player, synergies, position));
        AnalyticsManager.Instance.LogCheckOpenTooltip();
    }

    /// <summary>The unit or field that they tell about is gone, or about to go.</summary>
    public void CloseBoardTips()
    {
        CloseWindow<UIBattleStatusTooltip>(isCheckOnlyBaseWindow: false);
        CloseWindow<UIBattleFieldStatusTooltip>(isCheckOnlyBaseWindow: false);
    }

    /// <summary>Whoever has asked about a unit after the last blow does not find the answer under the banner, and in the next round.</summary>
    public void OpenBattleStateWindow(BattleUIState state, int round, bool isBoardChanging = false)
    {
        CloseBoardTips();
        OpenWindowType<UIBattleStateWindow>(window => (window.state, window.round, window.isBoardChanging) = (state, round, isBoardChanging));
    }
}
