/*
 * Declares a lobby window that adds no members to its base class.
 */
namespace Karvex.UI.Window;

public sealed class UIGuildMemberWindow : UILobbyWindowBase;
