using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

public enum InterruptedRunState
{
    None,

    /// <summary>Begun and not decided. One that cannot go on is only told of.</summary>
    UnderWay,

    /// <summary>Decided, and the server has not answered, or its answer has not been seen.</summary>
    Fought,

    /// <summary>As before, but the player has given up waiting for the server, and will not be led there again unasked.</summary>
    PutOff,
}

/// <summary>
/// What this machine keeps of a battle from its start until its result has been seen. This class alone touches it, and each change of state
/// writes all of it: nothing outlives the state that it belongs to.
/// </summary>
public static class InterruptedRun
{
    public static InterruptedRunState State =>
        FindReport() != null ? Device.IsReportPostponed ? InterruptedRunState.PutOff : InterruptedRunState.Fought
        : SceneId != 0 || LostSceneId != 0 ? InterruptedRunState.UnderWay
        : InterruptedRunState.None;

    /// <summary>Where the run can go on; 0 for nowhere.</summary>
    public static int SceneId => Device.GetLastBattleSceneId();

    /// <summary>With what it was begun. In the lobby other things are chosen.</summary>
    public static BattleChoices Choices => GeneralJson.ReadIfSound<BattleChoices>(Device.GetBattleChoices()) ?? GuessChoices();

    /// <summary>A battle has been asked for, and no blow has fallen since.</summary>
    public static bool HasEntry => Device.GetBattleEntry().Length > 0;

    /// <summary>That of a battle which the server may have begun, though nobody here has heard of it. With the account it gives back its price.</summary>
    public static string? LostEntry => HasEntry && State == InterruptedRunState.None ? Device.GetBattleEntry() : null;

    /// <summary>The scene of a battle that cannot go on after the program's end; 0 for none.</summary>
    public static int LostSceneId => Device.UnsavedBattleSceneId;

    /// <summary>The player wants to go on: the battle that is being started takes the run up.</summary>
    public static bool IsWanted { get => Device.IsStartedSaveBattle; set => Device.IsStartedSaveBattle = value; }

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>
    /// The entry stands for what a battle costs, from the request that begins it until its first blow. Whoever begins the same battle again
    /// meanwhile, even after the end of the program, has paid for it. So it lies on the disk before the server hears of it.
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

    /// <summary>The first blow falls.</summary>
    public static void UseEntry() => Device.SaveBattleEntry("");

    /// <summary>The server has begun it, and dropped the one before. What has cost something can go on from here, before anything is seen of it.</summary>
    public static void Begin(ClientBattleScene scene)
    {
        if (IsWanted && SceneId == scene.Id) return;
        IsWanted = false;
        Write(sceneId: scene.ESceneType.IsSaveBattleType() || scene.ESceneType.IsPaidAtStart() ? scene.Id : 0);
        SaveReport("");
        SetPutOff(false);
    }

    /// <summary>The run as it stands now. With this frame it goes to the disk: who ends the program after an unlucky draw finds the same one.</summary>
    public static void Keep(int sceneId, StoredBattleData run, BattleFeats feats)
    {
        Write(sceneId, GeneralJson.Write(run), GeneralJson.Write(feats));
        Device.HurryWriting();
    }

    /// <summary>A battle that cannot go on has begun.</summary>
    public static void KeepLost(int sceneId)
    {
        if (LostSceneId == sceneId) return;
        Write(lostSceneId: sceneId);
        Device.WriteAtOnce();
    }

    /// <summary>The last blow has fallen.</summary>
    /// <param name="report">None when the server does not want to hear of it: then it is over at once.</param>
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

    /// <summary>What would be told by now if the program ended. The store writes it to the disk a moment later.</summary>
    public static void Keep(BattleReport report) => SaveReport(GeneralJson.Write(report));

    public static void PutOff() => SetPutOff(true);

    public static void SendAgain() => SetPutOff(false);

    public static void GiveUp()
    {
        UseEntry();
        Forget();
    }

    /// <summary>Its result has been seen.</summary>
    public static void Forget()
    {
        Write();
        SaveReport("");
        SetPutOff(false);
    }

    /// <summary>Each account has a report of its own, and finds it again. A run is anybody's: it is given up.</summary>
    public static void SignOut()
    {
        if (SceneId != 0) UseEntry();
        Write();
        SetPutOff(false);
    }

    /// <summary>For the battle that has begun.</summary>
    /// <returns>The run's text and that of its feats, when the player goes on with it.</returns>
    public static (string Run, string Feats)? TakeUp(int sceneId)
    {
        // The player may have begun another battle instead.
        var isHere = IsWanted && SceneId == sceneId && Device.GetBattleDataStr().Length > 0;
        IsWanted = false;
        return isHere ? (Device.GetBattleDataStr(), Device.GetBattleFeats()) : null;
    }

    /// <summary>No windows have led to the battle that is taken up. Those of its mode open behind it.</summary>
    public static void LeadBackTo(SceneType type)
    {
        Device.SetWindowStackTo(type);
        if (type.GetEventType() is { } eventType) Device.LastStartedBattleEventType = eventType;
    }

    /// <summary>That of the signed-in player.</summary>
    public static BattleReport? FindReport() => ReadReport(Device.GetBattleReport()) ?? ReadReport(Device.FormerBattleReport);

    /// <summary>Runs of the first versions have kept no more of them.</summary>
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
            // Earlier versions wrote the choices side by side with the rest.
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

    /// <summary>A change of state goes to the disk at once: a victory may depend on it.</summary>
    private static void SetPutOff(bool isPutOff)
    {
        Device.IsReportPostponed = isPutOff;
        Device.WriteAtOnce();
    }
}
