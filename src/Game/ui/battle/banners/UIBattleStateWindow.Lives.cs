using Engine;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the player's lives as a row of icons. A lost round costs a life, which is crossed out.</summary>
public sealed partial class UIBattleStateWindow
{
    public SceneObject gameLife = null!;
    public SceneObject gameLifeGrid = null!;

    private readonly List<UIBattleStateFailGameLifeSlot> gameLifeSlots = [];

    /// <summary>The number of lives that the player had before this defeat.</summary>
    private int stageLifeCount;

    /// <summary>The most lives that the player has had in this battle. The row shows an icon for each, including lost lives.</summary>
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

    /// <summary>Called when the X marks on the lost lives have appeared. Turns these lives grey.</summary>
    private void OnFinishedXTweenScale()
    {
        foreach (var slot in gameLifeSlots.Where(slot => slot.index > battleDataStore.GetBattleStageLifeCount())) slot.lifeImage.IsGrey = true;
    }
}
