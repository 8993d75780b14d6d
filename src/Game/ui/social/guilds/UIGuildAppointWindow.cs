/*
 * Declares a lobby window that carries a guild member's id.
 */
namespace Karvex.UI.Window;

public sealed class UIGuildAppointWindow : UILobbyWindowBase
{
    public ulong memberId;
}
