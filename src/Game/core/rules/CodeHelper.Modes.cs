using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Misc;

/// <summary>Calculations for rounds, hero dispatches and discounts on summon tickets.</summary>
public static partial class CodeHelper
{
    /// <summary>Returns the number of the last round. In stages, except the tutorial battle, it depends on the difficulty.</summary>
    public static int GetMaxRoundCount(ClientDataStore data, ClientBattleScene? sceneData, int difficulty)
    {
        if (sceneData == null) return GameFixedConfig.MAX_STAGE_ROUND;
        if (sceneData.ESceneType != SceneType.Stage || sceneData.IsTutorialScene()) return sceneData.MaxRoundCount;
        return data.GetBattleSceneInfo(SceneType.Stage, difficulty)?.MaxRoundCount ?? sceneData.MaxRoundCount;
    }

    /// <summary>Returns the factor for the rewards of a round. It is 2 in short stages, which have half as many rounds.</summary>
    public static int GetRoundRewardRate(int rounds) => rounds == GameFixedConfig.SHORT_STAGE_ROUND ? 2 : 1;

    /// <summary>Returns the amount that dispatched heroes gather in the given number of minutes, rounded down.</summary>
    public static int GetDispatchProduct(int itemCount, int totalGrade, int totalLevel, int minute) =>
        (int)MathF.Floor(GetDispatchAmount(itemCount, totalGrade, totalLevel, minute));

    /// <summary>Returns the same amount as <see cref="GetDispatchProduct"/>, but not rounded.</summary>
    public static float GetDispatchAmount(int itemCount, int totalGrade, int totalLevel, int minute) =>
        (totalGrade / 50f + itemCount + totalLevel / 100f) * minute / 60f;

    /// <summary>Returns the discount for buying several summon tickets at once, in percent.</summary>
    public static int GetSalePercentByCount(int needCount) => needCount switch
    {
        >= (int)DrawCountType.Count100 => (int)DrawSaleType.Count100,
        >= (int)DrawCountType.Count50 => (int)DrawSaleType.Count50,
        >= (int)DrawCountType.Count10 => (int)DrawSaleType.Count10,
        _ => (int)DrawSaleType.Count1,
    };
}

/// <summary>Discounts in percent. The number in each name is the minimum number of tickets for the discount.</summary>
public enum DrawSaleType
{
    Count1 = 0,
    Count10 = 4,
    Count50 = 8,
    Count100 = 15,
}
