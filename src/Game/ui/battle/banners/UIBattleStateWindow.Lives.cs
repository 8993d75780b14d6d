using Engine;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>The lives of the run. A lost round costs lives, which are crossed out.</summary>
public sealed partial class UIBattleStateWindow
{
    public SceneObject gameLife = null!;
    public SceneObject gameLifeGrid = null!;

    private readonly List<UIBattleStateFailGameLifeSlot> gameLifeSlots = [];

    /// <summary>The number of lives before this defeat.</summary>
    private int stageLifeCount;

    /// <summary>
    /// The length of the row, which is the highest number of lives in this battle so far. A bought life therefore stays in the row when it is
    /// lost.
    /// </summary>
    private int maxLifeCount = GameFixedConfig.DEFAULT_BATTLE_GAME_LIFE_COUNT;

    private void ShowLives()
    {
        var left = battleDataStore.GetBattleStageLifeCount();
        stageLifeCount = left + BattleData.DefeatLifeCount;
        maxLifeCount = Math.Max(maxLifeCount, stageLifeCount);
        UIHelper.CreateSlot(nameof(UIBattleStateFailGameLifeSlot), gameLifeSlots, gameLifeGrid, 1, maxLifeCount);
        for (var i = 0; i < gameLifeSlots.Count; i++)
        {
            gameLifeSlots[i].index = i + 1;
            gameLifeSlots[i].onFinishTweenScale = OnFinishedXTweenScale;
            gameLifeSlots[i].Show(isLost: i >= left, isLostNow: i >= left && i < stageLifeCount);
        }

        gameLife.IsActive = true;
    }

    /// <summary>Greys out the lost lives once the crosses have landed.</summary>
    private void OnFinishedXTweenScale()
    {
        foreach (var slot in gameLifeSlots.Where(slot => slot.index > battleDataStore.GetBattleStageLifeCount())) slot.lifeImage.IsGrey = true;
    }
}
