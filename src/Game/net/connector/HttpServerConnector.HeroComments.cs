/*
 * Loads and sets the score of a character, and writes or likes comments about it. The character id
 * is part of each request.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    /// <summary>
    /// Named after characters, but uses the HeroScore types and path that belong with SetHeroScore.
    /// </summary>
    public void GetCharacterScore(int characterId) =>
        Send("/character/getHeroScore",
            new GetHeroScoreRequest { characterId = characterId },
            GetHeroScoreResponseHandler.Instance);

    public void SetHeroScore(int characterId, int score) =>
        Send("/character/setHeroScore",
            new SetHeroScoreRequest { characterId = characterId, score = score },
            SetHeroScoreResponseHandler.Instance);

    public void SetHeroComment(int characterId, string comment) =>
        Send("/character/setHeroComment",
            new SetHeroCommentRequest { characterId = characterId, comment = comment },
            SetHeroCommentResponseHandler.Instance);

    /// <summary>
    /// The request has no comment id: the account and character ids together say which comment is
    /// meant.
    /// </summary>
    public void LikeHeroComment(int accountId, int characterId) =>
        Send("/character/likeHeroComment",
            new LikeHeroCommentRequest { accountId = accountId, characterId = characterId },
            LikeHeroCommentResponseHandler.Instance);
}
