/*
 * Fills the heading of a result window with the battle's name and a line that joins the player's
 * progress with an optional remark. Refresh lets the base class update the rewards, looks up the
 * scene by the current battle scene id, and gets both texts from Describe, which chooses them by
 * scene type. Subclasses add their note by overriding Remark. Once OpenWindow in the base class
 * has set IsShowEffect, later refreshes leave these texts as they are.
 */
using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The base class of result windows that show the name of the battle and the player's progress.</summary>
public abstract class UIBattleClearResultWindow : UIBattleClearResultBaseWindow
{
    public Label chapterText = null!;
    public Label roundText = null!;

    protected SceneType SceneType { get; private set; }

    protected ClientBattleScene? Scene => commonDataStore.GetBattleScene(battleDataStore.GetBattleSceneId());

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    public override void Refresh()
    {
        base.Refresh();
        if (IsShowEffect) return;
        chapterText.Enabled = Scene != null;
        roundText.Enabled = false;
        if (Scene is not { } scene) return;
        // Describe switches on this property, not on its argument, so it must be set before the
        // call.
        SceneType = scene.ESceneType;
        var (title, progress) = Describe(scene);
        // Scene types without their own case in Describe give null, which keeps the label's
        // present text.
        chapterText.Text = title ?? chapterText.Text;
        // Null and empty parts are dropped, so a progress of "Round 3" with an empty Remark gives
        // "Round 3" without a dash.
        roundText.Text = string.Join(" – ", new[] { progress, Remark }.Where(static text => text is { Length: > 0 }));
        roundText.Enabled = roundText.Text.Length > 0;
    }

    /// <summary>An additional note about the battle, or an empty string.</summary>
    protected virtual string Remark => "";

    private (string? Title, string? Progress) Describe(ClientBattleScene scene) => SceneType switch
    {
        SceneType.Stage => (CodeHelper.NameBattle(scene), Number("NumberRound", battleDataStore.GetCurrentBattleRound())),
        SceneType.DailyDungeon => (GetText(scene.NameKey), $"{GetText("Difficulty")} {ClientDataStore.Instance.SelectedStageDifficulty}"),
        SceneType.InfiniteTower => (GetText(scene.NameKey), Number("NumberFloor", ServerDataStore.Instance.InfiniteTowerBattleFloor)),
        SceneType.EventBossDungeon => (GetText("EventBossDungeonName"), Number("NumberStep", Device.SelectedEventBossDungeonDifficulty)),
        SceneType.EventHeroDungeon => (GetText("EventHeroDungeonName"), Number("NumberStep", Device.SelectedEventBossDungeonDifficulty)),
        SceneType.EventScarecrowDungeon => (GetText("EventScarecrowDungeonName"), Number("NumberStep", Device.SelectedEventBossDungeonDifficulty)),
        SceneType.AlchemistDungeon => (CodeHelper.NameBattle(scene), Number("ZoneNumberDesc", Device.SelectedAlchemistNodeId)),
        SceneType.TrialDungeon => (GetText("Trial"), Number("ZoneNumberDesc", Device.SelectedTrialStageId)),
        _ => (null, null),
    };

    private static string Number(string key, int number) => string.Format(GetText(key), number);
}
