using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

public enum InterruptedRunState
{
    None,

    /// <summary>The battle isn't decided yet. If it can't be resumed after a restart, the player is only told that it was interrupted.</summary>
    UnderWay,

    /// <summary>
    /// The battle has a report, but the server hasn't responded, or the player hasn't seen the result. Duels and guild raids already save a
    /// report when the fight begins, in case the program ends.
    /// </summary>
    Fought,

    /// <summary>Like <see cref="Fought"/>, but the lobby doesn't send the report when it opens. Instead, it asks the player.</summary>
    ReportPostponed,
}

/// <summary>The saved data of a battle, from its start until the player has seen its result. Only this class accesses it.</summary>
public static class InterruptedRun
{
    public static InterruptedRunState State =>
        FindReport() != null ? Device.IsReportPostponed ? InterruptedRunState.ReportPostponed : InterruptedRunState.Fought
        : SceneId != 0 || LostSceneId != 0 ? InterruptedRunState.UnderWay
        : InterruptedRunState.None;

    /// <summary>The id of the scene in which the run can continue, or 0.</summary>
    public static int SceneId => Device.GetLastBattleSceneId();

    /// <summary>The choices that the run was started with. The current choices in the lobby may be different.</summary>
    public static BattleChoices Choices => GeneralJson.ReadIfSound<BattleChoices>(Device.GetBattleChoices()) ?? GuessChoices();

    /// <summary>Whether a battle has been requested and its first fight hasn't begun yet.</summary>
    public static bool HasEntry => Device.GetBattleEntry().Length > 0;

    /// <summary>The entry id of a battle that was requested but never began, or null. The player doesn't lose the entry cost.</summary>
    public static string? LostEntry => HasEntry && State == InterruptedRunState.None ? Device.GetBattleEntry() : null;

    /// <summary>The scene id of a battle that has begun and can't be resumed if the program ends, or 0.</summary>
    public static int LostSceneId => Device.UnsavedBattleSceneId;

    /// <summary>Whether the player has chosen to continue the run. The run is then restored when its battle scene starts.</summary>
    public static bool IsWanted { get => Device.IsStartedSaveBattle; set => Device.IsStartedSaveBattle = value; }

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>Returns the entry id of the battle that is being started. The server charges only once for the same entry id.</summary>
    public static string GetOrCreateEntry()
    {
        if (!HasEntry)
        {
            Device.SaveBattleEntry(Guid.NewGuid().ToString("N"));
            // The id must be on disk before the request is sent.
            Device.WriteAtOnce();
        }

        return Device.GetBattleEntry();
    }

    /// <summary>Deletes the entry id, for example when a fight begins or the run is given up.</summary>
    public static void UseEntry() => Device.SaveBattleEntry("");

    /// <summary>Called when the server has started a battle. From now on, the battle can be continued if its mode allows this.</summary>
    public static void Begin(ClientBattleScene scene)
    {
        if (IsWanted && SceneId == scene.Id) return;
        IsWanted = false;
        Write(sceneId: scene.ESceneType.IsSaveBattleType() || scene.ESceneType.IsPaidAtStart() ? scene.Id : 0);
        SaveReport("");
        SetReportPostponed(false);
    }

    /// <summary>Saves the run at the end of this frame, so that the player can't undo an unlucky draw by ending the program.</summary>
    public static void Keep(int sceneId, StoredBattleData run, BattleFeats feats)
    {
        Write(sceneId, GeneralJson.Write(run), GeneralJson.Write(feats));
        Device.WriteThisFrame();
    }

    /// <summary>Saves the scene id of a battle that can't be resumed. After a restart, the player is told that this battle was interrupted.</summary>
    public static void KeepLost(int sceneId)
    {
        if (LostSceneId == sceneId) return;
        Write(lostSceneId: sceneId);
        Device.WriteAtOnce();
    }

    /// <summary>Replaces the saved run with its report, because the run can't continue any more.</summary>
    /// <param name="report">The report, or null to delete the run without a report.</param>
    public static void Decide(BattleReport? report)
    {
        if (report == null)
        {
            Forget();
            return;
        }

        Write();
        SaveReport(GeneralJson.Write(report));
        SetReportPostponed(false);
    }

