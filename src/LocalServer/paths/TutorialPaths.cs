/*
 * Keeps a list of finished tutorials in the player's progress. Finish and SkipAll both write to it
 * through Mark, which holds the rule that a tutorial is listed once.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Paths;

/// <summary>Saves which tutorials the player has finished, so that the client doesn't start them again.</summary>
internal static class TutorialPaths
{
    public static void Add(Routes routes)
    {
        // Starting a tutorial changes nothing in the player's state; the answer just repeats the
        // id.
        routes.Add<StartTutorialRequest, StartTutorialResponse>("/account/startTutorial", (_, request) => new() { tutorialId = request.tutorialId });
        routes.Add<SetTutorialProgressRequest, SetTutorialProgressResponse>("/account/setTutorialProgress", Finish, isInBattle: true);
        routes.Add<SkipAllTutorialRequest, SkipAllTutorialResponse>("/account/skipAllTutorial", SkipAll, isInBattle: true);
    }

    private static SetTutorialProgressResponse Finish(Call call, SetTutorialProgressRequest request)
    {
        // Unknown ids are refused, so that the list holds only tutorials from the tables.
        Refusal.Unless(call.Data.GetTutorial(request.tutorialId) != null);
        return new SetTutorialProgressResponse
        {
            tutorialProgress = Mark(call, request.tutorialId),
            group = request.group,
            isSkip = request.isSkip,
        };
    }

    /// <summary>Skips all tutorials except the first one, which is part of a battle with rewards. Players can skip that battle separately.</summary>
    private static SkipAllTutorialResponse SkipAll(Call call, SkipAllTutorialRequest request)
    {
        // Tutorials finished earlier go through Mark as well, which leaves their entries as they
        // are.
        foreach (var step in call.Data.GetTutorials())
            if (step.EStartEventType != TutorialStartEventType.FirstBattle1) Mark(call, step.Id);
        return new SkipAllTutorialResponse
        {
            tutorialProgress = call.Player.Progress.tutorials,
            isChangeTutorialProgress = true,
            tutorialId = request.tutorialId,
        };
    }

    /// <summary>
    /// Returns the existing entry if there is one, and otherwise adds a new one. Repeated requests
    /// therefore get the same answer without a duplicate. New entries start as rewarded, and no
    /// goods are given here.
    /// </summary>
    private static ServerTutorialProgress Mark(Call call, int tutorialId)
    {
        var done = call.Player.Progress.tutorials;
        if (done.Find(one => one.tutorialId == tutorialId) is { } known) return known;
        var progress = new ServerTutorialProgress { tutorialId = tutorialId, rewarded = true };
        done.Add(progress);
        return progress;
    }
}
