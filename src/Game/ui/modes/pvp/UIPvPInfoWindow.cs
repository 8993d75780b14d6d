using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows the player's standing in one kind of duel, and the button for the next duel.</summary>
public sealed partial class UIPvPInfoWindow : UISquadWindowBase
{
    /// <summary>The kind of duel. Set this before the window opens.</summary>
    [SetByCode]
    public PvPType pvpType = PvPType.Normal;

    /// <summary>Whether the free duels are used up, so that the next one costs gems.</summary>
    [SetByCode]
    public bool isUseAdditionalCount;

    public UIContentsAlarm entranceCountAlarm = null!;
    public SceneObject normalObj = null!;
    public SceneObject totalWarObj = null!;
    public SceneObject setFormationPvpNormal = null!;
    public SceneObject setFormationPvpTotalWar = null!;
    public Button totalWarFormationBtn = null!;

    private bool IsTotalWar => pvpType == PvPType.TotalWar;

    protected override PresetBattleMode SquadMode => IsTotalWar ? PresetBattleMode.PvPTotalWar : PresetBattleMode.PvPInfo;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.PvP;

    /// <summary>
    /// The kind of duel whose saved formation is shown. If no total war formation has been saved, this is None, and the window shows the player's
    /// total war squads instead.
    /// </summary>
    protected override PvPType SquadPvPType => IsTotalWar && NeedsFormation(dataStore, pvpType) ? PvPType.None : pvpType;

    protected override int GivenPreset => ClientLocalDataStore.Instance.LastSelectedSavedTotalWarPresetId;

    public override void OpenWindow()
    {
        entranceCountAlarm.alarmType = IsTotalWar ? ContentsAlarmType.PvPEntranceTotalWar : ContentsAlarmType.PvPEntranceNormal;
        contentsHelpType = IsTotalWar ? ContentsHelpType.PvP_TotalWar : ContentsHelpType.PvP;
        normalObj.IsActive = setFormationPvpNormal.IsActive = !IsTotalWar;
        totalWarObj.IsActive = setFormationPvpTotalWar.IsActive = IsTotalWar;
        base.OpenWindow();
    }

    public override void ReloadData() => eventHandler.OnClick_PvPModeBtn(pvpType);

    public override void Refresh()
    {
        base.Refresh();
        RefreshGoods();
        // Return if the status hasn't arrived yet. The response that contains the status will refresh the window.
        if (dataStore.GetPvPStatus(pvpType) is not { } status) return;
        RefreshRecord(status);
        RefreshTier(status);
        RefreshEntrance(status);
        RefreshFormation(status);
    }

    private void RefreshGoods()
    {
        if (dataStore.GetItemDataItemType(ItemType.PvPCoin) is not { } coin) return;
        ShowGoodsDisplay([UIHelper.GetGoodsInfo(coin, dataStore)]);
    }

    public void OnClick_Shop() => eventHandler.OnClick_ShopBtn(ShopDisplayCategory.PvP);

    public void OnClick_RewardInfo() => eventHandler.OnClick_PvPRewardInfoBtn(pvpType);

    public void OnClick_Ranking() => eventHandler.OnClick_PvPRankingBtn(pvpType);

    public void OnClick_Record() => eventHandler.OnClick_PvPRecordBtn(pvpType);

    public void OnClick_Start() => eventHandler.OnClick_PvPBattleStartBtn(isUseAdditionalCount, pvpType);

    public override void OnClick_SetFormation() => eventHandler.OnClick_OpenPvPSetFormationWindow(pvpType);

    /// <summary>Opens the squad editor with the selected total war squad. If a saved formation is shown here, its heroes may differ.</summary>
    public void OnClick_TotalWarSquad()
    {
        eventHandler.OnClick_SquadPresetNum(SquadMode, Page.selectedPresetId);
        eventHandler.OnClick_PvPTotalWarEditSquad();
    }
}
