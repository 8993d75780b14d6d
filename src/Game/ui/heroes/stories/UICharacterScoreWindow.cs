/*
 * Shows a hero's average score, the player's own score and comment, and the list of comments, all
 * read from the data stores. Refresh puts the selected stars back to the stored score, then
 * redraws the stars, the hero and the comments. Clicking a star changes only the local selection,
 * until OnClick_SetScore passes it to the event handler. The hero's id must be set first, and the
 * stores must already hold this hero's values, because the average and the player's own score and
 * comment are read without an id.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the ratings and comments that players have given a hero.</summary>
public sealed class UICharacterScoreWindow : UILobbyWindowBase
{
    private const float StarScale = 0.7f;

    public Label nameText = null!;
    public Image illustrateImg = null!;
    public UISpineLoader spineLoader = null!;

    /// <summary>The average score and the number of votes.</summary>
    public Label avgScoreText = null!;
    public SceneObject starGrid = null!;
    public Button rateBtn = null!;

    /// <summary>The player's own comment.</summary>
    public TextField inputFieldName = null!;
    public Label sortBtnText = null!;
    public SceneObject commentGrid = null!;

    [SetByCode]
    public int characterId;

    private readonly List<UICharacterStarSlot> starSlots = [];
    private readonly List<UICharacterCommentSlot> commentSlots = [];
    private CharacterScoreSortType sortType = CharacterScoreSortType.RecentTime;

    /// <summary>The score that the player has selected. It counts only after the player has submitted it.</summary>
    private int myClickStarPosition;

    protected override void OnCreate() => UIHelper.TrimStringWithLengthOfByte(inputFieldName, text => eventHandler.OnShowToastMessage(text));

    public override void OpenWindow()
    {
        // The field is filled here and not in Refresh, so that changing the sort order doesn't
        // overwrite a comment that the player is still typing.
        inputFieldName.Text = dataStore.GetMyCharacterComment().comment;
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        var player = ServerDataStore.Instance;
        // The average always has two decimals, so 4.256 is shown as 4.26 and zero as 0.00.
        avgScoreText.Text = string.Format(GetText("AverageScoreDesc"), $"{player.avgHeroScore:0.00}", player.totalHeroScoreEntry);
        // Each refresh returns to the stored score, so a selection that was not submitted is
        // dropped, also when the sort order changes.
        myClickStarPosition = dataStore.GetMyCharacterScore().score;
        RefreshStars();
        RefreshHero();
        RefreshComments();
    }

    public void OnClick_Star(int position)
    {
        myClickStarPosition = position;
        // Redraw only the stars, because a full Refresh would replace the new selection with the
        // stored score.
        RefreshStars();
    }

    public void OnClick_Sort()
    {
        sortType = sortType == CharacterScoreSortType.RecentTime ? CharacterScoreSortType.LikeCount : CharacterScoreSortType.RecentTime;
        // A full refresh fetches the comments in the new order and updates the button's text with
        // them.
        Refresh();
    }

    public void OnClick_SetScore() => eventHandler.OnClick_SetCharacterScore(characterId, myClickStarPosition);

    public void OnClick_SetComment() => eventHandler.OnClick_SetCharacterComment(characterId, inputFieldName.Text);

    private void RefreshStars()
    {
        UIHelper.UpdateCharacterStarSlot(starSlots, myClickStarPosition, starGrid, StarScale);
        // Attach the handler after the update, because the list starts empty and the call above
        // fills it.
        foreach (var slot in starSlots) slot.onClickStar = OnClick_Star;
        // With a stored score of 4, selecting 3 enables the button, while 4 leaves it disabled
        // because nothing would change. A selection of 0 means no star and can't be submitted.
        rateBtn.SetEnable(myClickStarPosition > 0 && myClickStarPosition != dataStore.GetMyCharacterScore().score);
    }

    private void RefreshHero()
    {
        var look = UIHelper.GetCharacterSkinInfo(characterId, dataStore);
        illustrateImg.Sprite = CodeHelper.GetSprite(look.illustrateAtlas, look.illustrateName);
        // Without data for the hero, the name and the animation stay as they were, but the
        // portrait has already been replaced.
        if (dataStore.GetCharacterData(characterId) is not { } hero) return;
        nameText.Text = GetText(hero.NameKey);
        spineLoader.LoadSpine(hero.SpineName, "idle");
        spineLoader.EnableSpine(true);
    }

    private void RefreshComments()
    {
        var comments = dataStore.GetCharacterComments(characterId, sortType);
        UIHelper.CreateSlot(nameof(UICharacterCommentSlot), commentSlots, commentGrid, 1, comments.Count);
        UIHelper.ShowSlots(commentSlots, comments, ShowComment);
        // The text names the order now in use, not the one that a click would switch to.
        sortBtnText.Text = GetText(sortType == CharacterScoreSortType.RecentTime ? "SortByRecent" : "SortByLike");
    }

    private void ShowComment(UICharacterCommentSlot slot, ServerHeroComment comment)
    {
        (slot.accountId, slot.characterId, slot.isAlreadyLike) = (comment.accountId, comment.characterId, comment.isAlreadyLikeMe);
        slot.dateLabel.Text = CodeHelper.ConvertUnixTimeStampToLocalDateTime(comment.commentUpdated).ToString("yyyy-MM-dd");
        slot.nicknameLabel.Text = comment.nickName;
        slot.commentLabel.Text = comment.comment;
        slot.likeCountLabel.Text = comment.likeCount.ToString();
        slot.onClickLikeBtn = eventHandler.OnClick_CharacterLikeBtn;
    }
}
