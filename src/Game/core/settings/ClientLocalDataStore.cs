using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// Data that the client keeps on this machine, such as options, selections and an unfinished run. Some values are only kept until the program
/// ends.
/// </summary>
public sealed partial class ClientLocalDataStore : Singleton<ClientLocalDataStore>
{
    private ClientLocalDataStore()
    {
        ResetGuildEmblem();
        if (isBattleSpeedUp.Value && BattleSpeedUpStep == 0) battleSpeedUpStep.ChangeInMemory(1);
    }

    /// <summary>
    /// Resets the player's data and some options at logout and for a new account. Keeps battle reports, which only their own accounts can send.
    /// </summary>
    public void Reset()
    {
        EffectVolume = 1;
        SkillEffectVisible = true;
        ResetChoices();
    }

    private void ResetChoices()
    {
        LastSelectedPresetId = 1;
        modePresetIds.Value = "";
        SelectedWorldDifficulty = 1;
        ResetGuildEmblem();
        SetLastGuildRaidBossId(0);
        InterruptedRun.SignOut();
        UnreportedStories = [];
        stageBattleMode.ChangeInMemory(StageBattleMode.NormalMode);
        eventDungeonSubId.ChangeInMemory(0);
        isBattleSpeedUp.ChangeInMemory(false);
    }
}
