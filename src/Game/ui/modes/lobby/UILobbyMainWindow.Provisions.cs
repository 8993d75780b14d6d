using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows the entrance points, which players spend on stages. Adds recharged points without asking the server.</summary>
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

        // Add only one point per frame. If more points have recharged, the next frames add them.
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

    /// <summary>Shows the time until the next entrance point. Updates the label only once a second.</summary>
    private void ShowCountdown(TimeSpan remaining)
    {
        var seconds = (int)remaining.TotalSeconds;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        entranceChargeText.Text = remaining.ToString("mm':'ss");
    }
}
