using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>What a player says about a hero.</summary>
public sealed class UICharacterCommentSlot : Widget
{
    public Label nicknameLabel = null!;
    public Label dateLabel = null!;
    public Label commentLabel = null!;
    public Button likeButton = null!;
    public Label likeCountLabel = null!;

    [SetByCode]
    public bool isAlreadyLike;

    /// <summary>Of the player who wrote it.</summary>
    [SetByCode]
    public int accountId;

    [SetByCode]
    public int characterId;

    [SetByCode]
    public Action<int, int>? onClickLikeBtn;

    public void OnClick_Like() => onClickLikeBtn?.Invoke(accountId, characterId);
}
