using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

public enum InterruptedRunState
{
    None,

    /// <summary>
    /// The battle has begun but hasn't been decided yet. If the program ends and the battle can't continue, the player is only told that it
    /// is lost.
    /// </summary>
    UnderWay,

    /// <summary>The battle is decided, but the server hasn't responded, or the player hasn't seen the result.</summary>
    Fought,

    /// <summary>
    /// Like <see cref="Fought"/>, but the player has stopped waiting for the server. The report is then only sent again if the player
    /// agrees.
    /// </summary>
    PutOff,
}

/// <summary>
/// The data of a battle that is saved on this machine, from its start until the player has seen its result. Only this class may read or write it.
/// Each change of state writes all of the data, so that nothing is left from an earlier state.
/// </summary>
public static class InterruptedRun
{
    public static InterruptedRunState State =>
        FindReport() != null ? Device.IsReportPostponed ? InterruptedRunState.PutOff : InterruptedRunState.Fought
        : SceneId != 0 || LostSceneId != 0 ? InterruptedRunState.UnderWay
        : InterruptedRunState.None;

    /// <summary>The id of the scene in which the run can continue, or 0.</summary>
    public static int SceneId => Device.GetLastBattleSceneId();

    /// <summary>The choices that the run was started with. The current choices in the lobby may be different.</summary>
    public static BattleChoices Choices => GeneralJson.ReadIfSound<BattleChoices>(Device.GetBattleChoices()) ?? GuessChoices();

    /// <summary>Whether a battle has been requested and its first fight hasn't begun yet.</summary>
    public static bool HasEntry => Device.GetBattleEntry().Length > 0;

    /// <summary>
    /// The entry id (see <see cref="TakeEntry"/>) of a battle that the server may have started although its response was lost, or null. The
    /// client sends this id when it requests the account, and the server refunds the price of the battle.
    /// </summary>
    public static string? LostEntry => HasEntry && State == InterruptedRunState.None ? Device.GetBattleEntry() : null;

    /// <summary>The scene of a battle that can't continue after the program has ended, or 0.</summary>
    public static int LostSceneId => Device.UnsavedBattleSceneId;

    /// <summary>Whether the player wants to continue the run. The battle scene that starts next then restores the run.</summary>
    public static bool IsWanted { get => Device.IsStartedSaveBattle; set => Device.IsStartedSaveBattle = value; }

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>
    /// Returns the entry id, which identifies a requested battle until its first fight begins. Creates the id if there is none. If the player
    /// starts the same battle again, the server recognises the id and doesn't charge the price again. The id must therefore be on disk before
    /// the request is sent.
    /// </summary>
    public static string TakeEntry()
    {
        if (!HasEntry)
        {
            Device.SaveBattleEntry(Guid.NewGuid().ToString("N"));
            Device.WriteAtOnce();
        }

        return Device.GetBattleEntry();
    }

    /// <summary>Deletes the entry id. Called when the first fight begins, and when the run is given up.</summary>
    public static void UseEntry() => Device.SaveBattleEntry("");

    /// <summary>
    /// Called when the server has started a battle and dropped the previous one. If the player has paid for the battle, it can be continued
    /// from now on, even before its scene is shown.
    /// </summary>
    public static void Begin(ClientBattleScene scene)
    {
        if (IsWanted && SceneId == scene.Id) return;
        IsWanted = false;
        Write(sceneId: scene.ESceneType.IsSaveBattleType() || scene.ESceneType.IsPaidAtStart() ? scene.Id : 0);
        SaveReport("");
        SetPutOff(false);
    }

    /// <summary>
    /// Saves the current state of the run. Writes it to disk at the end of this frame, so that the player can't undo an unlucky draw by ending
    /// the program.
    /// </summary>
    public static void Keep(int sceneId, StoredBattleData run, BattleFeats feats)
    {
        Write(sceneId, GeneralJson.Write(run), GeneralJson.Write(feats));
        Device.HurryWriting();
    }

