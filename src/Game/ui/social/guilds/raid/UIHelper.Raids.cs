using Karvex.Data.Client;
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>The battle against a boss of the guild raid.</summary>
    public static ClientBattleScene? GetGuildRaidScene(IUICommonDataStore dataStore, int bossId) =>
        dataStore.GetBattleScene().Find(scene => scene.ESceneType == SceneType.GuildRaidBoss && scene.SubId == bossId);

    /// <summary>The synergies that hit harder in a scene, each by its first tier.</summary>
    public static List<ClientBattleSynergy> GetBuffSynergies(IUICommonDataStore dataStore, ClientBattleScene scene) =>
    [
        .. dataStore.GetBattleSynergyData()
            .Where(row => scene.BuffSynergyList.Contains(row.GetSynergyType()))
            .DistinctBy(row => row.GetSynergyType()),
    ];
}
