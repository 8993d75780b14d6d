/*
 * Writes the status of one kind of duel into the window's texts, pictures and buttons. The
 * window's Refresh passes the status to the four private Refresh methods once it has arrived.
 * RefusalOfDuel and RefusalOfFormation find the reason why an action isn't possible, and
 * SetRefusal hands that reason to the buttons. RefreshEntrance also sets isUseAdditionalCount,
 * which OnClick_Start later passes on with the request for a duel. The static methods apply the
 * same rules for other windows.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the player's score and tier, and the duels and formation changes that are left today.</summary>
public sealed partial class UIPvPInfoWindow
{
    public Label scoreText = null!;
    public Label winLoseText = null!;
    public Label winRateText = null!;
    public Image tierImage = null!;
    public Label tierNameText = null!;
    public Image nextTierProgress = null!;
    public Image nextTierImage = null!;
    public Label nextTierText = null!;

    public Label entranceCountText = null!;
    public Button startBtn = null!;

    /// <summary>The price of an additional duel.</summary>
    public SceneObject additionalCountObj = null!;
    public Label additionalCostText = null!;

    public Label setFormationCountText = null!;
    public Label setFormationCountText2 = null!;
    public Button setFormationBtn = null!;
    public Button setFormationBtn2 = null!;

    /// <summary>The message that is shown while the player still has to set up a formation for this kind of duel.</summary>
    public SceneObject setFormationStateObj = null!;
    public Label setFormationStateText = null!;

    public Label normalSeasonText = null!;
    public Label totalWarSeasonText = null!;

    private void RefreshRecord(ServerPvPStatus status)
    {
        var fights = status.winCount + status.loseCount;
        scoreText.Text = CodeHelper.GetCommaDigit(status.score);
        winLoseText.Text = string.Format(GetText("WinLoseCount"), status.winCount, status.loseCount);
        // Before the first duel the rate is 0, because the division would give NaN. For example, 2
        // wins and 1 defeat give 200 / 3, shown as 66.67%.
        winRateText.Text = $"{(fights == 0 ? 0 : status.winCount * 100f / fights):0.##}%";
        totalWarSeasonText.Text = string.Format(GetText("TagPvPSeasonDesc"), dataStore.GetGameConfigInt("TagPvPSeason"));
        normalSeasonText.Text = string.Format(GetText("NormalPvPSeasonDesc"), dataStore.GetGameConfigInt("NormalPvPSeason"));
    }

    private void RefreshTier(ServerPvPStatus status)
    {
        // If no tier is found for the score, the picture, the name and the progress stay as they
        // are.
        if (dataStore.GetPvPWeekendRewardScore(status.score, pvpType) is not { } tier) return;
        tierImage.Sprite = CodeHelper.GetSprite("UI_Common", tier.TierIconName);
        tierNameText.Text = GetText(tier.TierNameKey);
        UIHelper.SetPvPNextTierInfo(pvpType, dataStore, tier, nextTierProgress, nextTierImage, nextTierText, status.score);
    }

    /// <summary>Whether the player still has to set up a formation for this kind of duel. Duels aren't possible without a formation.</summary>
    public static bool NeedsFormation(IUICommonDataStore dataStore, PvPType pvpType) =>
        dataStore.GetPvPStates().Find(one => one.type == pvpType) is { state: PvPState.SetFormation };

    private void RefreshEntrance(ServerPvPStatus status)
    {
        isUseAdditionalCount = additionalCountObj.IsActive = status.entranceCount <= 0;
        additionalCostText.Text = CodeHelper.GetPriceText(dataStore.Prices.ExtraDuel, dataStore.GetAccount().GetTotalGem());
        // Free duels are counted first. With 3 of 5 free duels left the text is 3/5, and at 0 it
        // changes to the additional duels, such as 2/4.
        entranceCountText.Text = isUseAdditionalCount
            ? $"{status.additionalEntranceCount}/{status.additionalEntranceCountMax}"
            : $"{status.entranceCount}/{dataStore.GetGameConfigInt("MaxPvPEntranceCount")}";
        var isSettingFormation = NeedsFormation(dataStore, pvpType);
        setFormationStateObj.IsActive = isSettingFormation;
        var refusal = RefusalOfDuel(status);
        SetRefusal(startBtn, refusal);
        startBtn.SetGold(!isSettingFormation);
        var areSquadsFull = SquadPresets.WithoutSharing(SquadMode).TrueForAll(IsFull);
        setFormationStateText.Text = GetText(areSquadsFull ? "SettingDefenceDesc" : "ERROR_NOT_ENOUGH_PVP_TOTAL_WAR_SQUAD_MEMBER");
        // Together with the start button above, these lines mark the next step. Without a pending
        // formation it is the duel. Otherwise it is setting the formation, or first filling the
        // total war squads if they aren't full. Only setFormationBtn ignores whether the squads
        // are full.
        setFormationBtn.SetGold(isSettingFormation);
        setFormationBtn2.SetGold(isSettingFormation && areSquadsFull);
        totalWarFormationBtn.SetGold(isSettingFormation && !areSquadsFull);
        // This can only switch the notification dot off, when a duel is refused. A dot that is
        // already off stays off, and a missing image is skipped.
        entranceCountAlarm.alarmImage?.Enabled &= refusal.Length == 0;
    }

    /// <summary>
    /// Returns the first reason that applies, so the order matters: a closed contest, a missing
    /// formation, then the counts. Gems are checked only when the free duels are used up and an
    /// additional one is left. With 0 free duels, 1 additional duel and too few gems, the result is
    /// NOT_ENOUGH_GEM.
    /// </summary>
    private string RefusalOfDuel(ServerPvPStatus status)
    {
        if (RefusalOfContest is { Length: > 0 } closed) return closed;
        if (NeedsFormation(dataStore, pvpType)) return nameof(ServerErrorCode.NOW_BATTLE_SET_FORMATION_STATE);
        if (status.entranceCount > 0) return "";
        if (status.additionalEntranceCount <= 0) return nameof(ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT);
        return dataStore.GetAccount().GetTotalGem() < dataStore.Prices.ExtraDuel ? nameof(ServerErrorCode.NOT_ENOUGH_GEM) : "";
    }

    /// <summary>
    /// A status that is null doesn't match the pattern, so it is treated like one with no changes
    /// left. A closed contest takes precedence over both.
    /// </summary>
    public static string RefusalOfFormation(ServerPvPStatus? status) =>
        RefusalOfContest is { Length: > 0 } closed ? closed : status is { setFormationCount: > 0 } ? "" : "NoFormationChangeLeft";

    private void RefreshFormation(ServerPvPStatus status)
    {
        setFormationCountText.Text = setFormationCountText2.Text =
            $"{status.setFormationCount}/{dataStore.GetGameConfigInt("MaxPvPSetFormationCount")}";
        var refusal = RefusalOfFormation(status);
        SetRefusal(setFormationBtn, refusal);
        SetRefusal(setFormationBtn2, refusal);
    }
}
