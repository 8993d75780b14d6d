using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.UI;

/// <summary>All that a player can ask for in a window of a battle. A new wish is one line here or in the other files of this
/// interface and a method of the battle's controller: the relay between them is written by the compiler.</summary>
public partial interface IUIBattleEventHandler : IUICommonEventHandler
{
    void CloseBattleStateWindow(BattleUIState state);
    void CloseStackWindow(UIBattleWindowBase window);

    /// <param name="isRetreat">The battle is not over yet.</param>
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

/// <summary>Hears every wish. The battle's controller is the only one.</summary>
public interface IUIBattleEventHandlerObserver : IUIBattleEventHandler;
