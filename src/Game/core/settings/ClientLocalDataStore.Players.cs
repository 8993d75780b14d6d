using System.Globalization;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Resets the selections when a different player signs in on this machine. Keeps the options, because all players share them.</summary>
public sealed partial class ClientLocalDataStore
{
    /// <summary>The account that the stored selections belong to.</summary>
    private readonly Setting<string> lastAccountId = Setting.Text(PlayerPrefabsName.LastAccountId);

    /// <summary>Resets the selections if a different account signs in than last time. Call this before the account is in the store.</summary>
    /// <remarks>The reset at logout isn't enough, because the previous player may have closed the program instead.</remarks>
    public void ResetForOtherAccount(ulong accountId)
    {
        var id = accountId.ToString(CultureInfo.InvariantCulture);
        if (lastAccountId.Value == id) return;
        // If no account is stored, the selections come from an earlier version. Keep them, because they usually belong to the same player.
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
