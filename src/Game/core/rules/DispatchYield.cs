using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>What travelling heroes have gathered since the last visit, and what a chest of theirs holds: both grow with their strength.</summary>
public sealed class DispatchYield
{
    private readonly int totalGrade;
    private readonly int totalLevel;
    private readonly int countedMinutes;

    /// <param name="row">Of the present level.</param>
    /// <param name="countedTime">Until when the gathering has been counted already, if it has been since the last visit: Unix ms.</param>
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

    /// <summary>The time that counts.</summary>
    public static int MinutesOf(ServerDispatch dispatch, DateTime utcNow) =>
        new TimeAway(dispatch.lastReceivedTime, utcNow, GameFixedConfig.MAX_DISPATCH_PASS_MINUTE).Minutes;

    public bool IsEmpty => !Row.RewardCounts.Exists(count => Gathered(count) > 0);

    /// <param name="rewardCount">As the table has it.</param>
    public int Gathered(int rewardCount) => (int)AmountOf(rewardCount);

    public int CountOf(RewardType type, int id) =>
        Row.RewardCounts.Where((_, i) => (Row.RewardTypes[i], Row.RewardIds[i]) == (type, id)).Sum(Gathered);

    /// <summary>With the fraction of the next piece.</summary>
    public float AmountOf(int rewardCount) =>
        CodeHelper.GetDispatchAmount(rewardCount, totalGrade, totalLevel, Minutes - countedMinutes);

    /// <summary>A whole day's gathering, whenever it is opened: nobody shall have to know what to collect first.</summary>
    public int InChest(ClientDispatchBoxReward reward) =>
        CodeHelper.GetDispatchProduct(reward.RewardCount, totalGrade, totalLevel, GameFixedConfig.MAX_DISPATCH_PASS_MINUTE);
}
