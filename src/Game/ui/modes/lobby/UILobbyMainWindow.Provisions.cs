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

        // From when it was due: a long pause is made up for, one point a frame.
        dataStore.IncreaseEntrancePoint(1);
        RefreshEntrancePoint();
    }

    private void RefreshEntrancePoint()
    {
        var account = dataStore.GetAccount();
        entrancePointText.Text = $"{CodeHelper.GetCommaDigit(account.entrancePoint)}/{account.entrancePointMax}";
        nextEntranceChargeTime = CodeHelper.ConvertUnixTimeStampToUTCTime(account.entrancePointChargeTime) + ChargePeriod;
        isEntrancePointCharging = !dataStore.IsMaxEntrancePoint();
        entranceChargeText.Object.IsActive = isEntrancePointCharging;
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
