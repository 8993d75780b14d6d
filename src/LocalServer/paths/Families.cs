/*
 * Builds one Routes object by passing it to the Add method of each topic's class in turn.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Paths;

/// <summary>Collects the paths of all requests. Each topic has a file of its own.</summary>
internal static class Families
{
    public static Routes All()
    {
        // The classes called below register their paths in this same object and return nothing, so
        // it must be created first and returned last. A class that handles a new topic needs its
        // own Add call here, because this method finds no classes by itself and the paths would be
        // missing from the result. Its handlers can stay private, since only Add is called from
        // here.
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
        ChatPaths.Add(routes);
        FormationPaths.Add(routes);
        GearPaths.Add(routes);
        CollectionPaths.Add(routes);
        HeroCommentPaths.Add(routes);
        DailyDungeonPaths.Add(routes);
        EventDungeonPaths.Add(routes);
        TowerPaths.Add(routes);
        BattleGroundPaths.Add(routes);
        AlchemistPaths.Add(routes);
        TrialPaths.Add(routes);
        PvPPaths.Add(routes);
        DispatchPaths.Add(routes);
        OfflinePaths.Add(routes);
        SeasonPassPaths.Add(routes);
        AdvertPaths.Add(routes);
        ProfilePaths.Add(routes);
        OtherPlayerPaths.Add(routes);
        FriendPaths.Add(routes);
        GuildPaths.Add(routes);
        GuildMemberPaths.Add(routes);
        GuildRaidPaths.Add(routes);
        return routes;
    }
}
