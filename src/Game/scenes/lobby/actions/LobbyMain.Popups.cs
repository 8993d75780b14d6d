/*
 * Opens shared windows and hands each the values it should show. Most values are set in the
 * callback passed to OpenWindowType, but tooltips are positioned afterwards, through the window
 * that the call returns.
 */
using System.Numerics;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Opens the options, and windows that many screens use, such as help and tooltips.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_OptionBtn() => windowController.OpenWindowType<UILobbyOptionWindow>(window => window.commonObject = commonObject);

    public void OnClick_ContentsHelpBtn(ContentsHelpType contentsHelpType) =>
        windowController.OpenWindowType<UIHelpWindow>(window => window.contentsHelpType = contentsHelpType);

    public void OnShow_RewardInfoWindow(ChangeHavingReasonType reasonType, int reasonId)
    {
        // Comes before the window opens, with the same reason and id, so that State has handled
        // the presents by then.
        State.RecallPresents(reasonType, reasonId);
        windowController.OpenWindowType<UIRewardInfoWindow>(window => (window.reasonType, window.reasonId) = (reasonType, reasonId));
    }

    /// <summary>
    /// The position is applied to the returned window. If no window is returned, the step is
    /// skipped.
    /// </summary>
    public void OnClick_SkillIcon(int skillId, Vector3 position) =>
        windowController.OpenWindowType<UISkillTooltipWindow>(window => window.skillId = skillId)?.SetTooltipPosition(position);

    public void OnClick_SynergyIcon(SynergyType synergyType, Vector3 position, List<BattleSynergy> battleSynergies) =>
        windowController.OpenWindowType<UIBattleSynergyInfoWindow>(window =>
            (window.battleSynergies, window.synergyType, window.anchorType) = (battleSynergies, synergyType, TooltipAnchorType.TopRight))
            ?.SetTooltipPosition(position);

    public void OnOption_CopyCs() => Toast("CopyDesc");
}
