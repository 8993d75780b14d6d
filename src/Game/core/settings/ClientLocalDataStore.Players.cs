using System.Globalization;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Several players may take turns on this machine. Options hold for all of them; what one has chosen, seen or left open is his own.</summary>
public sealed partial class ClientLocalDataStore
{
    /// <summary>Whose choices lie here.</summary>
    private readonly Setting<string> lastAccountId = Setting.Text(PlayerPrefabsName.LastAccountId);

    /// <summary>
    /// Before the account is in the store. The last player may have left without a sign-out, or with choices that only a restart brings back.
    /// </summary>
    public void Welcome(ulong accountId)
    {
        var id = accountId.ToString(CultureInfo.InvariantCulture);
        if (lastAccountId.Value == id) return;
        // Earlier versions did not say whose they are: mostly the same player's.
        if (lastAccountId.Value.Length > 0)
        {
            ForgetChoices();
            lastNoticeTime.HandOver(lastAccountId.Value, id);
            lastEventShopDay.HandOver(lastAccountId.Value, id);
        }

        lastAccountId.Value = id;
    }

    private void ForgetChoices()
    {
        ResetChoices();
        StageBattleMode = StageBattleMode.NormalMode;
        SelectedAlchemistDifficultyType = AlchemistDifficultyType.Normal;
        LastSelectedSavedTotalWarPresetId = 1;
        BattleFailHelpType = BattleFailHelpType.None;
        IsFinishedFirstBattleTutorial = false;
        ClearSavedWindowTypeStack();
        OutBreakInfos.Clear();
    }
}