    /// <summary>
    /// Replaces the report that is sent if the program ends during the fight. Doesn't wait until the report is on the disk.
    /// </summary>
    public static void Keep(BattleReport report) => SaveReport(GeneralJson.Write(report));

    public static void PostponeReport() => SetReportPostponed(true);

    public static void ResumeReport() => SetReportPostponed(false);

    public static void GiveUp()
    {
        UseEntry();
        Forget();
    }

    /// <summary>Deletes the saved run and its report, for example when the player has seen the result.</summary>
    public static void Forget()
    {
        Write();
        SaveReport("");
        SetReportPostponed(false);
    }

    /// <summary>
    /// Deletes the run, so that the next player to sign in can't continue it. Keeps the report, because no other player can send it.
    /// </summary>
    public static void SignOut()
    {
        if (SceneId != 0) UseEntry();
        Write();
        SetReportPostponed(false);
    }

    /// <summary>Returns the saved run and its <see cref="BattleFeats"/> as JSON, or null if this battle doesn't continue a saved run.</summary>
    public static (string Run, string Feats)? TakeSavedRun(int sceneId)
    {
        // Compare the scenes, because the player may have started another battle instead of continuing the saved one.
        var isHere = IsWanted && SceneId == sceneId && Device.GetBattleDataStr().Length > 0;
        IsWanted = false;
        return isHere ? (Device.GetBattleDataStr(), Device.GetBattleFeats()) : null;
    }

    /// <summary>Makes the lobby open the windows of this battle's mode when the player returns.</summary>
    public static void OpenModeOnReturn(SceneType type)
    {
        Device.SetWindowStackTo(type);
        if (type.GetEventType() is { } eventType) Device.LastStartedBattleEventType = eventType;
    }

    /// <summary>Returns the report of the signed-in player, or null.</summary>
    public static BattleReport? FindReport() => ReadReport(Device.GetBattleReport()) ?? ReadReport(Device.FormerBattleReport);

    /// <summary>Returns the choices for a run saved by one of the first versions, which stored only the difficulty.</summary>
    private static BattleChoices GuessChoices()
    {
        var choices = BattleChoices.GetCurrent();
        choices.worldDifficulty = Device.GetLastBattleDifficulty();
        return choices;
    }

    private static BattleReport? ReadReport(string text)
    {
        if (text.Length == 0) return null;
        try
        {
            if (GeneralJson.Read<BattleReport>(text) is not { stageBattle: not null, achievedMissions: not null } report) return null;
            // Earlier versions stored the choices as fields of the report itself, and not in an object of their own.
            report.choices ??= GeneralJson.Read<BattleChoices>(text);
            return report.accountId == ServerDataStore.Instance.account.id ? report : null;
        }
        catch (System.Text.Json.JsonException error)
        {
            Log.Error($"The report of the last battle cannot be read: {error.Message}");
            return null;
        }
    }

    private static void SaveReport(string text)
    {
        Device.SaveBattleReport(text);
        if (ReadReport(Device.FormerBattleReport) != null) Device.FormerBattleReport = "";
    }

    private static void Write(int sceneId = 0, string run = "", string feats = "", int lostSceneId = 0)
    {
        // Write everything, so that nothing is left from an earlier state.
        Device.SaveBattleData(run);
        Device.SaveBattleFeats(feats);
        Device.SaveBattleChoices(sceneId == 0 ? "" : GeneralJson.Write(BattleChoices.GetCurrent()));
        Device.SaveLastBattleSceneId(sceneId);
        Device.UnsavedBattleSceneId = lostSceneId;
    }

    /// <summary>Sets whether sending the report is postponed.</summary>
    private static void SetReportPostponed(bool isPostponed)
    {
        Device.IsReportPostponed = isPostponed;
        // Write immediately, because a new report must be on disk before the program can end.
        Device.WriteAtOnce();
    }
}
