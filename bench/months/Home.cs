using Engine;
using Karvex.Data;
using Karvex.Global;
using Karvex.LocalServer.Players;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>The account of a simulated player. Sends the requests that the windows of the lobby would send.</summary>
internal sealed class Home(ProgramRun program)
{
    private readonly HttpClient web = new();

    public static ClientDataStore Data => ClientDataStore.Instance;

    public Player Player => program.Server.Realm.Players.Find(1)!;
    public ServerAccount Account => Player.Account;
    public DateTime Now => program.World.Clock.UtcNow;

    public List<ServerCharacterData> Heroes => Player.Roster.characters.FindAll(static hero => hero.grade > 0);

    public List<ServerCharacterData> Squad =>
    [
        .. Player.Squads.members.Where(static slot => slot.presetId == 1 && slot.characterId != 0)
            .Select(slot => Player.Roster.characters.Find(hero => hero.characterId == slot.characterId)!),
    ];

    public int Count(ItemType item) => Player.Pack.items.Find(one => one.itemDid == (int)item)?.stackCount ?? 0;

    public bool IsCleared(int difficulty, int scene) => Player.Progress.scenes.Exists(one => one.mode == (int)StageBattleMode.NormalMode
        && one.sceneId == scene && one.worldDifficulty == difficulty
        && one.clearedRound >= Data.GetSceneMaxRoundCount(SceneType.Stage, difficulty, scene));

    public bool IsOpen(ContentsOpenType type) => Data.GetContentsOpen(type) is not { } row || IsCleared((int)row.EDifficulty, row.SceneId);

    /// <summary>Moves the clock forward to this time without running any frames.</summary>
    public void WaitUntil(DateTime time)
    {
        if (time > Now) program.World.Options.FixedStart += time - Now;
    }

    /// <summary>Sends a request and returns whether the server has accepted it.</summary>
    public bool Try(string path, object request) => Ask<HttpResponse>(path, request).isSuccess;

    public T Ask<T>(string path, object request) where T : HttpResponse
    {
        using var message = new HttpRequestMessage(HttpMethod.Post, program.Server.Address + path);
        message.Content = new StringContent(RecordJson.Write(request));
        message.Headers.TryAddWithoutValidation("Authorization", program.Find<CommonObject>()!.serverConnector.accessToken);
        message.Headers.Add(RequestHeaders.Key, Guid.NewGuid().ToString());
        using var answer = web.Send(message);
        using var text = new StreamReader(answer.Content.ReadAsStream());
        return RecordJson.Read<T>(text.ReadToEnd());
    }

    /// <summary>
    /// Reads the account into the client's store. Must be called before a battle, because requests that are sent by this class don't update
    /// the store.
    /// </summary>
    public void Refresh() => ProgramRun.Store.SetAccountResponse(Ask<GetAccountResponse>("/account/getAccount", new GetAccountRequest()));

    /// <summary>Marks all tutorials as completed.</summary>
    public void SkipTutorials()
    {
        program.Server.Realm.RunAlone(() =>
        {
            foreach (var id in Data.GetTutorials().Select(static row => row.Id).Distinct())
                if (!Player.Progress.tutorials.Exists(one => one.tutorialId == id))
                    Player.Progress.tutorials.Add(new ServerTutorialProgress { tutorialId = id, rewarded = true });
            return program.Server.Realm.SaveAll([Player]);
        }).Wait();
        Refresh();
    }
}
