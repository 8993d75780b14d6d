using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>What the drop-down of the world's difficulties does in all windows of stages.</summary>
internal static class StageDifficultyChoice
{
    /// <summary>A difficulty that is still closed tells why, and the last one stays chosen.</summary>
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
