/*
 * Opens the window that prepares a saved formation and enters the scene in which it is set up.
 * SetUpFormation is where WithSavedSquad leads once the player agrees to set one up, and
 * OpenSelectPreset opens the window for a mode.
 */
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions that concern daily dungeons and saved formations. Formations are set up in a scene of their own.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_DailyDungeonSlot(DailyDungeonType dungeonType) => Server.GetDailyDungeonFormation(dungeonType);

    public void OnClick_StartDailyDungeon(DailyDungeonType dungeonType, int difficulty) =>
        Server.StartDailyDungeon(dungeonType, difficulty);

    public void OnClick_SetDailyDungeonFormationBtn(DailyDungeonType dailyDungeonType) =>
        OpenSelectPreset(dailyDungeonType.GetSavedFormationBattleMode());

    public void OnClick_SetInfiniteTowerFormationBtn() => OpenSelectPreset(SavedFormationBattleMode.InfiniteTower);

    private void SetUpFormation(SavedFormationBattleMode mode)
    {
        // Both raid modes need the boss as well as the mode, so they take the guild raid path,
        // which passes the boss id to the window.
        if (mode is SavedFormationBattleMode.GuildRaid1 or SavedFormationBattleMode.GuildRaid2) OnClick_SetGuildRaid1FormationBtn(mode.GetRaidBossId());
        else OpenSelectPreset(mode);
    }

    private void OpenSelectPreset(SavedFormationBattleMode mode) =>
        windowController.OpenWindowType<UISelectPresetFormationWindow>(window => window.battleMode = mode);

    /// <summary>
    /// Enters the first formation scene that serves this mode, without asking the server first. If
    /// no scene matches, nothing happens.
    /// </summary>
    public void OnClick_SelectPresetFormation(SavedFormationBattleMode battleMode) => WithFullSquad(() =>
    {
        if (Data.GetBattleScene().Find(row => row.ESceneType.IsFormation() && SavedFormationModes.Of(row).Contains((int)battleMode)) is { } board)
            EnterBattle(board);
    });
}
