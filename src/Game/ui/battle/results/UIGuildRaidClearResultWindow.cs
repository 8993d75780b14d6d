using Engine;
using Engine.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed class UIGuildRaidClearResultWindow : UIBattleClearResultWindow
{
    /// <summary>The damage done to the boss.</summary>
    public Label scoreText = null!;

    /// <summary>Whether the fight was only practice. Set this before the window opens.</summary>
    [SetByCode]
    public bool isPractice;

    /// <summary>Whether the fight ended early because the game was closed. Set this before the window opens.</summary>
    [SetByCode]
    public bool isCutShort;

    protected override string Remark => isCutShort ? GetText("RaidCutShortDesc") : "";

    public override void Refresh()
    {
        base.Refresh();
        if (isPractice) noReward.GetComponent<Label>()!.Text = GetText("PracticeEndDesc");
        scoreText.Text = string.Format(GetText("ScoreFormat"), commonDataStore.GetLastGuildRaidDamage());
    }
}
