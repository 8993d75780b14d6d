/*
 * Passes the player's choice of quest, mail, collection or season pass target to the lobby's
 * controller through void calls, so a window can't learn from the call itself whether a claim
 * succeeded.
 */
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The player's actions in quests, mail, season passes and the collection book.</summary>
public partial interface IUILobbyEventHandler
{
    void OnClick_QuestBtn();
    void OnClick_QuestReward(int questId);
    void OnClick_AchievementReward(int questId);
    void OnClick_MailRewardBtn(List<int> mailIds);
    void OnClick_MailBtn();
    void OnClick_OpenCollectionBook();
    void OnClick_CollectionRewardBtn(int characterId, CollectionCategory collectionCategory, CollectionType collectionType, int needValue);
    void OnClick_OpenSeasonPassWindow();
    /// <summary>
    /// The step is a required argument even if isAllReceive is true, so the caller passes both.
    /// </summary>
    void OnClick_SeasonPassStepReward(SeasonPassType passType, int step, bool isPremium, bool isAllReceive);
    void OnClick_SeasonPassQuestReward(SeasonPassType passType, int questId, bool isAllReceive);
    void OnClick_ReceiveAllQuestBtn(QuestType selectedQuestType);
    void OnClick_PeriodicDailyQuest();
    void OnClick_RewardPeriodicDailyQuest(int questId, bool isAllReceive, int day);
    void OnClick_GuideQuestShortcutBtn(QuestEventType eventType);
    void OnClick_RewardSeasonPassGold(SeasonPassType season);
}
