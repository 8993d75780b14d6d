using Engine.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed class UIGuildRaidClearResultWindow : UIBattleClearResultWindow
{
    /// <summary>The damage done to the boss.</summary>
    public Label scoreText = null!;

    public override void Refresh()
    {
        base.Refresh();
        scoreText.Text = string.Format(GetText("ScoreFormat"), commonDataStore.GetLastGuildRaidDamage());
    }
}
