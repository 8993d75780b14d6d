using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Entrance points come back one by one. The window counts along until the server tells the true number.</summary>
public sealed partial class UILobbyMainWindow
{
    public Label entrancePointText = null!;
    public Label entranceChargeText = null!;

    private DateTime nextEntranceChargeTime;
    private bool isEntrancePointCharging;
    private int shownSeconds = -1;

    private TimeSpan ChargePeriod => TimeSpan.FromSeconds(dataStore.GetGameConfigInt("EntrancePointChargePeriodSecond"));

    public void Step()
    {
        if (!isEntrancePointCharging) return;
        var remaining = nextEntranceChargeTime - CodeHelper.UtcNow;
        if (remaining > TimeSpan.Zero)
        {
            ShowCountdown(remaining);
            return;
        }

        dataStore.IncreaseEntrancePoint(1);
        ShowEntrancePoint();
        // From when it was due: a long pause is made up for, one point a frame.
        nextEntranceChargeTime += ChargePeriod;
        SetCharging(!dataStore.IsMaxEntrancePoint());
    }

    private void RefreshEntrancePoint()
    {
        var account = dataStore.GetAccount();
        ShowEntrancePoint();
        nextEntranceChargeTime = CodeHelper.ConvertUnixTimeStampToUTCTime(account.entrancePointChargeTime) + ChargePeriod;
        SetCharging(account.entrancePoint < account.entrancePointMax);
    }

    private void ShowEntrancePoint()
    {
        var account = dataStore.GetAccount();
        entrancePointText.Text = $"{CodeHelper.GetCommaDigit(account.entrancePoint)}/{account.entrancePointMax}";
    }

    private void SetCharging(bool isCharging)
    {
        isEntrancePointCharging = isCharging;
        entranceChargeText.Object.IsActive = isCharging;
    }

    /// <summary>Only once a second is there anything new to write.</summary>
    private void ShowCountdown(TimeSpan remaining)
    {
        var seconds = (int)remaining.TotalSeconds;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        entranceChargeText.Text = remaining.ToString("mm':'ss");
    }
}
