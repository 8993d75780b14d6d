using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>The guided first battle comes only once, and pays everybody, however it ends.</summary>
internal static class FirstNight
{
    /// <summary>Until its first lesson is done it begins anew with the next stage.</summary>
    public static bool HasBegun(Call call) =>
        call.Data.GetTutorial(TutorialStartEventType.FirstBattle1) is not { } lesson
        || call.Player.Progress.tutorials.Exists(one => one.tutorialId == lesson.Id);

    /// <summary>
    /// Whoever gives it up after the end of the program reports nothing. It shows when another battle begins instead, of whatever mode: then
    /// its presents come by mail.
    /// </summary>
    public static void SendPresents(Call call, int nextSceneId)
    {
        var left = call.Player.Battle;
        if (left.kind != BattleKind.Stage || left.sceneId == nextSceneId || !HasBegun(call)) return;
        if (call.Data.GetBattleScene(left.sceneId) is not { } night || !night.IsTutorialScene() || !TryPass(call, night)) return;
        foreach (var (type, id, count) in call.Data.GetSceneDrop(night.Id).Select(drop => Drops.Draw(call, drop)))
            Mailbox.Send(call.Player, call.Now, night.NameKey, type, id, count, Mailbox.DaysForUncollected);
    }

    /// <returns>Whether it had not been paid before.</returns>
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
