using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class ClientLocalDataStore
{
    private const string LastBattleSceneIdKey = "LastBattleSceneId";
    private const string LastBattleDifficultyKey = "LastBattleDifficulty";
    private const string BattleDataKey = "BattleData";
    private const string BattleFeatsKey = "BattleFeats";
    private const string BattleChoicesKey = "BattleChoices";
    private const string BattleEntryKey = "BattleEntry";
    private const string BattleReportKey = "BattleReport";

    private readonly Setting<bool> isBattleSpeedUp = Setting.Switch(PlayerPrefabsName.IsBattleSpeedUp, true);
    private readonly Setting<int> battleSpeedUpStep = Setting.Integer(PlayerPrefabsName.BattleSpeedUpStep, 0);
    private readonly Setting<DateTime> speedUpStartTime = Setting.Day(PlayerPrefabsName.SpeedUpStartTime, time => time.ToUniversalTime());
    private readonly Setting<string> unreportedStories = Setting.Text(PlayerPrefabsName.UnreportedStories);

    /// <summary>Stories that the player has finished, although the server hasn't confirmed this yet. These stories aren't shown again.</summary>
    public List<int> UnreportedStories
    {
        get => CodeHelper.SplitStringToListInt(unreportedStories.Value, '@');
        set => unreportedStories.Value = string.Join('@', value);
    }

    public bool IsBattleSpeedUp { get => isBattleSpeedUp.Value; set => isBattleSpeedUp.Value = value; }

    public int BattleSpeedUpStep { get => battleSpeedUpStep.Value; set => battleSpeedUpStep.Value = value; }

    /// <summary>Unused. A date without a time.</summary>
    public DateTime SpeedUpStartTime { get => speedUpStartTime.Value; set => speedUpStartTime.Value = value; }

    /// <summary>Whether the battle that is being started continues a saved run.</summary>
    public bool IsStartedSaveBattle { get; set; }

    /// <summary>Whether to ask the player before the battle report is sent again.</summary>
    public bool IsReportPostponed { get; set; }

    public bool IsFinishedFirstBattleTutorial { get; set; }

    public BattleFailHelpType BattleFailHelpType { get; set; }

    /// <summary>The preset of the squad that has lost and should be improved.</summary>
    public int BattleFailHelpPresetId { get; set; } = 1;

    // The data of InterruptedRun. These setters don't flush the store, because a battle saves its run often.

    /// <summary>The scene of an unfinished battle that can't be continued after a restart of the program; 0 if there is none.</summary>
    public int UnsavedBattleSceneId
    {
        get => Setting.Store.GetInt(nameof(PlayerPrefabsName.UnsavedBattleSceneId));
        set => Setting.Store.Set(nameof(PlayerPrefabsName.UnsavedBattleSceneId), value);
    }

    public void SaveLastBattleSceneId(int sceneId)
    {
        Setting.Store.Set(LastBattleDifficultyKey, SelectedWorldDifficulty);
        Setting.Store.Set(LastBattleSceneIdKey, sceneId);
    }

    public void SaveBattleData(string run) => Setting.Store.Set(BattleDataKey, run);

    public string GetBattleDataStr() => Setting.Store.GetText(BattleDataKey);

    public void SaveBattleFeats(string feats) => Setting.Store.Set(BattleFeatsKey, feats);

    public string GetBattleFeats() => Setting.Store.GetText(BattleFeatsKey);

    public void SaveBattleChoices(string choices) => Setting.Store.Set(BattleChoicesKey, choices);

    public string GetBattleChoices() => Setting.Store.GetText(BattleChoicesKey);

    public void SaveBattleEntry(string entry) => Setting.Store.Set(OfAccount(BattleEntryKey), entry);

    public string GetBattleEntry() => Setting.Store.GetText(OfAccount(BattleEntryKey));

    public void SaveBattleReport(string report) => Setting.Store.Set(OfAccount(BattleReportKey), report);

    public string GetBattleReport() => Setting.Store.GetText(OfAccount(BattleReportKey));

    /// <summary>The battle report of an earlier version, which stored a single report for all accounts.</summary>
    public string FormerBattleReport
    {
        get => Setting.Store.GetText(BattleReportKey);
        set => Setting.Store.Set(BattleReportKey, value);
    }

    private static string OfAccount(string key) => key + ServerDataStore.Instance.account.id;

    public int GetLastBattleSceneId() => Setting.Store.GetInt(LastBattleSceneIdKey);

    public int GetLastBattleDifficulty() => Setting.Store.GetInt(LastBattleDifficultyKey);

    public void WriteAtOnce() => Setting.Store.Flush();

    public void WriteThisFrame() => Setting.Store.WriteThisFrame();
}

/// <summary>The window or tab that the lobby opens if the player wants to improve the squad after a defeat.</summary>
public enum BattleFailHelpType
{
    None = 0,
    Character = 1,
    Artifact = 2,
    Pet = 3,
    Mastery = 4,
    Summon = 5,
}
