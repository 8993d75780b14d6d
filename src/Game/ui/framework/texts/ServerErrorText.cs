using System.Globalization;
using Karvex.Global;
using Karvex.Server;

namespace Karvex.UI;

public static class ServerErrorText
{
    /// <summary>
    /// Returns the text of a server error. For maintenance, this includes the start and end times in UTC. For blocked accounts, this includes the
    /// support team's address, because the player can't open the options.
    /// </summary>
    public static string Of(ServerErrorCode code)
    {
        var text = TextManagerExtension.GetText(code.ToString());
        if (code == ServerErrorCode.SANCTION_ACCOUNT) return $"{text}\n{ServerAddresses.SupportMail}";
        if (code != ServerErrorCode.SERVER_MAINTENANCE) return text;
        var time = ServerDataStore.Instance.GetServerMaintenance() ?? new();
        return $"{text}\n{string.Format(CultureInfo.InvariantCulture, TextManagerExtension.GetText("MaintenanceServerTimeDesc"),
            Clock(time.StartDateTime), Clock(time.EndDateTime))}";
    }

    private static string Clock(DateTime time) => time.ToString("HH:mm", CultureInfo.InvariantCulture);
}
