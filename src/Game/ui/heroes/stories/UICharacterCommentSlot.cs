using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a player's comment on a hero.</summary>
public sealed class UICharacterCommentSlot : Widget
{
    public Label nicknameLabel = null!;
    public Label dateLabel = null!;
    public Label commentLabel = null!;
    public Button likeButton = null!;
    public Label likeCountLabel = null!;

    [SetByCode]
    public bool isAlreadyLike;

    /// <summary>The account id of the player who wrote the comment.</summary>
    [SetByCode]
    public int accountId;

    [SetByCode]
    public int characterId;

    [SetByCode]
    public Action<int, int>? onClickLikeBtn;

    public void OnClick_Like() => onClickLikeBtn?.Invoke(accountId, characterId);
}
