/*
 * Turns clicks on quests, achievements and mail into server requests, and leads the player from a
 * guide quest to the place where its goal can be met. The reward and list methods change nothing
 * themselves: callbacks of the same class, such as OnGetQuest and OnRewardMail, store the answer
 * and then open or refresh the window. The guide shortcuts mostly reuse the handlers of the normal
 * buttons through OpenMode, OpenSummon and OpenSquad.
 */
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions in the quest and mail windows.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_QuestBtn() => Server.GetQuest();

    public void OnClick_QuestReward(int questId) => Server.RewardQuest(questId, isAllReceive: false, QuestInitType.Daily);

    public void OnClick_ReceiveAllQuestBtn(QuestType selectedQuestType)
    {
        // Achievements have a request of their own. For the other types, the quest id is 0 because
        // isAllReceive covers a whole period: the weekly tab sends (0, true, Weekly), and a type
        // that is neither daily nor weekly is sent as None.
        if (selectedQuestType == QuestType.Achievement) Server.RewardAllAchievements();
        else Server.RewardQuest(0, isAllReceive: true, selectedQuestType switch
        {
            QuestType.Daily => QuestInitType.Daily,
            QuestType.Weekly => QuestInitType.Weekly,
            _ => QuestInitType.None,
        });
    }

    public void OnClick_AchievementReward(int questId) => Server.RewardAchievement(questId);

    public void OnClick_PeriodicDailyQuest() => Server.GetPeriodicDailyQuest();

    public void OnClick_RewardPeriodicDailyQuest(int questId, bool isAllReceive, int day) =>
        Server.RewardPeriodicDailyQuest(questId, isAllReceive, day);

    public void OnClick_MailBtn() => Server.GetMail();

    public void OnClick_MailRewardBtn(List<int> mailIds) => Server.RewardMail(mailIds);

    /// <summary>Opens the window in which the player can do what a quest requires.</summary>
    public void OnClick_GuideQuestShortcutBtn(QuestEventType eventType)
    {
        // An event type that no case lists opens nothing and raises no error, so a new type needs
        // a case here before its shortcut works.
        switch (eventType)
        {
            case QuestEventType.StageClear:
                // Select normal mode, because the player may have used another mode for the last battle.
                OnClick_StageBattleMode(StageBattleMode.NormalMode);
                OpenMode(BattleMode.Stage);
                break;
            case QuestEventType.DailyDungeonClear: OpenMode(BattleMode.DailyDungeon); break;
            case QuestEventType.BattleGroundClear: OpenMode(BattleMode.BattleGround); break;
            case QuestEventType.InfiniteTowerClear: OpenMode(BattleMode.InfiniteTower); break;
            case QuestEventType.PvPBattle: OnClick_OpenPvPWindowBtn(); break;
            case QuestEventType.SummonCharacter: OpenSummon(CommonDrawType.Character); break;
            case QuestEventType.SummonPet: OpenSummon(CommonDrawType.Pet); break;
            case QuestEventType.CollectArtifact or QuestEventType.DrawArtifact: OpenSquad(UICharacterListTabType.Artifact); break;
            case QuestEventType.LevelUpCharacter or QuestEventType.PromotionCharacter
                or QuestEventType.DiceCharacterStatus or QuestEventType.EnhanceExclusiveWeapon:
                OpenSquad(UICharacterListTabType.Hero);
                break;
        }
    }

    /// <summary>
    /// Replays the two clicks that a player would make, first the combat button and then the mode,
    /// so a shortcut runs through the same handlers as the buttons.
    /// </summary>
    private void OpenMode(BattleMode mode)
    {
        OnClick_CombatBtn();
        OnClick_BattleModeBtn(mode);
    }

    /// <summary>Requests the data for the summon window, and selects the tab that the window will show. The response opens the window.</summary>
    private void OpenSummon(CommonDrawType type)
    {
        Server.GetDrawInfo();
        // If there is no such window object, the tab is left alone, but the draw data has been
        // requested all the same.
        windowController.GetWindowType<UISummonWindow>()?.ChangeTab(type);
    }

    /// <summary>
    /// Opens the window itself, unlike OpenSummon, because no server data is requested first. The
    /// tab is changed on the window that the call returns, and skipped if that is null.
    /// </summary>
    private void OpenSquad(UICharacterListTabType tab) => windowController.OpenWindowType<UIEditSquadWindow>()?.ChangeTab(tab);
}
