using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows the player's entrance points, which battles cost. They recharge one by one, and the window counts them between responses.</summary>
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

        // Add one point per frame. After a long pause, further points follow in the next frames.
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

    /// <summary>Shows the time until the next point. The text is written only once a second, when it changes.</summary>
    private void ShowCountdown(TimeSpan remaining)
    {
        var seconds = (int)remaining.TotalSeconds;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        entranceChargeText.Text = remaining.ToString("mm':'ss");
    }
}
