using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// What the client keeps on this machine and not on the server: options, the memory of the last sign-in, the last choices in
/// the lobby, the chosen game server and an unfinished battle run. Some of it lives only while the program runs.
/// </summary>
public sealed partial class ClientLocalDataStore : Singleton<ClientLocalDataStore>
{
    private ClientLocalDataStore()
    {
        ResetGuildEmblem();
        if (isBattleSpeedUp.Value && BattleSpeedUpStep == 0) battleSpeedUpStep.ChangeInMemory(1);
    }

    /// <summary>Called for a new account and at logout. Reports of battles stay: each waits for the return of its own player.</summary>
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
