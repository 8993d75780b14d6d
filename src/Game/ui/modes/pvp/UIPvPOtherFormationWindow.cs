using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows the formation with which another player defends in duels.</summary>
public sealed class UIPvPOtherFormationWindow : UISquadWindowBase
{
    /// <summary>The kind of duel. Set this before the window opens.</summary>
    [SetByCode]
    public PvPType pvpType;

    public Button startSetFormationBtn = null!;

    /// <summary>The mode whose squads are shown. For a total war, the player can choose which of the two squads to see.</summary>
    protected override PresetBattleMode SquadMode =>
        pvpType == PvPType.TotalWar ? PresetBattleMode.PvPTotalWar : PresetBattleMode.PvPRankingOther;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.PvPRanking;

    protected override PvPType SquadPvPType => pvpType;

    protected override int GivenPreset => ClientLocalDataStore.Instance.LastSelectedSavedTotalWarPresetId;

    public override void Refresh()
    {
        base.Refresh();
        var refusal = UIPvPInfoWindow.RefusalOfFormation(dataStore.GetPvPStatus(pvpType));
        SetRefusal(startSetFormationBtn, refusal.Length > 0 || AreOwnSquadsFull ? refusal : nameof(ClientErrorCode.ERROR_NOT_ENOUGH_SQUAD_MEMBER));
    }

    /// <summary>Whether the player's own squads are full. If not, the player can't set up a formation.</summary>
    private bool AreOwnSquadsFull => pvpType == PvPType.TotalWar
        ? SquadPresets.WithoutSharing(PresetBattleMode.PvPTotalWar).TrueForAll(IsFull) : IsFull(ClientLocalDataStore.Instance.LastSelectedPresetId);

    public override void OnClick_SetFormation() => OnClick_StartSetFormation();

    public void OnClick_StartSetFormation() => eventHandler.OnClick_StartPvPSetFormation(pvpType);
}
