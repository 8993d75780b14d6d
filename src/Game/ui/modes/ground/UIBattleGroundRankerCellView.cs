using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a player with their best score of the week.</summary>
public sealed class UIBattleGroundRankerCellView : Widget
{
    private const int Unranked = -1;

    /// <summary>The marker on the player's own row in the ranking.</summary>
    public Image ownImage = null!;
    public Label nameText = null!;
    public Label scoreText = null!;
    public Label rankingText = null!;
    public Image profileImg = null!;

    public void SetData(ServerBattleGroundTopRanker player, IUICommonDataStore dataStore)
    {
        nameText.Text = player.nickName;
        ownImage.Object.IsActive = player.nickName == dataStore.GetAccount().nickName;
        scoreText.Text = GetLabelled("BestScore", CodeHelper.GetCommaDigit(player.score));
        rankingText.Text = player.ranking == Unranked ? GetText("NoRanking") : string.Format(GetText("ThPlace"), player.ranking);
        UIHelper.SetPortrait(profileImg, player.profilePortraitId, dataStore);
    }
}
