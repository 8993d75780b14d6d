using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Misc;

/// <summary>Small rules of the battle modes.</summary>
public static partial class CodeHelper
{
    /// <summary>The last round of a battle. Stages have theirs from the difficulty, the tutorial from its own row.</summary>
    public static int GetMaxRoundCount(ClientDataStore data, ClientBattleScene? sceneData, int difficulty)
    {
        if (sceneData == null) return GameFixedConfig.MAX_STAGE_ROUND;
        if (sceneData.ESceneType != SceneType.Stage || sceneData.IsTutorialScene()) return sceneData.MaxRoundCount;
        return data.GetBattleSceneInfo(SceneType.Stage, difficulty)?.MaxRoundCount ?? sceneData.MaxRoundCount;
    }

    /// <summary>A stage of half the rounds gives as much: each of its rounds counts twice.</summary>
    public static int GetRoundRewardRate(int rounds) => rounds == GameFixedConfig.SHORT_STAGE_ROUND ? 2 : 1;

    /// <summary>What a dispatch has gathered in that many minutes.</summary>
    public static int GetDispatchProduct(int itemCount, int totalGrade, int totalLevel, int minute) =>
        (int)MathF.Floor(GetDispatchAmount(itemCount, totalGrade, totalLevel, minute));

    /// <summary>The same with the fraction of the next piece.</summary>
    public static float GetDispatchAmount(int itemCount, int totalGrade, int totalLevel, int minute) =>
        (totalGrade / 50f + itemCount + totalLevel / 100f) * minute / 60f;

    /// <summary>Summons are cheaper by the dozen: the discount in percent.</summary>
    public static int GetSalePercentByCount(int needCount) => needCount switch
    {
        >= (int)DrawCountType.Count100 => (int)DrawSaleType.Count100,
        >= (int)DrawCountType.Count50 => (int)DrawSaleType.Count50,
        >= (int)DrawCountType.Count10 => (int)DrawSaleType.Count10,
        _ => (int)DrawSaleType.Count1,
    };
}

/// <summary>Discounts in percent, named like the <see cref="DrawCountType"/> from which they hold.</summary>
public enum DrawSaleType
{
    Count1 = 0,
    Count10 = 4,
    Count50 = 8,
    Count100 = 15,
}
