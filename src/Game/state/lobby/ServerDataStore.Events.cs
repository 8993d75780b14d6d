using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about mail, attendance calendars, tutorials and the collection book.</summary>
public sealed partial class ServerDataStore
{
    public List<ServerMailData> GetMails() => mails;

    public void SetMail(List<ServerMailData> mails) => this.mails = mails;

    /// <summary>
    /// Removes claimed mail. Also adds the pet cards from the mail, because the response's list of changes doesn't contain pet cards.
    /// </summary>
    public void RemoveMails(List<long> mailIds)
    {
        foreach (var mail in mails.FindAll(mail => mailIds.Contains(mail.id)))
        {
            mails.Remove(mail);
            if (mail.rewardType == (int)RewardType.PetCard) AddPetCards(mail.rewardId, mail.rewardCount);
        }
    }

    /// <summary>Removes mail that has expired since the server sent the list.</summary>
    public void ForgetExpiredMails() => mails.RemoveAll(static mail => !mail.IsOpen(CodeHelper.UtcNow));

    public ServerEventAttendance? GetEventAttendance(AttendanceType type) => eventAttendances.Find(one => one.attendanceType == type);

    /// <summary>Returns the last day that the player has reached in an attendance calendar, or 0.</summary>
    public int GetEventAttendanceDay(AttendanceType type) => GetEventAttendance(type)?.attendanceDay ?? 0;

    public void SetEventAttendance(List<ServerEventAttendance> attendances) => eventAttendances = attendances;

    public void ChangeEventAttendance(List<ServerAttendanceReward> rewards)
    {
        foreach (var reward in rewards)
        {
            if (GetEventAttendance(reward.attendanceType) is { } known) known.attendanceDay = reward.rewardDay;
            else eventAttendances.Add(new() { attendanceType = reward.attendanceType, attendanceDay = reward.rewardDay });
        }
    }

    public ServerTutorialProgress? GetTutorialProgress(int id) => tutorialProgresses.Find(one => one.tutorialId == id);

    public int GetLastTutorialProgressId() => tutorialProgresses.Select(one => one.tutorialId).DefaultIfEmpty().Max();

    public void SetTutorialProgress(List<ServerTutorialProgress> progresses) => tutorialProgresses = progresses;

    public void SetTutorialProgress(ServerTutorialProgress? progress) => tutorialProgresses.Upsert(progress, static one => one.tutorialId);

    public List<ServerCollectionReward> GetCollectingBookReward() => collectingBookReward;

    public List<ServerCollectionReward> GetCollectingBookReward(CollectionCategory category, CollectionType type) =>
        collectingBookReward.FindAll(one => one.collectionCategory == (int)category && one.collectionType == (int)type);

    public void SetCollectingBookReward(List<ServerCollectionReward> rewards) => collectingBookReward = rewards;

    public void AddCollectionReward(ServerCollectionReward? reward)
    {
        if (reward != null) collectingBookReward.Add(reward);
    }
}
