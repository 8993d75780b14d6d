/*
 * Handles duels against other players: their status, formations, matchmaking, rankings and squad
 * editor. Setting a formation and starting a duel first run a local check or question, and send
 * the request only if it passes. Total war differs from the other types because it needs several
 * full squads instead of one.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnClick_OpenPvPWindowBtn() => Server.GetPvPStatus(PvPType.None);

    public void OnClick_PvPModeBtn(PvPType pvpType) => Server.GetPvPStatus(pvpType);

    public void OnClick_OpenPvPSetFormationWindow(PvPType pvpType) =>
        OpenSelectPreset(pvpType.ToSavedFormationBattleMode(isApplyPreset: false));

    public void OnClick_StartPvPSetFormation(PvPType pvpType)
    {
        // WithFullSquad checks only the last selected squad, so total war has its own check and
        // its own error message.
        if (pvpType != PvPType.TotalWar) WithFullSquad(Start);
        else if (AreTotalWarSquadsFull()) Start();
        else windowController.OpenMessageClientError(ClientErrorCode.ERROR_NOT_ENOUGH_PVP_TOTAL_WAR_SQUAD_MEMBER);

        void Start() => Server.StartSetPvPFormation(pvpType);
    }

    /// <summary>
    /// Checks consecutive preset ids from the start id. With a start of 11 and a count of 3, for
    /// example, these would be 11, 12 and 13. One incomplete squad is enough to fail.
    /// </summary>
    private static bool AreTotalWarSquadsFull() => Enumerable
        .Range(GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID, GameFixedConfig.PVP_TOTAL_WAR_SQUAD_COUNT)
        .All(State.IsFullBattleSquadMember);

    /// <param name="isUseAdditionalCount">Whether the player has used up the free duels of the day, so that this one costs gems.</param>
    public void OnClick_PvPBattleStartBtn(bool isUseAdditionalCount, PvPType pvpType)
    {
        if (isUseAdditionalCount) Ask(Format("PvPUseAdditionalCountDesc", dataStore.Prices.ExtraDuel), Start);
        else Start();

        void Start() => Server.PvPMatchmaking(pvpType);
    }

    public void OnClick_PvPRankingBtn(PvPType pvpType) => Server.GetPvPTopRanking(pvpType);

    public void OnClick_PvPRewardInfoBtn(PvPType pvpType) =>
        windowController.OpenWindowType<UIPvPRewardInfoWindow>(window => window.pvpType = pvpType);

    public void OnClick_PvPRecordBtn(PvPType pvpType) =>
        windowController.OpenWindowType<UIPvPRecordWindow>(window => window.pvpType = pvpType);

    public void OnClick_PvPRankingSlotSearchBtn(PvPType pvpType, ulong accountId) => Server.GetPvPOtherPlayerFormation(pvpType, accountId);

    public void OnClick_PvPTotalWarEditSquad()
    {
        OpenEditSquad(PresetBattleMode.PvPTotalWar);
        // Must follow OpenEditSquad, because the window can only be found and turned to the last
        // selected preset once it is open.
        windowController.GetWindowType<UIEditSquadWindow>()?.TurnTo(Device.LastSelectedSavedTotalWarPresetId);
    }

    private void OpenEditSquad(PresetBattleMode mode)
    {
        // Read before the editor opens, because the editor may become the top window itself. The
        // value is null if the player didn't come from a squad window.
        var from = windowController.Top as UISquadWindowBase;
        windowController.OpenWindowType<UIEditSquadWindow>(window => (window.presetBattleMode, window.openedFrom) = (mode, from));
    }
}