    /// <summary>Saves the scene of a battle that has begun and can't be continued.</summary>
    public static void KeepLost(int sceneId)
    {
        if (LostSceneId == sceneId) return;
        Write(lostSceneId: sceneId);
        Device.WriteAtOnce();
    }

    /// <summary>Called when the run is decided. Replaces the saved run with the report.</summary>
    /// <param name="report">The report, or null if the server doesn't need one. In this case, nothing is kept.</param>
    public static void Decide(BattleReport? report)
    {
        if (report == null)
        {
            Forget();
            return;
        }

        Write();
        SaveReport(GeneralJson.Write(report));
        SetPutOff(false);
    }

    /// <summary>Saves the report that is sent if the program ends now. The report is written to disk a moment later.</summary>
    public static void Keep(BattleReport report) => SaveReport(GeneralJson.Write(report));

    public static void PutOff() => SetPutOff(true);

    public static void SendAgain() => SetPutOff(false);

    public static void GiveUp()
    {
        UseEntry();
        Forget();
    }

    /// <summary>Deletes all data of the battle. Called when the player has seen the result.</summary>
    public static void Forget()
    {
        Write();
        SaveReport("");
        SetPutOff(false);
    }

    /// <summary>
    /// Called when the player signs out. Keeps the report, which only its own account can send. Deletes the run, because it isn't tied to an account
    /// and the next player could continue it.
    /// </summary>
    public static void SignOut()
    {
        if (SceneId != 0) UseEntry();
        Write();
        SetPutOff(false);
    }

    /// <summary>
    /// Returns the saved run for the battle that has just begun, and its <see cref="BattleFeats"/>, both as JSON. Returns null if the
    /// player doesn't continue the run.
    /// </summary>
    public static (string Run, string Feats)? TakeUp(int sceneId)
    {
        // Compare the scenes, because the player may have started another battle instead.
        var isHere = IsWanted && SceneId == sceneId && Device.GetBattleDataStr().Length > 0;
        IsWanted = false;
        return isHere ? (Device.GetBattleDataStr(), Device.GetBattleFeats()) : null;
    }

    /// <summary>
    /// Makes the lobby open the windows of the battle's mode when the player returns, as if the battle had been started from these windows.
    /// </summary>
    public static void LeadBackTo(SceneType type)
    {
        Device.SetWindowStackTo(type);
        if (type.GetEventType() is { } eventType) Device.LastStartedBattleEventType = eventType;
    }

    /// <summary>Returns the report of the signed-in player, or null.</summary>
    public static BattleReport? FindReport() => ReadReport(Device.GetBattleReport()) ?? ReadReport(Device.FormerBattleReport);

    /// <summary>Returns the choices for a run saved by one of the first versions, which stored only the difficulty.</summary>
    private static BattleChoices GuessChoices()
    {
        var choices = BattleChoices.TakeDown();
        choices.worldDifficulty = Device.GetLastBattleDifficulty();
        return choices;
    }

    private static BattleReport? ReadReport(string text)
    {
        if (text.Length == 0) return null;
        try
        {
            if (GeneralJson.Read<BattleReport>(text) is not { stageBattle: not null, achievedMissions: not null } report) return null;
            // Earlier versions wrote the choices directly into the report.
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
        Device.SaveBattleData(run);
        Device.SaveBattleFeats(feats);
        Device.SaveBattleChoices(sceneId == 0 ? "" : GeneralJson.Write(BattleChoices.TakeDown()));
        Device.SaveLastBattleSceneId(sceneId);
        Device.UnsavedBattleSceneId = lostSceneId;
    }

    /// <summary>
    /// Sets whether sending the report is postponed. Writes all settings to disk immediately, because they may contain a new report. If the
    /// program ended before the report was on disk, a victory would be lost.
    /// </summary>
    private static void SetPutOff(bool isPutOff)
    {
        Device.IsReportPostponed = isPutOff;
        Device.WriteAtOnce();
    }
}
