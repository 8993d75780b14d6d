/*
 * Raises and resets a character's level and status values, equips skins and claims story rewards.
 * The requests name the character but not the expected result, such as a target level, so the
 * server decides the outcome.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void LevelUpCharacter(int characterId) =>
        Send("/character/levelup",
            new LevelUpCharacterRequest { characterId = characterId },
            LevelUpCharacterResponseHandler.Instance);

    public void PromotionCharacter(int characterId) =>
        Send("/character/promotion",
            new PromotionCharacterRequest { characterId = characterId },
            PromotionCharacterResponseHandler.Instance);

    public void ResetCharacterExp(int characterId) =>
        Send("/character/resetCharacterExp",
            new ResetCharacterExpRequest { characterId = characterId },
            ResetCharacterExpResponseHandler.Instance);

    /// <summary>
    /// If the response is lost, the same request sent again reuses its key, so the server doesn't
    /// roll a second time.
    /// </summary>
    public void DiceCharacterStatus(int characterId) =>
        Send("/character/diceCharacterStatus",
            new DiceCharacterStatusRequest { characterId = characterId },
            DiceCharacterStatusResponseHandler.Instance);

    /// <summary>
    /// Asks for a change of the lock and not for a fixed state: two processed requests would lock
    /// and unlock the same entry. This is why a repeat after a lost response must keep its key.
    /// </summary>
    public void ToggleLockCharacterDiceStatus(int characterId, int order) =>
        Send("/character/toggleLockCharacterStatus",
            new ToggleLockCharacterDiceStatusRequest { characterId = characterId, order = order },
            ToggleLockCharacterDiceStatusResponseHandler.Instance);

    public void EquipCharacterSkin(int characterId, int skinId) =>
        Send("/character/equipSkin",
            new EquipCharacterSkinRequest { characterId = characterId, skinId = skinId },
            EquipCharacterSkinResponseHandler.Instance);

    public void RewardCharacterStory(int characterId, int grade) =>
        Send("/character/rewardStory",
            new RewardCharacterStoryRequest { characterId = characterId, grade = grade },
            RewardCharacterStoryResponseHandler.Instance);
}
