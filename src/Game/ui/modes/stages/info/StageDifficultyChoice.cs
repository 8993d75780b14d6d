using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Handles the drop-down for the world difficulty, which works in the same way in all stage windows.</summary>
internal static class StageDifficultyChoice
{
    /// <summary>Selects a world difficulty. If it isn't open yet, shows the reason and keeps the previous difficulty.</summary>
    public static void Change(DropDown dropDown, int index, StageBattleMode mode, int sceneId,
        IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler, Action refresh)
    {
        var (last, chosen) = (dataStore.GetSelectedWorldDifficulty(), index + 1);
        if (chosen == last) return;
        if (CodeHelper.CheckSceneOpenStageInfo(mode, sceneId, (WorldDifficulty)chosen, out var desc))
        {
            dataStore.SetSelectedWorldDifficulty(chosen);
            refresh();
            return;
        }

        dropDown.SetSilently(last - 1);
        eventHandler.OnShowToastMessage(desc);
    }
}
