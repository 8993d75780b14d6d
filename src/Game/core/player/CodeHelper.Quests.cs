using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    private const int MonsterKillAchievement = 1;

    /// <summary>Returns the progress of a quest, either from the player's current state or from the server's count.</summary>
    public static int GetQuestProgressCount(ClientQuestBase questData, ServerQuestBase? serverQuest)
    {
        var player = ServerDataStore.Instance;
        if (GetQuestFacts(player).GetProgress(questData) is { } reached) return reached;
        if (questData.EEventType == QuestEventType.MonsterKill)
            serverQuest ??= player.achievements.Find(one => one.id == MonsterKillAchievement);
        return serverQuest?.progressCount ?? 0;
    }

    /// <summary>Returns the progress of a title, which has a different kind of record than a quest.</summary>
    public static int GetQuestProgressCount(ClientAccountTitle title, ServerAccountTitle? record) =>
        GetQuestProgressCount(title, new ServerQuestData { id = title.Id, progressCount = record?.progressCount ?? 0 });

    private static QuestFacts GetQuestFacts(ServerDataStore player) => new(ClientDataStore.Instance)
    {
        AccountLevel = player.GetAccountLevel(),
        Gold = player.account.gold,
        TowerFloor = player.infiniteTower.floor,
        FriendCount = player.friendList.Count,
        BattlePowerRank = player.myBattlePowerRank,
        PvPRank = player.GetMyPrevPvpRank,
        Characters = player.characters,
        Pets = player.pets,
        Artifacts = player.artifacts,
        Accessories = player.inventoryAccessories,
        BattleScenes = player.battleScenes,
    };
}
