/*
 * Answers lookups about feature unlocks, tutorials and lobby banners from tables that Load fills.
 * Single-row lookups give null without a match, and the unfiltered lists are the tables' own rows.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for tutorials, banners, and the conditions that unlock game features.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientContentsOpen> contentsOpens = new();
    private Table<ClientTutorial> tutorials = new();
    private Table<ClientLobbyBanner> lobbyBanners = new();

    public ClientContentsOpen? GetContentsOpen(ContentsOpenType contentsOpenType) =>
        contentsOpens.First(static row => row.EContentsOpenType, contentsOpenType);

    /// <summary>
    /// One scene and difficulty can unlock several features, so this gives a list, while the
    /// overload above starts from the feature and gives one row.
    /// </summary>
    public List<ClientContentsOpen> GetContentsOpen(int sceneId, WorldDifficulty worldDifficulty) =>
        contentsOpens.All(static row => (row.SceneId, row.EDifficulty), (sceneId, worldDifficulty));

    public List<ClientTutorial> GetTutorials() => tutorials.Rows;

    public ClientTutorial? GetTutorial(int id) => tutorials.First(static row => row.Id, id);

    /// <summary>
    /// Id, group and order must all match. The overload with only an id doesn't tell apart the
    /// steps that share it.
    /// </summary>
    public ClientTutorial? GetTutorial(int id, int group, int order) =>
        tutorials.First(static row => (row.Id, row.Group, row.Order), (id, group, order));

    public ClientTutorial? GetTutorial(TutorialStartEventType startEventType) =>
        tutorials.First(static row => row.EStartEventType, startEventType);

    public List<ClientTutorial> GetTutorials(TutorialStartEventType startEventType) =>
        tutorials.All(static row => row.EStartEventType, startEventType);

    public List<ClientLobbyBanner> GetLobbyBanners() => lobbyBanners.Rows;

    public ClientLobbyBanner? GetLobbyBanner(int bannerId) => lobbyBanners.First(static row => row.Id, bannerId);
}
