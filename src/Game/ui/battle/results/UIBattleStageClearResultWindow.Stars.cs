using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the stars of a stage, one for each mission. The stars won in this battle appear one after the other.</summary>
public sealed partial class UIBattleStageClearResultWindow
{
    /// <summary>The number of empty stars. They are always visible and come first in the list.</summary>
    private const int EmptyStars = 3;

    public SceneObject starGrid = null!;

    private readonly List<UICharacterStarSlot> starSlots = [];
    private int directionIndex;
    private int maxDirectionIndex;
    private bool isShowDirection;

    /// <summary>Called when the animation of the title ends.</summary>
    public void OnFinishedVictory() => RevealStar();

    private void RefreshStars()
    {
        var (scene, difficulty) = (battleDataStore.GetBattleSceneId(), commonDataStore.GetSelectedWorldDifficulty());
        var missions = commonDataStore.GetStageBattleMissionData(scene, difficulty).Count;
        // Hide the stars in the tutorial battle, because it has no missions.
        starGrid.IsActive = missions > 0;
        var achieved = commonDataStore.GetServerStageBattleMissions(scene, difficulty).Count(static mission => mission.succeed);
        var isNew = isShowDirection ? 0 : commonDataStore.GetNewStageBattleMissionData().Count;
        UIHelper.UpdateStarSlot(starSlots, achieved - isNew, starGrid, 1, missions, EmptyStars);
        if (isNew == 0) return;
        (directionIndex, maxDirectionIndex) = (achieved - isNew + EmptyStars, achieved + EmptyStars);
        isShowDirection = true;
    }

    private void RevealStar()
    {
        if (directionIndex >= Math.Min(maxDirectionIndex, starSlots.Count)) return;
        var star = starSlots[directionIndex++];
        star.onFinished = RevealStar;
        star.Drop();
    }
}
