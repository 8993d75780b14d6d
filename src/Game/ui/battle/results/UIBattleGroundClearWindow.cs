using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the result of a run in the battleground: its score, and the previous best score.</summary>
public sealed class UIBattleGroundClearWindow : UIBattleClearResultBaseWindow
{
    public Label bestScoreText = null!;
    public Label currentScoreText = null!;
    public Label roundText = null!;

    /// <summary>The label that marks a new best score.</summary>
    public SceneObject newText = null!;

    public override void Refresh()
    {
        base.Refresh();
        var (best, current) = (commonDataStore.GetPrevBattleGroundBestScore(), commonDataStore.GetLastBattleGroundScore());
        bestScoreText.Text = CodeHelper.GetCommaDigit(best);
        currentScoreText.Text = CodeHelper.GetCommaDigit(current);
        newText.IsActive = best < current;
        roundText.Text = string.Format(GetText("NumberRound"), battleDataStore.GetCurrentBattleRound());
    }
}
