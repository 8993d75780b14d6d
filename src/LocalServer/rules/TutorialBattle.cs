using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>The tutorial battle, which new players fight first and only once. It gives its rewards even after a defeat.</summary>
internal static class TutorialBattle
{
    /// <summary>Whether the first part of the tutorial battle is done. Until then, the client starts this battle instead of any stage.</summary>
    public static bool IsFirstPartDone(Call call) =>
        call.Data.GetTutorial(TutorialStartEventType.FirstBattle1) is not { } tutorial
        || call.Player.Progress.tutorials.Exists(one => one.tutorialId == tutorial.Id);

    /// <summary>Mails the rewards of the tutorial battle if it was interrupted by a restart of the game, and the player didn't continue it.</summary>
    /// <remarks>The client doesn't report this, so the server checks it whenever a battle begins.</remarks>
    public static void SendPresents(Call call, int nextSceneId)
    {
        var left = call.Player.Battle;
        if (left.kind != BattleKind.Stage || left.sceneId == nextSceneId || !IsFirstPartDone(call)) return;
        if (call.Data.GetBattleScene(left.sceneId) is not { } night || !night.IsTutorialScene() || !TryPass(call, night)) return;
        foreach (var (type, id, count) in call.Data.GetSceneDrop(night.Id).Select(drop => Drops.Draw(call, drop)))
            Mailbox.Send(call.Player, call.Now, night.NameKey, type, id, count, Mailbox.DaysForUncollected);
    }

    /// <summary>Records the tutorial battle as cleared. Returns false if the player has already received its rewards.</summary>
    private static bool TryPass(Call call, ClientBattleScene night)
    {
        if (Stages.RecordOf(call, StageBattleMode.NormalMode, night.Id, (int)WorldDifficulty.Normal) != null) return false;
        call.Player.Progress.scenes.Add(new ServerBattleScene
        {
            sceneId = night.Id,
            worldDifficulty = (int)WorldDifficulty.Normal,
            mode = (int)StageBattleMode.NormalMode,
            clearedRound = Stages.RoundsOf(call, night, WorldDifficulty.Normal),
        });
        return true;
    }
}
