using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.UI;

/// <summary>The player's actions in the windows of a battle.</summary>
/// <remarks>To add an action, add a method to this interface and to the battle's controller. A source generator connects them.</remarks>
public partial interface IUIBattleEventHandler : IUICommonEventHandler
{
    void CloseBattleStateWindow(BattleUIState state);
    void CloseStackWindow(UIBattleWindowBase window);

    /// <param name="isRetreat">Whether the player must confirm if the battle is still running.</param>
    void OnClick_BattleReturn(bool isRetreat);
    void OnStartPvP_Battle();
    void OnEnd_ClearResultDirection();
    void OnClick_ReplayStageBattleBtn();
    void OnClick_NextInfiniteTowerFloor();
    void OnClick_NextDailyDungeonDifficulty();
    void OnClick_NextStageBattleBtn();
    void OnClick_BattleHelpWindow();
    void OnClick_OptionBtn();
    void OnClick_StatisticsBtn();
    void OnClick_ChatBtn();
    void OnClose_ContentsOpenWindow(ContentsOpenType contentsOpenType);
    void OnChanged_OptionShowBattleGrid(bool enabled);
    void OnChangeSpeedUp();
}

/// <summary>Receives the player's actions from the windows of a battle. The battle's controller is the only observer.</summary>
public interface IUIBattleEventHandlerObserver : IUIBattleEventHandler;
