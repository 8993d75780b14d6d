using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// Data that the client keeps on this machine instead of the server: options, the last sign-in, the last choices in the lobby, the chosen game server
/// and an unfinished battle run. Some of it is only kept while the program runs.
/// </summary>
public sealed partial class ClientLocalDataStore : Singleton<ClientLocalDataStore>
{
    private ClientLocalDataStore()
    {
        ResetGuildEmblem();
        if (isBattleSpeedUp.Value && BattleSpeedUpStep == 0) battleSpeedUpStep.ChangeInMemory(1);
    }

    /// <summary>
    /// Resets the data of the previous player. Called for a new account and at logout. Battle reports are kept until the player they belong to
    /// returns.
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
        lastOfKind.Clear();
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
