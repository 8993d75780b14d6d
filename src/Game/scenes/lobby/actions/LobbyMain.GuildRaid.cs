/*
 * Handles guild raids: choosing a boss, setting up its formation, and starting a real or a
 * practice battle. A real battle is requested from the server, while practice enters the scene
 * directly. Both need a saved formation, and Device.IsGuildRaidPractice tells them apart.
 */
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnClick_GuildRaidBtn() => Server.GetGuildRaid();

    public void OnClick_SelectRaidBossSlot(int bossId)
    {
        // Remembers the boss even if the checks below fail and no request is sent.
        Device.SetLastGuildRaidBossId(bossId);
        if (Data.GetGuildRaid(bossId) != null && RaidScene(SceneType.GuildRaidBoss, bossId) is { } scene)
            Server.GetGuildRaidBoss(scene.EPresetBattleMode.GetSavedFormationBattleMode());
    }

    public void OnClick_SetGuildRaid1FormationBtn(int bossId) => windowController.OpenWindowType<UISelectPresetFormationWindow>(
        window => (window.guildBossId, window.battleMode) = (bossId, SavedFormationBattleMode.GuildRaid1));

    public void OnClick_StartRaidSetFormation(int bossId) => WithFullSquad(() => Server.StartSetRaidFormation(bossId));

    public void OnClick_StartGuildRaid(int bossId)
    {
        // Clears the flag that an earlier practice may have left set, since a real battle must not
        // count as practice.
        Device.IsGuildRaidPractice = false;
        if (RaidScene(SceneType.GuildRaidBoss, bossId) is { } scene) WithSavedSquad(scene, () => Server.StartGuildRaid(bossId));
    }

    /// <summary>Starts a practice battle, which the server doesn't know about.</summary>
    public void OnClick_GuildRaidPracticeBtn(int bossId)
    {
        if (RaidScene(SceneType.GuildRaidBoss, bossId) is not { } scene) return;
        WithSavedSquad(scene, () =>
        {
            // If the server hasn't received the last battle's report yet, send the report instead of starting another battle.
            if (TrySendReport()) return;
            // Set only after the formation check and the report, so a refused start leaves the
            // flag as it was. It must precede EnterBattle, which starts loading the scene.
            Device.IsGuildRaidPractice = true;
            EnterBattle(scene);
        });
    }

    public void OnClick_GuildRaidRankingBtn(int bossId) => Server.GetGuildRaidRanking();

    public void OnClick_GuildRaidRankingRewardBtn() => windowController.OpenWindowType<UIGuildRaidRankingRewardInfoWindow>();

    public void OnClick_GuildRaidInfoBtn() => windowController.OpenWindowType<UIGuildRaidRewardInfoWindow>();
}
