using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Paths;

/// <summary>The table of all paths, one family a file.</summary>
internal static class Families
{
    public static Routes All()
    {
        var routes = new Routes();
        SignInPaths.Add(routes);
        TutorialPaths.Add(routes);
        LobbyPaths.Add(routes);
        QuestPaths.Add(routes);
        SquadPaths.Add(routes);
        StagePaths.Add(routes);
        HeroPaths.Add(routes);
        DicePaths.Add(routes);
        WeaponPaths.Add(routes);
        MasteryPaths.Add(routes);
        PetPaths.Add(routes);
        ArtifactPaths.Add(routes);
        SummonPaths.Add(routes);
        ShopPaths.Add(routes);
        return routes;
    }
}
