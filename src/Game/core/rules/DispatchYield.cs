using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>The goods and chest contents that dispatched heroes bring back. Heroes with higher grades and levels bring more.</summary>
public sealed class DispatchYield
{
    private readonly int totalGrade;
    private readonly int totalLevel;
    private readonly int countedMinutes;

    /// <param name="row">The table row of the current level.</param>
    /// <param name="countedTime">The Unix time in ms up to which the gathered goods have already been counted, or 0.</param>
    public DispatchYield(
        ServerDispatch dispatch, ClientDispatch row, List<ServerDispatchCharacter> placed, List<ServerCharacterData> heroes, DateTime utcNow,
        long countedTime = 0)
    {
        (Row, Minutes) = (row, MinutesOf(dispatch, utcNow));
        countedMinutes = MinutesOf(dispatch, CodeHelper.ConvertUnixTimeStampToUTCTime(countedTime));
        foreach (var one in placed)
        {
            if (one.position >= row.CharacterCount || heroes.Find(hero => hero.characterId == one.characterId) is not { } hero) continue;
            totalGrade += hero.grade;
            totalLevel += hero.level;
        }
    }

    public ClientDispatch Row { get; }

    public int Minutes { get; }

    /// <summary>Returns the number of minutes since the player last collected the goods, up to the maximum.</summary>
    public static int MinutesOf(ServerDispatch dispatch, DateTime utcNow) =>
        new TimeAway(dispatch.lastReceivedTime, utcNow, GameFixedConfig.MAX_DISPATCH_PASS_MINUTE).Minutes;

    public bool IsEmpty => !Row.RewardCounts.Exists(count => Gathered(count) > 0);

    /// <param name="rewardCount">The reward count in the table row, from which the gathered amount is calculated.</param>
    public int Gathered(int rewardCount) => (int)AmountOf(rewardCount);

    public int CountOf(RewardType type, int id) =>
        Row.RewardCounts.Where((_, i) => (Row.RewardTypes[i], Row.RewardIds[i]) == (type, id)).Sum(Gathered);

    /// <summary>Returns the gathered amount without rounding it.</summary>
    public float AmountOf(int rewardCount) =>
        CodeHelper.GetDispatchAmount(rewardCount, totalGrade, totalLevel, Minutes - countedMinutes);

    /// <summary>Returns the quantity of a chest's reward: the amount for a full day, even if the heroes have been away for less time.</summary>
    public int InChest(ClientDispatchBoxReward reward) =>
        CodeHelper.GetDispatchProduct(reward.RewardCount, totalGrade, totalLevel, GameFixedConfig.MAX_DISPATCH_PASS_MINUTE);
}
